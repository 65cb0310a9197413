import { base58 } from '@scure/base';
import { CoinType } from '@/coins/coinType.table';
import { ed25519 } from '@/utils/curves/ed25519';
import { ObjectUtils } from '@/utils/objects';
import { FromAddressMismatchError } from '../wallet/errors';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { signByKey } from './signByKey';
import type { SolanaSignRequest } from './solanaRawData';

/** Signs for Solana with the software wallet's keys. There is no account key: each address derives from the seed. */
export class SoftwareSolanaSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.SOL);
  }

  override getPath(index = 0): string {
    return `m/44'/501'/${index}'/0'`;
  }

  override async getAddressByExtendedKey({ index }: { index: number }): Promise<string> {
    return base58.encode(ed25519.getPublicKey(await this.getEd25519KeyFromPath(this.getPath(index))));
  }

  async signData({ rawData }: SolanaSignRequest): Promise<string> {
    const caller = 'SoftwareSolanaSdkAdapter.signData';
    const index = ObjectUtils.checkNotNil(rawData.index, `${caller} >>> invalid index`);
    const privateKey = await this.getEd25519KeyFromPath(this.getPath(index));
    if (base58.encode(ed25519.getPublicKey(privateKey)) !== rawData.fromAddress)
      throw new FromAddressMismatchError(`${caller} >>> key of the index does not match the from address`);
    return signByKey(rawData, async message => ed25519.sign(message, privateKey));
  }
}
