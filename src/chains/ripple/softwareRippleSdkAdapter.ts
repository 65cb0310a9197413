/*
 * Opens the wallet's key, lets toSignable build the transaction around its public key, signs the
 * digest locally and returns the serialised result.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { CoinType } from '@/coins/coinType.table';
import { secp256k1 } from '@/utils/curves/secp256k1';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { rippleAccount } from './chain';
import { toSignable } from './rippleSigning';
import type { XrplSignRequest } from './xrplRawData';

const NAME = 'SoftwareRippleSdkAdapter.signData';

/** Signs for the XRP Ledger with the software wallet's keys. */
export class SoftwareRippleSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.XRP, rippleAccount);
  }

  async signData({ rawData }: XrplSignRequest): Promise<string> {
    const { publicKey, privateKey } = await this.openKey(rawData, NAME);
    const { digest, attach } = toSignable(rawData, bytesToHex(publicKey), NAME);
    // The digest is already a hash. Hashing it again would give a signature that doesn't match the
    // transaction.
    return attach(secp256k1.sign(digest, privateKey, { prehash: false, format: 'der' }));
  }
}
