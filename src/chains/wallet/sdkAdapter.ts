import type { CoinType } from '@/coins/coinType.table';
import type { RawData, SignRequest } from './rawData';
import { WalletAdapter } from './walletAdapter';

/** The link to the card during signing. */
export enum ColdWalletTransportType {
  Bluetooth = 'Bluetooth',
  NFC = 'NFC',
}

/** Keys, addresses and signatures of one chain, on a card or on the phone. */
export abstract class BaseSdkAdapter extends WalletAdapter {
  constructor(protected readonly mainCoinType: CoinType) {
    super();
  }

  /** How many outputs a payment can spend: cards have little room. */
  readonly mostInputs: number = Number.POSITIVE_INFINITY;

  /** Throws for a payment that can't be signed: its memo, its recipient or its size. Called before the confirmation. */
  validate(_rawData: RawData): void {}

  /** Resolves to the signed transaction, ready for broadcast, or to the signature of a message. */
  abstract signData(signRequest: SignRequest): Promise<string>;

  getMainCoinType(): CoinType {
    return this.mainCoinType;
  }

  /** Undefined for the software wallet. */
  getColdWalletTransportType(): ColdWalletTransportType | undefined {
    return undefined;
  }

  /** The account's public key and chain code, as stored. Empty on chains where each address derives from the seed. */
  async getExtendedKey(): Promise<string> {
    return '';
  }

  async getAddressByExtendedKey(_args: { extendedKey: string; index: number }): Promise<string> {
    throw new Error(`getAddressByExtendedKey >>> not support mainCoinType=${this.mainCoinType}`);
  }

  /** Derives an address from the seed, on the card or on the phone. */
  async getAddressBySeed(_index: number, _protocol?: string): Promise<string> {
    throw new Error(`getAddressBySeed >>> not support mainCoinType=${this.mainCoinType}`);
  }

  /** The same for several addresses, in the given order. */
  async getAddressesBySeed(indexes: readonly number[]): Promise<string[]> {
    const addresses: string[] = [];
    for (const index of indexes) addresses.push(await this.getAddressBySeed(index));
    return addresses;
  }
}
