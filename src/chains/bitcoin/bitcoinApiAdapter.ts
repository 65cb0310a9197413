/*
 * Prices, sends and traces payments that spend unspent outputs. An estimate lists the outputs of
 * the sender, leaves out those that are spent or hang on too many waiting payments, and chooses
 * among the rest. The choice travels in the fee as selectedUtxos: the maximum amount, the check
 * before signing and the reading back of the signed transaction rest on it. Sent payments are
 * looked for in the history first and then by the outputs they spend.
 */
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { isBtcCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { CoinStandardUtils, checkUtxoBalanceOrThrow, satoshiToBtc } from '@/coins/dust';
import { DEFAULT_EXCLUDE_INSCRIPTION } from '@/coins/minimums.table';
import { MassTooLargeError, UtxoPendingError } from '@/coins/transactionErrors';
import { placeOf, type SignedFacts, type SignedPayment } from '@/services/payments/paymentFacts';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { BaseApiAdapter, type Found } from '../wallet/apiAdapter';
import { broadcast, findInHistory, isInHistory, type Refusals } from '../wallet/broadcast';
import type { ReadBack } from '../wallet/readBack';
import { TxValidationUtils } from '../wallet/validation';
import { BtcOrderTxIdStorage } from './btcOrderTxIds';
import { type BtcFee, type BtcRawData, type BtcSignRequest, isBtcOrderTx } from './btcRawData';
import { type Choice, chooseOutputs } from './chooseOutputs';
import { findSize, sortOutputs, sumOf, takeMost } from './coinSelect';
import { fetchFeeRate } from './feeRate';
import { findDustRule, getSatoshiAmountIncludeDust, toPayment, toSatoshi } from './payment';
import { checkChosenOutputs, findLostOutputs, findOutOfPlace, noteDropped, withoutSpent } from './places';
import { readPaymentBack } from './readBack';
import { getUnspent, type UnspentOutput } from './unspent';
import { getLeastFeeRate, getMostWaiting, requireUtxoCoin, type SizeModel } from './utxoCoins';

/**
 * Shared by two lists that give it different meanings, depending on whether the payment replaces
 * another.
 */
const MISSING_INPUTS = /missingorspent|missing.?inputs/i;

/**
 * The order matters. Nodes answer bad-txns-inputs-missingorspent and bad-txns-in-belowout, which
 * the broad last pattern matches as well, so the narrow patterns have to come before it.
 */
export const REFUSALS: Refusals = [
  [/already in (block chain|mempool|utxo set)|txn-already-(known|in-mempool)/i, 'known'],
  [MISSING_INPUTS, 'placeTaken'],
  [/mempool-conflict|rejecting replacement|replacement-failed/i, 'placeWaiting'],
  // Since version 31, Bitcoin's nodes count what hangs together in any way.
  [/too-long-mempool-chain|too-large-cluster/i, 'chainWaiting'],
  [/in-belowout/i, 'funds'],
  [/min relay fee|mempool min fee|insufficient priority/i, 'fee'],
  [
    /mandatory-script-verify|bad-txns|tx-size|dust|non-mandatory|fee exceeds maximum|max-fee|absurdly-high-fee/i,
    'other',
  ],
];

/** A replacement fails with this once the original payment is in a block. */
const ORIGINAL_SENT: Refusals[number] = [MISSING_INPUTS, 'earlierSent'];

/** Nodes relay 100,000 virtual bytes, and half of all signatures are a byte longer than estimated. */
const LARGEST_SIZE = 99_000;

/** Runes and the like mostly lie on the smallest outputs that nodes take, and the backend only knows inscriptions. In satoshi. */
const LARGEST_CARRIER = 546n;
/**
 * Compared by exact value: an output of 331 satoshi is no carrier.
 */
const CARRIERS = [330n, LARGEST_CARRIER];

/** The network side of the Bitcoin family. */
export class BitcoinApiAdapter extends BaseApiAdapter {
  protected readonly refusals: Refusals = REFUSALS;
  /** What nodes take at least for a byte, in satoshi. */
  protected readonly leastFeeRate: number = getLeastFeeRate(this.mainCoinType);

  protected readonly largestSize: number = LARGEST_SIZE;

  /**
   * Without a limit of the wallet, the size of the transaction alone limits the number of inputs.
   */
  constructor(
    mainCoinType: CoinType,
    walletMode: WalletMode,
    /** How many outputs the wallet can sign for at once. */
    protected readonly mostInputs = Number.POSITIVE_INFINITY,
  ) {
    super(mainCoinType, walletMode);
  }

  protected findSize({ coinType }: BtcRawData): SizeModel {
    return findSize(coinType);
  }

  /** With change. */
  #findMostInputs = ({ empty, input, output }: SizeModel): number =>
    Math.min(this.mostInputs, Math.floor((this.largestSize - empty - 2 * output) / input));

  #choose(rawData: BtcRawData, utxos: UnspentOutput[], feeRate: string): Choice {
    const size = this.findSize(rawData);
    // Room is kept for two outputs, the payment and the change. With sizes of 11 for the empty
    // transaction, 68 for an input and 31 for an output, (99000 - 11 - 62) / 68 gives 1454 inputs.
    const most = this.#findMostInputs(size);
    const choice = chooseOutputs(this.mainCoinType, rawData, utxos, feeRate, size, most);
    if (choice.vSize > this.largestSize)
      throw new MassTooLargeError(`Nodes pass no transaction of the size ${choice.vSize} on`);
    return choice;
  }

  /**
   * Works in one of two ways once the outputs are filtered. A maximum without an amount takes as
   * many outputs as it can, and the amount follows from the fee. Otherwise the amount is fixed,
   * and outputs are chosen to cover it and the fee.
   */
  async estimateTxFee(rawData: BtcRawData): Promise<BtcFee> {
    const { coinType, fee, fromAddress, amount, isMax } = rawData;
    const { excludeInscription = DEFAULT_EXCLUDE_INSCRIPTION } = rawData;
    // Keep a complete estimate: it is what the person sees.
    if (fee?.amount && fee.feeRate && fee.selectedUtxos?.length) return fee as BtcFee;
    const [listed, feeRate, symbol] = await Promise.all([
      getUnspent(this.mainCoinType, fromAddress, excludeInscription, isMax ? undefined : amount),
      fee?.feeRate ?? this.#fetchFeeRate(),
      this.getSymbol(),
    ]);
    // Awaited before the spent outputs are left out, so that the filter already knows of dropped
    // payments.
    await this.#noteDropped(fromAddress, listed);
    const spendable = this.#withoutSpent(fromAddress, listed);
    if (!spendable.length)
      throw new UtxoPendingError('Some funds are pending confirmation and cannot be spent yet', '0');
    // Both lists stay in use: the maximum looks through spendable but takes only what is also in
    // utxos.
    const utxos = this.#withoutLongChains(fromAddress, spendable);
    // The maximum of a token says nothing about the coins that go with it.
    const isAll = isMax && !isToken(coinType);
    if (isAll && !Number(amount)) {
      const takeFrom = (unspent: UnspentOutput[]): BtcFee => {
        const { taken, isPart } = this.#takeMost(rawData, unspent, new Set(utxos), feeRate);
        // This amount is the fee. It hides the payment's amount of the outer method.
        const { amount, selectedUtxos } = this.#choose(rawData, taken, feeRate);
        // The fee editor takes no others: the amount follows the fee.
        return { symbol, amount, feeRate, utxos: selectedUtxos, selectedUtxos, isPart };
      };
      const most = takeFrom(excludeInscription ? this.#withoutRunes(fromAddress, spendable) : spendable);
      const left = sumOf(most.selectedUtxos) - toSatoshi(most.amount);
      // If less than 546 satoshi would remain after the fee, the small outputs are offered as
      // well. For example, a single output of 900 with a fee of 400 leaves 500, so the second run
      // starts from the whole list.
      return left < LARGEST_CARRIER ? takeFrom(spendable) : most;
    }
    const value = satoshiToBtc(String(getSatoshiAmountIncludeDust(coinType, amount)));
    checkUtxoBalanceOrThrow(value, utxos);
    // The amount is known by now, even for a maximum, so the choice treats it as fixed.
    const choice = this.#choose({ ...rawData, isMax: false }, utxos, feeRate);
    // Waiting helps only if outputs were held back above. If none were, the fee is returned
    // although the outputs don't cover it.
    if (!choice.isEnough && utxos.length < listed.length)
      throw new UtxoPendingError('The change of an earlier payment is needed for the fee');
    const { amount: feeAmount, selectedUtxos } = choice;
    // For a maximum, the fee editor is offered just the chosen outputs, or a new rate could bring
    // in others and no longer fit the amount.
    return { symbol, amount: feeAmount, feeRate, utxos: isAll ? selectedUtxos : utxos, selectedUtxos };
  }

  #takeMost(rawData: BtcRawData, spendable: UnspentOutput[], offered: Set<UnspentOutput>, feeRate: string) {
    const size = this.findSize(rawData);
    const most = this.#findMostInputs(size);
    // What it costs to spend one output: at 0.00000005 per byte and 68 bytes that is 340 satoshi,
    // more than an output of 330 is worth.
    const cost = toSatoshi(new BigNumber(feeRate).times(size.input).toFixed());
    return takeMost<UnspentOutput>(spendable, {
      costOf: () => cost,
      // Outputs behind a long chain are refused here instead of being missing from the list.
      fits: (utxo, count) => count < most && offered.has(utxo),
      isFirst: findLostOutputs({ mainCoinType: this.mainCoinType, fromAddress: rawData.fromAddress }),
    });
  }

  /** Leaves out what would hang on too many unconfirmed payments. */
  #withoutLongChains(fromAddress: string, spendable: UnspentOutput[]): UnspentOutput[] {
    const waiting = spendable.filter(({ isWaiting }) => isWaiting);
    const isFirst = findLostOutputs({ mainCoinType: this.mainCoinType, fromAddress });
    // Outputs named by isFirst are sorted to the front and so are the last to be refused. With a
    // limit of 25 and 27 waiting outputs, the two at the end are left out.
    const late = sortOutputs(waiting, isFirst).slice(getMostWaiting(this.mainCoinType));
    // Compares objects, not values, so the sorted entries have to carry the very objects of the
    // list.
    const refused = new Set(late.map(({ utxo }) => utxo));
    return spendable.filter(utxo => !refused.has(utxo));
  }

  #withoutRunes(fromAddress: string, spendable: UnspentOutput[]): UnspentOutput[] {
    const isFirst = findLostOutputs({ mainCoinType: this.mainCoinType, fromAddress });
    // Coins other than Bitcoin keep the whole list. Outputs named by isFirst stay even if they
    // have the value of a carrier.
    return isBtcCoin(this.mainCoinType)
      ? spendable.filter(utxo => isFirst(utxo) || !CARRIERS.includes(BigInt(utxo.value)))
      : spendable;
  }

  #withoutSpent = (fromAddress: string, unspent: UnspentOutput[]): UnspentOutput[] =>
    withoutSpent({ mainCoinType: this.mainCoinType, fromAddress }, unspent);

  #noteDropped = (fromAddress: string, unspent: UnspentOutput[]): Promise<void> =>
    noteDropped({ mainCoinType: this.mainCoinType, fromAddress }, unspent, ({ txId }) =>
      isInHistory(this.mainCoinType, fromAddress, txId),
    );

  override async noteDropped({ fromAddress, fee }: BtcRawData): Promise<void> {
    // Chosen outputs come from an estimate, which has done this already.
    if (!fee?.selectedUtxos)
      await this.#noteDropped(fromAddress, await getUnspent(this.mainCoinType, fromAddress));
  }

  /** In coin units per byte, rounded up to whole satoshi. */
  async #fetchFeeRate(): Promise<string> {
    const rate = new BigNumber(await fetchFeeRate(getApiCoinSymbol(this.mainCoinType)));
    // A rate of 1.2 becomes 2 satoshi, or 0.00000002. toFixed matters here, as small numbers would
    // otherwise turn into text with an exponent.
    return satoshiToBtc(BigNumber.max(rate.integerValue(BigNumber.ROUND_CEIL), this.leastFeeRate)).toFixed();
  }

  /** All spendable outputs minus the fee. The balance may include unconfirmed payments. */
  override async estimateMaxAmount(
    { coinType, fee }: BtcRawData,
    { fromBalance }: { fromBalance: string },
  ): Promise<string> {
    // The fee is paid in the main coin, so the whole token balance can go.
    if (isToken(coinType)) return fromBalance;
    // Chosen outputs of 0.001 with a fee of 0.000015 leave 0.000985. Without chosen outputs the
    // result is 0.
    const left = satoshiToBtc(String(sumOf(fee?.selectedUtxos ?? []))).minus(fee?.amount ?? 0);
    return BigNumber.max(left, 0).toFixed();
  }

  /** Omni tokens are sent together with a small amount of Bitcoin. */
  override async validateBalanceEnoughForFee(
    args: Parameters<BaseApiAdapter['validateBalanceEnoughForFee']>[0],
  ): Promise<void> {
    const { coinType, amount } = args.rawData;
    // The amount of a token is no amount of Bitcoin, so the check gets the coins that the payment
    // really takes along.
    const coinAmount = satoshiToBtc(String(getSatoshiAmountIncludeDust(coinType, amount))).toFixed();
    await super.validateBalanceEnoughForFee({ ...args, coinAmount });
  }

  override async validateMinSentAmount({ rawData }: { rawData: BtcRawData }): Promise<void> {
    if (isToken(rawData.coinType)) return;
    // The smallest amount depends on the kind of address that receives it.
    const rule = findDustRule(this.mainCoinType, rawData.toAddress);
    const threshold = CoinStandardUtils.getDustThresholdInBtcFamily(rule);
    TxValidationUtils.validateCoinSentAmount(rawData.amount || 0, threshold);
  }

  async sendTransaction(rawData: BtcRawData, signedTx: string): Promise<string> {
    // The special meaning has to come first, since the usual list reads the same answer as
    // 'placeTaken'.
    const refusals = rawData.speedsUp ? [ORIGINAL_SENT, ...this.refusals] : this.refusals;
    // The id is worked out from the signed transaction, so it is known before anything is sent.
    const { txId } = await this.readSignedData(rawData, signedTx);
    // The answer may be lost.
    if (isBtcOrderTx(rawData)) BtcOrderTxIdStorage.markOrderTx(txId);
    await broadcast(this.mainCoinType, rawData, signedTx, refusals);
    return txId;
  }

  async readBack(confirmed: BtcRawData, signedData: string): Promise<ReadBack> {
    const { bitcoin } = await import('coin-packages/utxo/library');
    const { fee, fromAddress, index = 0 } = confirmed;
    const { chain } = requireUtxoCoin(this.mainCoinType);
    // Inputs name the outputs they spend but not their amounts. The chosen outputs supply these,
    // and without them the fee couldn't be worked out.
    return readPaymentBack(bitcoin.readTransaction(signedData), {
      ...bitcoin.describePayment(chain, toPayment(confirmed, index), fromAddress),
      fromAddress,
      utxos: fee?.selectedUtxos ?? [],
    });
  }

  override async readSignedData(_rawData: BtcRawData, signedData: string): Promise<SignedFacts> {
    const { bitcoin } = await import('coin-packages/utxo/library');
    const { txId, inputs, outputs } = bitcoin.readTransaction(signedData);
    const places = inputs.map(input => placeOf(input.txId, input.index));
    const paid = String(outputs.reduce((sum, { amount }) => sum + amount, 0n));
    const spends = this.mainCoinType === CoinType.DOGE ? { places, paid } : { places };
    // There is no account number in this family, so the first output spent takes the place of the
    // sequence.
    return { txId, sequence: places[0], spends };
  }

  override async findPayment(payment: SignedPayment): Promise<Found> {
    const findUnspent = () => getUnspent(this.mainCoinType, payment.fromAddress);
    // The outputs are fetched only if the history gives no answer and findOutOfPlace calls the
    // function.
    return (await findInHistory(payment)) ?? findOutOfPlace(payment, findUnspent);
  }

  /** Checks the chosen outputs again: another payment may have been sent since the estimate. */
  override async enrichSignRequestBeforeSigning(request: BtcSignRequest): Promise<BtcSignRequest> {
    const { fee, fromAddress, speedsUp } = request.rawData;
    // A replacement spends the outputs of the payment it replaces, so they would look spent here.
    if (speedsUp || !fee?.selectedUtxos) return request;
    const { mainCoinType } = this;
    const unspent = this.#withoutSpent(fromAddress, await getUnspent(mainCoinType, fromAddress));
    // Its result isn't used, so it can stop the signing only by throwing. The request stays as it
    // was, and with it the fee that was confirmed.
    checkChosenOutputs({ mainCoinType, fromAddress }, fee.selectedUtxos, unspent);
    return request;
  }
}
