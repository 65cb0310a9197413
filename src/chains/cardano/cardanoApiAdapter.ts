/*
 * Plans, checks and sends Cardano payments. An estimate fetches the unspent outputs and the fee
 * parameters, leaves out what earlier payments have taken, and chooses what to spend. Its result
 * travels in `rawData.fee`, where the maximum, the balance check and the step before signing read
 * it, so the estimate has to run first. Just before signing, the expiry is renewed and the chosen
 * outputs are compared with a fresh list. A successful broadcast starts a cooldown for the sender,
 * during which new plans are refused.
 */
import { txIdOf } from 'coin-packages/cardano/transaction';
import { isAdaToken, isSameCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { TxType } from '@/services/backend/txType.table';
import type { SignedFacts, SignedPayment } from '@/services/payments/paymentFacts';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import {
  checkChosenOutputs,
  findLostOutputs,
  findOutOfPlace,
  noteDropped,
  placeOfOutput,
  withoutSpent,
} from '../bitcoin/places';
import { BaseApiAdapter, type Found } from '../wallet/apiAdapter';
import type { TokenFacts } from '../wallet/assetChange';
import { broadcast, findInHistory, isInHistory, type Refusals } from '../wallet/broadcast';
import {
  SignedOtherwiseError,
  TokenChangeReserveNotEnoughError,
  TooLongForCardError,
} from '../wallet/errors';
import type { ReadBack } from '../wallet/readBack';
import { FromCoinBalanceNotEnoughError, TxValidationUtils } from '../wallet/validation';
import {
  AdaDataType,
  type AdaFee,
  type AdaRawData,
  type AdaSignRequest,
  type AdaUtxo,
  parseLovelaceToAda,
} from './adaRawData';
import { mapAddressAssets } from './assets';
import { CardanoAPI, getTxType } from './cardanoApi';
import { computeChangeAssets, resolveSentToken } from './changeAssets';
import { isCoolingDown, markSent } from './inFlight';
import { readBack } from './readBack';
import { ROOM, type Room, takeMost } from './room';
import { getCardanoTokenMetadata } from './tokenMetadata';

/**
 * A text such as `ApplyTxError … FeeTooSmallUTxO` matches two rows, so the patterns with a kind of
 * their own stand above the general ones.
 */
export const REFUSALS: Refusals = [
  [/already in block/i, 'known'],
  [/BadInputsUTxO|unknown UTxO|already been spent|All ?inputs ?are ?spent/i, 'placeTaken'],
  [/ValueNotConserved/i, 'funds'],
  [/OutsideValidityInterval/i, 'expired'],
  [/StakeKeyRegistered/i, 'registered'],
  [/FeeTooSmall/i, 'fee'],
  // The ledger names each broken rule inside one of these.
  [/ApplyTxError|ShelleyTxValidationError/i, 'other'],
  [/BabbageOutputTooSmall|OutputTooSmall|InvalidWitnesses/i, 'other'],
  [/MissingVKeyWitnesses|MaxTxSize|OutputTooBig/i, 'other'],
];

const NAME = 'CardanoApiAdapter';

/**
 * Output values are in ADA, not lovelace. A missing list counts as 0.
 */
const sumOf = (utxos: readonly AdaUtxo[] = []) =>
  utxos.reduce((sum, { value }) => sum.plus(value), new BigNumber(0));

/** What the spent outputs leave for the recipient. In ADA. */
const findRest = ({ selectedUtxos, amount = '0', changeLovelace = '0' }: Partial<AdaFee> = {}): BigNumber =>
  sumOf(selectedUtxos).minus(amount).minus(parseLovelaceToAda(changeLovelace));

export class TokenSentAmountZeroError extends Error {
  override readonly name = 'TokenSentAmountZeroError';
}

/**
 * Wrong decimals would send another amount than the sheet shows. Those of the payment count: a refresh may have changed the
 * wallet's behind the open sheet. Where the outputs name none, nobody knows better.
 */
function requireToldDecimals({ coinType, fromAddress, tokenInfo }: AdaRawData, utxos: AdaUtxo[]): void {
  const { tokens } = mapAddressAssets([{ address: fromAddress, utxos, failed: false }]);
  const sent = tokens.find(({ contractAddress }) =>
    isSameCoinType(buildAdaTokenCoinType(contractAddress), coinType),
  );
  // Turns null into undefined, so that both mean "no decimals named" in the next check.
  const told = sent?.decimals ?? undefined;
  // `Number` lets "6" equal 6. A missing `tokenInfo` gives NaN, which equals nothing, so the
  // payment is refused once the outputs do name decimals.
  if (told !== undefined && told !== Number(tokenInfo?.decimals))
    throw new SignedOtherwiseError(`${coinType} has ${told} decimals, and not ${tokenInfo?.decimals}`);
}

interface BalanceCheck {
  rawData: AdaRawData;
  coinBalance: string;
  coinAmount: string;
  fee: string;
}

/** The network side of Cardano. */
export class CardanoApiAdapter extends BaseApiAdapter {
  constructor(
    mainCoinType: CoinType,
    walletMode: WalletMode,
    /** What the wallet can sign for at once. A card's firmware may change. */
    private readonly findRoom: (cardId: string) => Room = () => ROOM,
  ) {
    super(mainCoinType, walletMode);
  }

  /**
   * Resolves to the whole plan, not just the fee: outputs to spend, change and fee amount.
   * `UtxoPendingError` means that waiting may help, `FromCoinBalanceNotEnoughError` that more ADA
   * is needed. An amount of '0' passes the check below, which "Max" relies on for its first
   * estimate.
   */
  async estimateTxFee(rawData: AdaRawData): Promise<AdaFee> {
    const { fee, dataType, coinType, fromAddress, toAddress, amount } = rawData;
    const symbol = await this.getSymbol();
    if (dataType === AdaDataType.message) return { symbol, amount: '0' } as AdaFee;
    if (!amount) throw new Error(`${NAME}.estimateTxFee >>> amount is required.`);
    // Keep a complete estimate: it is what the person sees.
    if (fee?.amount && fee.selectedUtxos && fee.changeLovelace !== undefined) return fee as AdaFee;
    // Without a recipient, the sender takes that place in the query and the plan. A token's amount
    // isn't in ADA, so the query gets '1' instead.
    const recipient = toAddress || fromAddress;
    const listed = await this.ensureUtxosAndFeeInfo(rawData, recipient, isAdaToken(coinType) ? '1' : amount);
    await this.#noteDropped(fromAddress, listed.utxos);
    const known = { ...listed, utxos: this.#findSpendable(fromAddress, listed.utxos) };
    // `sendTransaction` starts the cooldown. A complete estimate has already been returned above,
    // so it stays usable meanwhile.
    if (isCoolingDown(fromAddress))
      throw new UtxoPendingError(
        `${NAME}.estimateTxFee >>> fromAddress is cooling down after a recent send. fromAddress=${fromAddress}`,
      );
    const { isEnough, ...planned } = await this.#plan({ ...rawData, toAddress: recipient }, known);
    const { selectedUtxos } = planned;
    // Fewer spendable than listed outputs means that an earlier payment took some. The funds may
    // suffice once its change arrives, so this must be tested before the errors about an empty or
    // short balance.
    if (!isEnough && known.utxos.length < listed.utxos.length)
      throw new UtxoPendingError(`${NAME}.estimateTxFee >>> the change of an earlier payment is needed.`);
    // An empty choice has two causes, an address without ADA or outputs that can't be used now.
    // The balance is requested only here, to tell them apart.
    if (!selectedUtxos.length && !Number(await this.getBalance(this.mainCoinType, fromAddress)))
      throw new FromCoinBalanceNotEnoughError(`${NAME}.estimateTxFee >>> ${fromAddress} is empty.`);
    if (!selectedUtxos.length)
      throw new UtxoPendingError(`${NAME}.estimateTxFee >>> no spendable UTxO after Typhon selection.`);
    // Payments are checked with their amount.
    if (!isEnough && dataType !== AdaDataType.transfer)
      throw new FromCoinBalanceNotEnoughError(`${NAME}.estimateTxFee >>> ${fromAddress} has too little.`);
    // Set for tokens only. `validateBalanceEnoughForFee` later insists on the resulting `minAda`.
    const sent = resolveSentToken(rawData, `${NAME}.resolveTokenTransferMinAda`);
    const { calculateTokenOutputMinAda } = await import('./library');
    // The order matters: `known` may still carry fields of an incomplete earlier fee, and the new
    // plan has to overwrite them.
    return {
      ...known,
      symbol,
      ...planned,
      ...(sent && { minAda: calculateTokenOutputMinAda([sent], recipient) }),
    };
  }

  /** Once "Max" has its amount, that is paid like any other. */
  async #plan(
    rawData: AdaRawData,
    known: Pick<AdaFee, 'utxos' | 'feeInfo'>,
    room = this.findRoom(this.cardId),
  ) {
    const { coinType, amount, isMax } = rawData;
    const { getAdaOnlyOutputMinUtxoAda, planTyphonTransaction } = await import('./library');
    const isAll = !!isMax && !isAdaToken(coinType) && !Number(amount);
    const plan = (utxos: AdaUtxo[]) => {
      // The fee depends on the size of the amount, so the maximum is calculated with the widest possible amount.
      const measured = isAll ? sumOf(utxos).toFixed() : amount;
      // The planner sees only the outputs passed to this call, so the same request can be tried
      // with a part of them or with all.
      const asked = { ...rawData, isMax: isAll, amount: measured, fee: { ...known, utxos } };
      const { feeLovelace, ...planned } = planTyphonTransaction(asked);
      // From here on, `amount` is the fee and no longer the payment: 170000 lovelace become 0.17
      // ADA.
      return { ...planned, amount: parseLovelaceToAda(feeLovelace) };
    };
    // A token's payment needs those that hold it.
    const taken = isAdaToken(coinType) ? [] : takeMost(known.utxos, room);
    // `includes` compares references, so `takeMost` has to return the very objects it was given.
    // With copies, `left` would hold everything.
    const left = known.utxos.filter(utxo => !taken.includes(utxo));
    if (!isAll) {
      // A part is tried only if it leaves something out; otherwise it would be the same plan
      // twice. If the part can't cover the amount, the planner chooses from all known outputs.
      const planned = taken.length && left.length ? plan(taken) : undefined;
      return planned?.isEnough ? planned : plan(known.utxos);
    }
    if (!taken.length) return plan(known.utxos);
    // Tokens that strangers have sent may keep all of it.
    const isPart = left.length > 0 && findRest(plan(takeMost(left, room))).gte(getAdaOnlyOutputMinUtxoAda());
    // `isPart` tells that a further payment could move the rest. With a minimum of 1 ADA per
    // output, a rest of 1.2 sets it and one of 0.4 doesn't.
    return { ...plan(taken), isPart };
  }

  /** Keeps the fields that are set. */
  async ensureUtxosAndFeeInfo(
    { fee, dataType, fromAddress }: AdaRawData,
    toAddress: string,
    amount: string,
    getUnspent: typeof CardanoAPI.getUnspentUtxo = CardanoAPI.getUnspentUtxo,
  ): Promise<Pick<AdaFee, 'utxos' | 'feeInfo'>> {
    const txType = getTxType(dataType);
    const query = { fromAddress, toAddress, amount };
    // Both requests run at once, and either failing rejects the call. A value already in `fee` is
    // used without a request.
    const [utxos, feeInfo] = await Promise.all([
      fee?.utxos ?? getUnspent(txType, query),
      fee?.feeInfo ?? CardanoAPI.getTransactionInfo(txType, query),
    ]);
    return { ...fee, utxos, feeInfo };
  }

  /**
   * Binds the shared helper to this coin and sender, and gives it a way to look up a transaction
   * in the sender's history.
   */
  #noteDropped = (fromAddress: string, utxos: AdaUtxo[]): Promise<void> =>
    noteDropped({ mainCoinType: this.mainCoinType, fromAddress }, utxos, ({ txId }) =>
      isInHistory(this.mainCoinType, fromAddress, txId),
    );

  /**
   * Does nothing once outputs are chosen: `estimateTxFee` runs the same step on the list it has
   * fetched.
   */
  override async noteDropped({ fromAddress, fee }: AdaRawData): Promise<void> {
    if (!fee?.selectedUtxos) await this.#noteDropped(fromAddress, await this.#fetchUnspent(fromAddress));
  }

  /**
   * The query requires a recipient and an amount, though only the sender's outputs matter here.
   * The sender and '1' fill these fields.
   */
  #fetchUnspent = (fromAddress: string): Promise<AdaUtxo[]> =>
    CardanoAPI.getUnspentUtxo(TxType.transfer, { fromAddress, toAddress: fromAddress, amount: '1' });

  /** The first output is always spent: it identifies the payment, like a nonce. */
  #findSpendable(fromAddress: string, utxos: AdaUtxo[]): AdaUtxo[] {
    const sender = { mainCoinType: this.mainCoinType, fromAddress };
    const unspent = withoutSpent(sender, utxos);
    const isDisputed = findLostOutputs(sender);
    // Disputed outputs move to the front, as marked copies, so that a new payment spends one of
    // them first. If only c of a, b and c is disputed, the result is c, a, b.
    const marked = unspent.filter(isDisputed).map(utxo => ({ ...utxo, isDisputed: true }));
    return [...marked, ...unspent.filter(utxo => !isDisputed(utxo))];
  }

  async sendTransaction(rawData: AdaRawData, signedData: string): Promise<string> {
    const { dataType, fromAddress, stakePoolId } = rawData;
    // A signed message isn't a transaction, so there is nothing to broadcast and no ID to report.
    if (dataType === AdaDataType.message) return '';
    const validatorAddress = dataType === AdaDataType.registerAndDelegate ? stakePoolId : undefined;
    const txId = await broadcast(this.mainCoinType, { fromAddress, validatorAddress }, signedData, REFUSALS);
    // Reached only if `broadcast` didn't throw, so a refused payment starts no cooldown.
    markSent(fromAddress);
    return txId;
  }

  async readBack(confirmed: AdaRawData, signedData: string): Promise<ReadBack | undefined> {
    return confirmed.dataType === AdaDataType.message ? undefined : readBack(confirmed, signedData);
  }

  override async readSignedData(rawData: AdaRawData, signedData: string): Promise<SignedFacts | undefined> {
    if (rawData.dataType === AdaDataType.message) return undefined;
    // Keeps the order of the chosen outputs, because the first one doubles as the `sequence`.
    // Without a plan the list is empty and `sequence` is undefined.
    const places = rawData.fee?.selectedUtxos?.map(placeOfOutput) ?? [];
    return { txId: txIdOf(signedData), sequence: places[0], spends: { places } };
  }

  override async findPayment(payment: SignedPayment): Promise<Found> {
    // Passed as a function, so that outputs aren't requested when the history already knows the
    // payment.
    const findUnspent = () => this.#fetchUnspent(payment.fromAddress);
    return (await findInHistory(payment)) ?? findOutOfPlace(payment, findUnspent);
  }

  /** Updates expiry and outputs: the person may have taken long, or paid in another window. */
  override async enrichSignRequestBeforeSigning(request: AdaSignRequest): Promise<AdaSignRequest> {
    const { rawData } = request;
    const { fee, fromAddress, dataType, coinType } = rawData;
    if (dataType === AdaDataType.message || !fee?.selectedUtxos) return request;
    const sendsToken = isAdaToken(coinType);
    // Clearing `fee` forces new requests; otherwise the outputs and expiry of the estimate would
    // come back. Tokens are fetched with metadata because `requireToldDecimals` compares their
    // decimals. An undefined last argument selects the default request.
    const { utxos, feeInfo } = await this.ensureUtxosAndFeeInfo(
      { ...rawData, fee: undefined },
      rawData.toAddress || fromAddress,
      rawData.amount,
      sendsToken ? CardanoAPI.getUnspentUtxoWithAssetMetadata : undefined,
    );
    if (sendsToken) requireToldDecimals(rawData, utxos);
    const spendable = this.#findSpendable(fromAddress, utxos);
    checkChosenOutputs({ mainCoinType: this.mainCoinType, fromAddress }, fee.selectedUtxos, spendable);
    // Only `ttl` is taken from the new parameters. The chosen outputs, the change and the fee stay
    // as estimated, so what is signed matches what was shown.
    const renewed = { ...fee, feeInfo: { ...(fee.feeInfo ?? feeInfo), ttl: feeInfo.ttl } };
    return { ...request, rawData: { ...rawData, fee: renewed } };
  }

  override async findTokenFacts(coinType: CoinType): Promise<TokenFacts | undefined> {
    if (!isAdaToken(coinType)) return undefined;
    const { symbol, decimals } = await getCardanoTokenMetadata(coinType, this.cardId);
    return { symbol, decimals: Number(decimals) };
  }

  /**
   * ADA has to reach the minimum of an output without tokens. A token needs at least one of its
   * smallest units: with 6 decimals, 0.0000005 is half a unit and is refused.
   */
  override async validateMinSentAmount({ rawData }: { rawData: AdaRawData }): Promise<void> {
    const sent = resolveSentToken(rawData, `${NAME}.validateMinSentAmount`);
    if (!sent) {
      const { getAdaOnlyOutputMinUtxoAda } = await import('./library');
      return TxValidationUtils.validateCoinSentAmount(rawData.amount, getAdaOnlyOutputMinUtxoAda());
    }
    if (new BigNumber(sent.amount).lt(1))
      throw new TokenSentAmountZeroError(
        `${NAME}.validateMinSentAmount >>> token sent amount must be greater than 0. amount=${rawData.amount}, rawTokenAmount=${sent.amount}`,
      );
  }

  /** The selected inputs minus the fee and the ADA that must stay with tokens. */
  override async estimateMaxAmount(
    rawData: AdaRawData,
    { fromBalance }: { fromBalance: string },
  ): Promise<string> {
    const { coinType, fee } = rawData;
    // The fee is paid in ADA, so the whole balance of a token can be sent.
    if (isAdaToken(coinType)) return fromBalance;
    // Inputs of 5 and 3 ADA with a fee of 0.2 and a change of 1500000 lovelace leave 8 - 0.2 - 1.5
    // = 6.3.
    const most = findRest(fee);
    if (most.gt(0)) return most.toFixed();
    // Nothing is left either because there is too little ADA or because the card lacks room for
    // enough inputs. Only the second gets an error of its own.
    if (await this.#isKeptByCard(rawData)) throw new TooLongForCardError(`${NAME}.estimateMaxAmount`);
    return '0';
  }

  /** Whether a wallet that can sign for more could pay. */
  async #isKeptByCard({ fee, ...rawData }: AdaRawData): Promise<boolean> {
    // Compared by identity: a `findRoom` without a tighter limit has to return `ROOM` itself, or
    // the plan below is repeated for nothing.
    if (this.findRoom(this.cardId) === ROOM || !fee?.utxos || !fee.feeInfo) return false;
    // `#plan` calculates a maximum only if `isMax` is set and the amount is zero, so both are
    // reset here.
    const everything = { ...rawData, amount: '0', isMax: true };
    const { utxos, feeInfo } = fee;
    return findRest(await this.#plan(everything, { utxos, feeInfo }, ROOM)).gt(0);
  }

  /**
   * Checks that the ADA covers the fee, the change output that returns leftover tokens, and what
   * is sent. It reads the chosen outputs and `minAda` from the estimate.
   */
  override async validateBalanceEnoughForFee(check: BalanceCheck): Promise<void> {
    const { rawData, coinBalance, coinAmount, fee } = check;
    const caller = `${NAME}.validateBalanceEnoughForFee`;
    const sent = resolveSentToken(rawData, caller);
    const { selectedUtxos = [], minAda } = rawData.fee ?? {};
    const assets = computeChangeAssets(selectedUtxos, sent);
    // Without tokens on either side no ADA is held back, and the general check is enough.
    if (!sent && !assets.length) return super.validateBalanceEnoughForFee(check);
    const { calculateTokenChangeMinAda } = await import('./library');
    const reserve = assets.length ? calculateTokenChangeMinAda(assets, rawData.fromAddress) : '0';
    if (sent && minAda === undefined)
      throw new Error(`${caller} >>> fee.minAda missing; estimateTxFee must run first.`);
    const kept = new BigNumber(fee).plus(reserve);
    // For ADA, a fee of 0.2, a reserve of 1.2 and an amount of 9 need 10.4. For a token, the
    // minimum ADA of its output takes the place of the amount.
    const needed = kept.plus(sent ? (minAda ?? 0) : coinAmount);
    // A token's payment can draw only on the ADA in its chosen outputs, so these count and not the
    // whole balance.
    const available = sent ? sumOf(selectedUtxos) : new BigNumber(coinBalance);
    if (available.gte(needed)) return;
    // The error carries the ADA required for a token, but the most that can be sent for ADA. In
    // the example above, a balance of 10 gives 10 - 1.4 = 8.6.
    const amount = sent ? needed : BigNumber.max(available.minus(kept), 0);
    throw new TokenChangeReserveNotEnoughError(
      sent
        ? `${caller} >>> not enough ADA for fee and token outputs. remaining=${available.minus(needed).toFixed()}, transferOutputMinAda=${minAda}, tokenChangeMinAda=${reserve}, requiredAda=${amount.toFixed()}`
        : `${caller} >>> remaining is lower than 0 after token minADA. remaining=${available.minus(needed).toFixed()}, minAda=${reserve}, maxSendableAmount=${amount.toFixed()}`,
      amount.toFixed(),
      rawData.coinType,
    );
  }
}
