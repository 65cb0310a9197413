/*
 * Signs a Zcash payment in three steps: the raw data is mapped to the payment fields, the sender's
 * address index is looked up, and both go to the card SDK in one signTransaction call.
 */
import { ZEC } from 'coin-packages/zcash/zec';
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { requireAccount } from '../chains';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import { domainCode, withSigningFacts } from '../wallet/convertToSystemError';
import { ZcashTxDataMapper } from './zcashTransfer';
import type { ZecSignRequest } from './zecRawData';

/** Signs for Zcash on the card that runs scripts. */
export class ZecSdkAdapter extends CardAccountSdkAdapter<ZEC> {
  constructor() {
    super(CoinType.ZEC, QDFlowType.QDUFlow, requireAccount(CoinType.ZEC), new ZEC());
  }

  /** Resolves to the signed transaction in hex. */
  async signData(request: ZecSignRequest): Promise<string> {
    const { rawData } = request;
    const payment = ZcashTxDataMapper.mapSignData(rawData);
    const index = await this.getFromAddressIndex(rawData.fromAddress, rawData.index);
    const path = 'src/chains/zcash/zecSdkAdapter';
    // createSignTxData is awaited inside the callback, so a failure there passes through
    // withSigningFacts like one from the card. The payment is spread last, so its fields win over
    // equally named ones.
    return withSigningFacts(
      { domainCode: domainCode.BTC, path, inputData: rawData, signingData: payment },
      async () =>
        this.getSdk().signTransaction({
          ...(await createSignTxData(index, { ...request, cardId: this.cardId })),
          ...payment,
        }),
    );
  }
}
