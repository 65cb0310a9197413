import type { CoinType } from '@/coins/coinType.table';
import type { RawData, SignRequest } from './rawData';

/** How a card is reached while it signs. */
export enum ColdWalletTransportType {
  Bluetooth = 'Bluetooth',
  NFC = 'NFC',
}

/** Keys, addresses and signatures of one chain, on a card or on the phone. */
export abstract class BaseSdkAdapter {
  constructor(protected readonly mainCoinType: CoinType) {}

  /** Whether there is a way to pay with a coin or token at all; without one, the address can only receive it. */
  canSign(_coinType: CoinType): boolean {
    return true;
  }

  /** Throws when a transfer has a memo that can't be signed. Before anybody confirms it. */
  validateMemo(_rawData: RawData): void {}

  /** Resolves to what the chain's network takes, or to the signature of a message. */
  abstract signData(signRequest: SignRequest): Promise<string>;

  getMainCoinType(): CoinType {
    return this.mainCoinType;
  }

  /** Nothing where the keys are on the phone. */
  getColdWalletTransportType(): ColdWalletTransportType | undefined {
    return undefined;
  }

  /** What a wallet record keeps of the account. Empty for a chain whose addresses are asked for one by one. */
  async getExtendedKey(): Promise<string> {
    return '';
  }

  async getAddressByExtendedKey(_args: { extendedKey: string; index: number }): Promise<string> {
    throw new Error(`getAddressByExtendedKey >>> not support mainCoinType=${this.mainCoinType}`);
  }

  /** The address as the card tells it. */
  async getAddressBySeed(_index: number, _protocol?: string): Promise<string> {
    throw new Error(`getAddressBySeed >>> not support mainCoinType=${this.mainCoinType}`);
  }

  /** Several of them, in the order of the question. */
  async getAddressesBySeed(indexes: readonly number[]): Promise<string[]> {
    const addresses: string[] = [];
    for (const index of indexes) addresses.push(await this.getAddressBySeed(index));
    return addresses;
  }
}
