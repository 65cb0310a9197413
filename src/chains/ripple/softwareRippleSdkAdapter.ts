import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { toRippleAddress } from 'coin-packages/ripple/address';
import { CoinType } from '@/coins/coinType.table';
import { ObjectUtils } from '@/utils/objects';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { rippleAccount } from './chain';
import { toSignable } from './rippleSigning';
import type { XrplSignRequest } from './xrplRawData';

const NAME = 'SoftwareRippleSdkAdapter.signData';

/** Signs for the XRP Ledger with the phone's own keys. */
export class SoftwareRippleSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.XRP, rippleAccount);
  }

  async signData({ rawData }: XrplSignRequest): Promise<string> {
    const index = ObjectUtils.checkNotNil(rawData.index, `${NAME} >>> invalid index`);
    const { publicKey, privateKey } = await this.getNodeFromPath(`${this.getPath()}/0/${index}`);
    if (!publicKey || !privateKey) throw new Error(`${NAME} >>> a node without keys`);
    if (toRippleAddress(publicKey) !== rawData.fromAddress)
      throw new Error(`${NAME} >>> key of the index does not match the from address`);
    const { digest, attach } = toSignable(rawData, bytesToHex(publicKey), NAME);
    return attach(secp256k1.sign(digest, privateKey, { prehash: false, format: 'der' }));
  }
}
