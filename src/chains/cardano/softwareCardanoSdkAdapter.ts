/*
 * Derives the account's key from the mnemonic and signs transactions and messages with keys below
 * it. Each request for the extended key or a signature opens the account anew, and no key is kept
 * in a field. Addresses are built from the extended key alone, without the mnemonic.
 */
import { CoinType } from '@/coins/coinType.table';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { ACCOUNT_PATH, buildCardanoBaseAddress, fromExtendedKey, toExtendedKey } from './account';
import type { AdaSignRequest } from './adaRawData';
import { deriveCardanoKey, openCardanoMasterKey, signWithCardanoKey, toAccountKey } from './bip32Ed25519';
import { signRequest } from './cardanoSigning';

/** Signs for Cardano with the software wallet's keys. */
export class SoftwareCardanoSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.ADA);
  }

  override getPath = (): string => ACCOUNT_PATH;

  #openAccount = async () =>
    deriveCardanoKey(await openCardanoMasterKey(await this.getMnemonic()), ACCOUNT_PATH);

  override async getExtendedKey(): Promise<string> {
    return toExtendedKey(toAccountKey(await this.#openAccount()));
  }

  override async getAddressByExtendedKey({ extendedKey, index }: { extendedKey: string; index: number }) {
    return buildCardanoBaseAddress(fromExtendedKey(extendedKey), index);
  }

  /** Resolves to the signed transaction in hex, or to a signed message. */
  async signData({ rawData }: AdaSignRequest): Promise<string> {
    const account = await this.#openAccount();
    // The path continues from the account, not from the master key: role 0 and index 3 give "0/3".
    return signRequest(rawData, toAccountKey(account), async (role, index, message) =>
      signWithCardanoKey(deriveCardanoKey(account, `${role}/${index}`), message),
    );
  }
}
