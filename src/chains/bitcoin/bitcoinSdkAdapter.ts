/*
 * Signs payments of the Bitcoin family on the card. The raw data become a payment with the index
 * of the sender's address and a sequence number that suits the card's firmware, and the card signs
 * this payment. The sequence number decides whether the payment can be replaced later with a
 * higher fee.
 */
import { getTransportByCardId } from 'card/registry';
import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { info } from 'card-sdk';
import { UtxoCoin } from 'coin-packages/bitcoin/utxoCoin';
import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { CardTypeMapper, type QDFlowType } from '@/utils/cardId';
import { requireAccount } from '../chains';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import { domainCode, withSigningFacts } from '../wallet/convertToSystemError';
import {
  type BtcRawData,
  type BtcSignRequest,
  getBtcSequence,
  NO_RBF_SEQUENCE,
  RBF_SEQUENCE,
} from './btcRawData';
import { toPayment } from './payment';
import { requireUtxoCoin } from './utxoCoins';

/** Signs for the Bitcoin family on a card that runs scripts. */
export class BitcoinSdkAdapter extends CardAccountSdkAdapter<() => UtxoCoin> {
  constructor(mainCoinType: CoinType, flow: QDFlowType) {
    const { chain } = requireUtxoCoin(mainCoinType);
    // The last argument is a function that creates the coin, which is why signData calls the
    // result of getSdk once more.
    super(mainCoinType, flow, requireAccount(mainCoinType), () => new UtxoCoin(chain));
  }

  /** Resolves to the signed transaction in hex. */
  async signData(request: BtcSignRequest): Promise<string> {
    const { rawData } = request;
    const index = await this.getFromAddressIndex(rawData.fromAddress, rawData.index);
    const payment = toPayment(rawData, index, await this.#getSequence(rawData));
    const path = 'src/chains/bitcoin/bitcoinSdkAdapter';
    // The request for the card is created inside the wrapper, so its errors are reported with the
    // payment too. Errors from finding the index or the sequence number come up before it.
    return withSigningFacts(
      { domainCode: domainCode.BTC, path, inputData: rawData, signingData: payment },
      async () =>
        this.getSdk()().signTransaction({
          ...(await createSignTxData(index, { ...request, cardId: this.cardId })),
          ...payment,
        }),
    );
  }

  /** Older firmware always signs the same sequence number. */
  async #getSequence(rawData: BtcRawData): Promise<number> {
    // The firmware question concerns Bitcoin alone, so other coins don't ask the card for its
    // version.
    if (!isBtcCoin(this.mainCoinType)) return RBF_SEQUENCE;
    const cardType = CardTypeMapper.mapFromQDFlowType(this.qdFlowType);
    const support = new CardVersionSupport(
      cardType,
      await info.getSEVersion(getTransportByCardId(this.cardId)),
    );
    // The number has to match what the card signs. Firmware without support gets NO_RBF_SEQUENCE,
    // firmware with a fixed setting gets RBF_SEQUENCE, and the payment itself decides only where
    // the firmware lets it.
    if (!support.isSupportedBtcRbf()) return NO_RBF_SEQUENCE;
    return support.isBtcRbfConfigurable() ? getBtcSequence(rawData) : RBF_SEQUENCE;
  }
}
