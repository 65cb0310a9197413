import { bytesToHex } from '@noble/hashes/utils.js';
import { digestOf, toSignedText, toSuiAddress } from 'coin-packages/sui/signing';
import { CoinType } from '@/coins/coinType.table';
import { ed25519 } from '@/utils/curves/ed25519';
import { ObjectUtils } from '@/utils/objects';
import { isSameText } from '@/utils/texts';
import { FromAddressMismatchError } from '../wallet/errors';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import type { SuiSignRequest } from './suiRawData';

const NAME = 'SoftwareSuiSdkAdapter';

/** Signs for Sui with the software wallet's keys. There is no account key: each address derives from the seed. */
export class SoftwareSuiSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.SUI);
  }

  override getPath(index = 0): string {
    return `m/44'/784'/0'/0'/${index}'`;
  }

  async getKeyPair(index: number): Promise<{ publicKey: string; secretKey: Uint8Array }> {
    const secretKey = await this.getEd25519KeyFromPath(this.getPath(index));
    return { publicKey: bytesToHex(ed25519.getPublicKey(secretKey)), secretKey };
  }

  override async getAddressByExtendedKey({ index }: { index: number }): Promise<string> {
    return toSuiAddress((await this.getKeyPair(index)).publicKey);
  }

  /** Resolves to the transaction and its signature as JSON. */
  async signData({ rawData }: SuiSignRequest): Promise<string> {
    const fee = ObjectUtils.checkNotNil(rawData.fee, `${NAME}.signData >>> invalid fee`);
    const { getTransactionOffline } = await import('./library');
    const transaction = await getTransactionOffline(rawData, fee).build();
    const index = ObjectUtils.checkNotNil(rawData.index, `${NAME}.signData >>> invalid index`);
    const { publicKey, secretKey } = await this.getKeyPair(index);
    if (!isSameText(toSuiAddress(publicKey), rawData.fromAddress))
      throw new FromAddressMismatchError(
        `${NAME}.signData >>> key of the index does not match the from address`,
      );
    return toSignedText(transaction, ed25519.sign(digestOf(transaction), secretKey), publicKey);
  }
}
