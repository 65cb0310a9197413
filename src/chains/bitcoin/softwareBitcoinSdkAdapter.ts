import type { CoinType } from '@/coins/coinType.table';
import { requireAccount } from '../chains';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import type { BtcSignRequest } from './btcRawData';
import { toPayment } from './payment';
import { requireUtxoCoin } from './utxoCoins';

/** The key of the index does not pay to the address that sends. */
export class FromAddressMismatchError extends Error {
  override readonly name = 'FromAddressMismatchError';
}

/** Signs for the Bitcoin family with the phone's own keys. */
export class SoftwareBitcoinSdkAdapter extends BaseSoftwareSdkAdapter {
  readonly #toAddress: (publicKey: Uint8Array) => string;

  constructor(mainCoinType: CoinType) {
    const account = requireAccount(mainCoinType);
    super(mainCoinType, account);
    this.#toAddress = account.toAddress;
  }

  /** Resolves to the signed transaction in hex. */
  async signData({ rawData }: BtcSignRequest): Promise<string> {
    const { index, fromAddress } = rawData;
    if (index === undefined || index === null) throw new Error('SoftwareBitcoinSdkAdapter index not found.');
    const payment = toPayment(rawData, index);
    const { publicKey, privateKey } = await this.getNodeFromPath(`${this.getPath()}/0/${index}`);
    if (!publicKey || !privateKey) throw new Error('SoftwareBitcoinSdkAdapter >> a node without keys');
    if (this.#toAddress(publicKey) !== fromAddress)
      throw new FromAddressMismatchError(
        'SoftwareBitcoinSdkAdapter >> key of the index does not match the from address',
      );
    const { signPayment, createSigner } = await import('./library');
    const { chain } = requireUtxoCoin(this.mainCoinType);
    return signPayment(chain, payment, publicKey, createSigner(payment, privateKey));
  }
}
