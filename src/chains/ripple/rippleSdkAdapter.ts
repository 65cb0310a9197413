/*
 * Turns a payment or trust line request into one signing call to the card's SDK. signData first
 * checks the request and the limits of the card, then picks a signing method by transaction type
 * and token info. Each of these builds its record with the shared functions of rippleSigning and
 * joins it with the key index, the callbacks and the card ID. Payments also depend on the card's
 * version: older cards get a reduced XRP payment and no token payment.
 */
import { getCardServiceByCardId } from 'card/registry';
import { cutIouValue, encodeIouAmount } from 'coin-packages/ripple/iouAmount';
import XRP from 'coin-packages/ripple/xrp';
import { CoinType } from '@/coins/coinType.table';
import { CardTypeMapper, type QDFlowType } from '@/utils/cardId';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import { CardLimitError, TooLongForCardError } from '../wallet/errors';
import { rippleAccount } from './chain';
import {
  assertRequest,
  PAYMENT_FLAGS_TF_FULLY_CANONICALSIG,
  toPayment,
  toTokenPayment,
  toTrustSet,
} from './rippleSigning';
import { SupportedXrpTransactionType, type XrplRawData, type XrplSignRequest } from './xrplRawData';

const NAME = 'RippleSdkAdapter';

type Callbacks = Omit<XrplSignRequest, 'rawData'>;

/** Signs for the XRP Ledger on the Uvo card. */
export class RippleSdkAdapter extends CardAccountSdkAdapter<XRP> {
  constructor(flow: QDFlowType) {
    super(CoinType.XRP, flow, rippleAccount, new XRP());
  }

  override validate({ sourceTag, fee, amount }: XrplRawData): void {
    // A source tag of 0 is refused too, since only undefined passes.
    if (sourceTag !== undefined) throw new CardLimitError(`${NAME} >>> the card writes no source tag`);
    if (fee?.transferRate) throw new CardLimitError(`${NAME} >>> the card writes no share of the issuer`);
    // The amount is cut just as toToken cuts it for the record, so the exponent tested is that of
    // the value to be signed. Exponents of 0 and below pass.
    if (fee?.tokenInfo && encodeIouAmount(cutIouValue(amount)).exponent > 0)
      throw new TooLongForCardError(`${NAME} >>> the card writes no amount of ${amount}`);
  }

  async signData({ rawData, ...callbacks }: XrplSignRequest): Promise<string> {
    assertRequest(rawData, `${NAME}.signData`);
    // Has to come before signing, because the signing methods don't check these limits themselves.
    this.validate(rawData);
    try {
      // The await keeps a rejection inside this try. Without it, the promise would leave the
      // method and the catch block would never see the failure.
      return await this.#sign(rawData, callbacks);
    } catch (error) {
      console.log(`${NAME}.signData >>> Sign Data Failed`);
      throw error;
    }
  }

  #sign(rawData: XrplRawData, callbacks: Callbacks): Promise<string> {
    switch (rawData.transactionType) {
      case SupportedXrpTransactionType.Payment:
        // The token info of the fee decides, not that of the request. If it is missing for a
        // token, signPayment leads to toPayment, which throws instead of building an XRP payment.
        return rawData.fee?.tokenInfo
          ? this.signTokenPayment(rawData, callbacks)
          : this.signPayment(rawData, callbacks);
      case SupportedXrpTransactionType.TrustSet:
        return this.signTrustSet(rawData, callbacks);
      default:
        throw new Error(`${NAME}.signData >>> unsupported transactionType: ${rawData.transactionType}`);
    }
  }

  async #request({ index }: XrplRawData, callbacks: Callbacks, caller: string) {
    // Index 0 is valid, so the test is for undefined and not for a falsy value.
    if (index === undefined) throw new Error(`${caller} >>> index is invalid.`);
    return createSignTxData(index, { ...callbacks, cardId: this.cardId });
  }

  /** Older cards only support payments with flags and tag. */
  async #knowsMemos(): Promise<boolean> {
    const support = await getCardServiceByCardId(this.cardId).getCardVersionSupport(
      CardTypeMapper.mapFromQDFlowType(this.qdFlowType),
    );
    return support.isSupportXrpMemoTx();
  }

  async signPayment(rawData: XrplRawData, callbacks: Callbacks): Promise<string> {
    const caller = `${NAME}.signPayment`;
    // Built before the card is asked for anything, so that invalid input fails early.
    const payment = toPayment(rawData, caller);
    const request = await this.#request(rawData, callbacks, caller);
    // For older cards both fields are filled in. Flags of 0 or undefined become the canonical
    // signature flag, while a destination tag of 0 is kept and only a missing one becomes 0.
    const complete = (await this.#knowsMemos())
      ? payment
      : {
          ...payment,
          Flags: payment.Flags || PAYMENT_FLAGS_TF_FULLY_CANONICALSIG,
          DestinationTag: payment.DestinationTag ?? 0,
        };
    // toPayment leaves out the account, unlike toTrustSet and toTokenPayment, so it is added here.
    return this.sdkUvo.signTransaction({
      ...request,
      payment: { ...complete, Account: rawData.fromAddress },
    });
  }

  async signTrustSet(rawData: XrplRawData, callbacks: Callbacks): Promise<string> {
    const caller = `${NAME}.signTrustSet`;
    const tokenPayment = toTrustSet(rawData, caller);
    return this.sdkUvo.signTrustSet({ ...(await this.#request(rawData, callbacks, caller)), tokenPayment });
  }

  async signTokenPayment(rawData: XrplRawData, callbacks: Callbacks): Promise<string> {
    const caller = `${NAME}.signTokenPayment`;
    const iouPayment = toTokenPayment(rawData, caller);
    const request = await this.#request(rawData, callbacks, caller);
    // Unlike signPayment, this has no reduced form to fall back on, so an older card ends the
    // request here.
    if (!(await this.#knowsMemos()))
      throw new Error(`${caller} >>> firmware does not support XRP token payment.`);
    return this.sdkUvo.signIouTransfer({ ...request, iouPayment });
  }
}
