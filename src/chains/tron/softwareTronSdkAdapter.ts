import { bytesToHex } from '@noble/hashes/utils.js';
import { CoinType } from '@/coins/coinType.table';
import { secp256k1 } from '@/utils/curves/secp256k1';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { tronAccount } from './chain';
import type { TronSignRequest } from './tronRawData';
import { encodeRequest } from './tronSigning';
import { TronUtils } from './tronUtils';

/** Signs for Tron with the software wallet's keys. */
export class SoftwareTronSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.TRX, tronAccount);
  }

  /** Resolves to the signed transaction in hex. */
  async signData({ rawData }: TronSignRequest): Promise<string> {
    const message = encodeRequest(rawData);
    const { privateKey } = await this.openKey(rawData, 'SoftwareTronSdkAdapter.signData');
    return TronUtils.encodeToProtobufSignedTxHex(bytesToHex(message), sign(message, privateKey));
  }
}

/** Signs the SHA-256 of the raw data, which is the transaction ID. The recovery value comes last. */
function sign(message: Uint8Array, privateKey: Uint8Array): string {
  const signature = secp256k1.sign(message, privateKey, { format: 'recovered' });
  const recovery = (signature[0] ?? 0) + 27;
  return bytesToHex(signature.subarray(1)) + recovery.toString(16);
}
