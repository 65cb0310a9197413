/** A chain that the software wallet can receive on, and not yet send. */
import { CoinUtils } from '@/services/coins/coinUtils';
import { BaseApiAdapter } from './apiAdapter';
import { BaseSoftwareSdkAdapter } from './softwareSdkAdapter';

export class AddressOnlyApiAdapter extends BaseApiAdapter {
  async estimateTxFee(): Promise<never> {
    throw this.#refusal();
  }

  async sendTransaction(): Promise<never> {
    throw this.#refusal();
  }

  #refusal = () =>
    new Error(`${CoinUtils.getCoinNameByCoinType(this.mainCoinType)} can't be sent from this wallet yet.`);
}

export class AddressOnlySdkAdapter extends BaseSoftwareSdkAdapter {
  async signData(): Promise<never> {
    const name = CoinUtils.getCoinNameByCoinType(this.mainCoinType);
    throw new Error(`${name} can't be signed by this wallet yet.`);
  }
}
