/*
 * Asks the backend for the fee and the parameters of a request, checks that enough stays in the
 * account, and sends what a card has signed. estimateTxFee fills in the fee that gets confirmed;
 * enrichSignRequestBeforeSigning later renews nonce and block but keeps the confirmed tip.
 * sendTransaction broadcasts the result and tells an expired transaction from a badly signed one.
 * For that, #isExpired looks up the block that readSignedData reported as builtOn. Amounts are in
 * coin units here, except for tips, which stay in planck.
 */
import { txIdOf } from 'coin-packages/polkadot/transaction';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { DOT_MINIMUM_REMAINING_BALANCE, KSM_MINIMUM_REMAINING_BALANCE } from '@/coins/minimums.table';
import { getTxParams, requireParams, type TxParamsQuery } from '@/services/backend/transactionParameters';
import { requireAnswer } from '@/services/http/unanswered';
import { readSequence, type SignedFacts, type SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { readForeignAmount } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import { BaseApiAdapter, type Found } from '../wallet/apiAdapter';
import { broadcastTwice, findByNumber, findInHistory, type Refusals } from '../wallet/broadcast';
import { TransactionRefusedError } from '../wallet/errors';
import type { ReadBack } from '../wallet/readBack';
import { takeTurn } from '../wallet/takeTurn';
import { TxValidationUtils } from '../wallet/validation';
import {
  type DotTxParams,
  dotTxParams,
  lockedParams,
  PolkadotDataType,
  PolkadotFamilyUtils,
  type PolkadotFee,
  type PolkadotRawData,
  type PolkadotSignRequest,
  TxParamsQueryVariablesMapper,
} from './polkadotRawData';
import { readBack } from './readBack';

/**
 * InsufficientBond also fits "insufficient" in the second row, which ignores case. The two rows
 * have to keep this order wherever the first match counts.
 */
export const REFUSALS: Refusals = [
  [/InsufficientBond/, 'tooSmall'],
  [/inability to pay|insufficient|balance too low|NotExpendable|FundsUnavailable/i, 'funds'],
  [/already imported/i, 'known'],
  [/outdated|stale/i, 'placeTaken'],
  [/priority is too low/i, 'placeWaiting'],
  [/ancient birth block/i, 'expired'],
  [/bad signature|BadProof|invalid transaction|BelowMinimum/i, 'other'],
];

/**
 * Makes up for the higher fee of the real payment: 0.0021 is reckoned as 0.00231.
 */
const FEE_MARGIN = 1.1;

/**
 * The refusals that may have to do with the block and not with the key. They permit a second
 * sending, and a check whether the transaction has expired.
 */
const BAD_SIGNATURE = /bad signature|BadProof/i;

const PARAMS =
  '{ genesisHash blockHash blockNumber eraPeriod nonce tips specVersion transactionVersion extrinsicsVersion callIndex }';

/**
 * An amount alone isn't enough: without a call index there is nothing to sign with, so the
 * parameters are fetched.
 */
const isComplete = (fee?: Partial<PolkadotFee>): fee is PolkadotFee =>
  !!(fee?.amount && fee.symbol && fee.callIndex);

/** The network side of Polkadot and Kusama. All data come from the maker's backend. */
export class PolkadotApiAdapter extends BaseApiAdapter {
  async estimateTxFee(rawData: PolkadotRawData): Promise<PolkadotFee> {
    const { fee } = rawData;
    // A complete fee comes back untouched, so a later call can't change what was confirmed.
    if (isComplete(fee)) return fee;
    // The three run at the same time. A failed query for the locked amount gives undefined instead
    // of an error, so it can't spoil the estimate.
    const [{ params, amount }, lockedAmount, symbol] = await Promise.all([
      this.#fetchParams(rawData),
      this.#fetchLockedAmount(rawData),
      this.getSymbol(),
    ]);
    // An amount that the request already holds wins over the fetched one, while the parameters are
    // new.
    return { ...params, lockedAmount, amount: fee?.amount ?? amount, symbol };
  }

  async #askParams<Params>(
    rawData: PolkadotRawData,
    params: TxParamsQuery<Params>['params'],
    txParamInfoQueryFields: string,
  ) {
    const apiSymbol = getApiCoinSymbol(this.mainCoinType);
    const arg = TxParamsQueryVariablesMapper.fromDotRawData(rawData, apiSymbol);
    const result = await getTxParams({ params, arg, apiSymbol, txParamInfoQueryFields });
    // The fee is passed on unchecked, as the query for the locked amount has no use for it.
    // #fetchParams requires it.
    return { apiSymbol, fee: result.fee, params: requireParams(result, apiSymbol) };
  }

  /** Asked apart: without it, payments still work, and the network itself refuses to send locked coins. */
  async #fetchLockedAmount(rawData: PolkadotRawData): Promise<string | undefined> {
    try {
      const { params } = await this.#askParams(rawData, lockedParams, '{ lockedAmount }');
      // A null becomes undefined, which #getKept counts as zero.
      return params.lockedAmount ?? undefined;
    } catch (error) {
      console.warn(`PolkadotApiAdapter.estimateTxFee >>> no locked amount: ${messageOf(error)}`);
      return undefined;
    }
  }

  async #fetchParams(rawData: PolkadotRawData) {
    const { apiSymbol, fee, params } = await this.#askParams(rawData, dotTxParams, PARAMS);
    // The tip goes to the block's author, in addition to the fee. A negative one would hide a part of the fee.
    const tips = readForeignAmount(params.tips);
    const networkFee = readForeignAmount(requireAnswer(fee, `the fee of ${apiSymbol}`).value);
    // Both are texts, so a tip of "0" passes. Only an amount that couldn't be read stops here.
    if (!tips || !networkFee) throw new Error(`The answer holds no fee of ${apiSymbol}.`);
    // The tip comes in planck and the network fee in coin units, so the tip is converted before
    // they are added: 7 planck are 0.0000000007 DOT.
    const tip = new PolkadotFamilyUtils(this.mainCoinType).unitToAmount(tips);
    return { params: { ...params, tips }, amount: new BigNumber(networkFee).plus(tip).toFixed() };
  }

  override canCoinBalanceBeZero(): boolean {
    return false;
  }

  /** The existential deposit: accounts below it are deleted. */
  override getMinCoinStandard(): string {
    // Any coin other than KSM gets the minimum of DOT.
    return this.mainCoinType === CoinType.KSM ? KSM_MINIMUM_REMAINING_BALANCE : DOT_MINIMUM_REMAINING_BALANCE;
  }

  /** The balance that has to stay: the existential deposit or the locked amount, whichever is larger. */
  #getKept = ({ fee }: PolkadotRawData): string =>
    BigNumber.max(this.getMinCoinStandard(), fee?.lockedAmount || 0).toFixed();

  /** The fee was asked for an amount of zero. That of the payment is a little higher, as it has more bytes. */
  override async estimateMaxAmount(rawData: PolkadotRawData, { fromBalance }: { fromBalance: string }) {
    // With a balance of 10, a fee of 0.0021 and 0.01 to keep, this gives 9.98769. An empty balance
    // or a missing fee counts as zero.
    const rest = new BigNumber(fromBalance || 0)
      .minus(new BigNumber(rawData.fee?.amount ?? 0).times(FEE_MARGIN))
      .minus(this.#getKept(rawData));
    const decimals = new PolkadotFamilyUtils(this.mainCoinType).getDecimals();
    // A negative rest becomes zero. Rounding goes down, since one planck too many would break into
    // what has to stay.
    return BigNumber.max(rest, 0).decimalPlaces(decimals, BigNumber.ROUND_DOWN).toFixed();
  }

  override async validateBalanceEnoughForFee(check: {
    rawData: PolkadotRawData;
    coinBalance: string;
    coinAmount: string;
    fee: string;
  }): Promise<void> {
    // The general check runs first, so a balance that can't even cover amount and fee is reported
    // as such. The second one then looks at what would be left.
    await super.validateBalanceEnoughForFee(check);
    TxValidationUtils.checkRemainingFromCoinMinStandard({
      ...check,
      mainCoinType: this.mainCoinType,
      minCoinStandard: this.#getKept(check.rawData),
      canCoinBalanceBeZero: false,
    });
  }

  override validateReceiverMinBalance = (payment: { toAddress: string; coinAmount: string }) =>
    this.requireReceiverMinimum(payment);

  /** Updates nonce and block: the transaction is only valid for some blocks. */
  override async enrichSignRequestBeforeSigning(request: PolkadotSignRequest): Promise<PolkadotSignRequest> {
    const { rawData } = request;
    const { fee, fromAddress } = rawData;
    let params: DotTxParams | undefined;
    // The nonce is read inside the turn for this account, and the same answer supplies the block.
    // The callback hands the parameters out through the outer variable, as its result is the nonce
    // alone.
    const nonce = await takeTurn({ mainCoinType: this.mainCoinType, fromAddress }, async () => {
      ({ params } = await this.#fetchParams(rawData));
      return readSequence(params.nonce);
    });
    // Keep the confirmed tip.
    const fresh = { ...params, nonce, tips: fee?.tips ?? '0' };
    // The fresh values come last and replace the old ones. They hold neither the fee's amount nor
    // the locked amount, so both stay as they were confirmed.
    return { ...request, rawData: { ...rawData, fee: { ...fee, ...fresh } } };
  }

  async sendTransaction(rawData: PolkadotRawData, signedData: string): Promise<string> {
    // Only a transfer takes its amount out of the account. The staking calls skip this check.
    if (rawData.dataType === PolkadotDataType.transfer) await this.requireFunds(rawData);
    try {
      return await broadcastTwice(BAD_SIGNATURE, rawData, this.mainCoinType, rawData, signedData, REFUSALS);
    } catch (error) {
      const message = messageOf(error);
      // The backend is asked again only after a refused signature. If that question fails too, the
      // answer counts as "not expired", and the caller gets the original error.
      const isExpired =
        BAD_SIGNATURE.test(message) && (await this.#isExpired(rawData, signedData).catch(() => false));
      throw isExpired ? new TransactionRefusedError(message, 'expired') : error;
    }
  }

  /** The signature covers a block's hash. For an expired transaction, the network takes that of a later block. */
  async #isExpired(rawData: PolkadotRawData, signedData: string): Promise<boolean> {
    // The height was noted when the payment was signed. For a payment that isn't found it is
    // undefined, and then nothing is called expired.
    const { height } = signedPayments.find(txIdOf(signedData))?.builtOn ?? {};
    const { params } = await this.#fetchParams(rawData);
    // Built on block 1000 with a period of 128, a transaction counts as expired from block 1128
    // on.
    return height !== undefined && params.blockNumber >= height + params.eraPeriod;
  }

  readBack = async (confirmed: PolkadotRawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  override async readSignedData({ fee }: PolkadotRawData, signedData: string): Promise<SignedFacts> {
    // Comes from the fee that was signed, so the request has to be the enriched one. Without a
    // fee, the sequence would be NaN.
    const builtOn = { hash: fee?.blockHash ?? '', height: fee?.blockNumber };
    return { txId: txIdOf(signedData), sequence: Number(fee?.nonce), builtOn };
  }

  override findListed = findInHistory;

  override findPayment = (payment: SignedPayment): Promise<Found> =>
    findByNumber(payment, async address => {
      // Only the nonce is wanted, but the query needs a full request. A transfer of nothing from
      // the account to itself serves as one, and it is neither signed nor sent.
      const { params } = await this.#fetchParams({
        coinType: this.mainCoinType,
        dataType: PolkadotDataType.transfer,
        fromAddress: address,
        toAddress: address,
        amount: '0',
      });
      return params.nonce;
    });
}
