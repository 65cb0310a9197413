/*
 * Estimates, sends and traces Sui payments through a gRPC client that is created on first use. An
 * estimate lets the node choose the gas coins and stores them in the fee. Just before signing, the
 * coins are chosen again within the budget that was shown, and after sending, a payment is found
 * by its digest. The coins spent tie these steps together: the first coin object of a payment
 * serves as its sequence, and while signedPayments holds an unclear one, the next has to spend the
 * same coin, so that the network can execute only one of them.
 */
import type { SuiGrpcClient } from '@mysten/sui/grpc';
import type { Transaction } from '@mysten/sui/transactions';
import { base58, base64 } from '@scure/base';
import { type SignedText, transactionIdOf } from 'coin-packages/sui/signing';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { mapSuiCoinType } from '@/coins/tokenId';
import { MassTooLargeError, UtxoPendingError } from '@/coins/transactionErrors';
import { moveDecimal } from '@/coins/units';
import { reportErrorToSentry, SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { requireAnswer } from '@/services/http/unanswered';
import {
  ageOf,
  placeOf,
  type SentPayment,
  type SignedFacts,
  type SignedPayment,
} from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import type { WalletMode } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { messageOf } from '@/utils/texts';
import { HOUR, MINUTE } from '@/utils/time';
import { BaseApiAdapter, type Found, type Progress } from '../wallet/apiAdapter';
import { type Refusals, toRefusal } from '../wallet/broadcast';
import { findCoinFacts } from '../wallet/coinFacts';
import type { ReadBack } from '../wallet/readBack';
import { FromCoinBalanceNotEnoughError, FromTokenBalanceNotEnoughError } from '../wallet/validation';
import { SuiMissingValidDuringError } from './errors';
import type { ObjectReference, SuiExpiration, SuiFee, SuiRawData, SuiSignRequest } from './suiRawData';

const NAME = 'SuiApiAdapter';

/** In the smallest unit. */
const FALLBACK_GAS_BUDGET = '3000000';
/**
 * 50 SUI at nine decimals. It is only set for simulations, so it is never charged.
 */
const MAX_GAS_BUDGET = 50_000_000_000;
const DECIMALS = 9;
/** The maximum number of coins that pay for gas, and for a payment of SUI. */
const MAX_GAS_COINS = 256;

const PAGE_LENGTH = 500;

/**
 * The version comes as text or as a number, depending on where the reference was read. toReference
 * makes it text, so that references are stored in one form.
 */
type Listed = Omit<ObjectReference, 'version'> & { version: string | number };
type GasCoin = ObjectReference & { balance: bigint };

const toReference = ({ version, ...coin }: Listed): ObjectReference => ({
  ...coin,
  version: String(version),
});

const sumOf = (coins: readonly GasCoin[]): bigint => coins.reduce((sum, { balance }) => sum + balance, 0n);

/** Nodes may be some transactions apart. */
const NODES_AGREE_MS = MINUTE;
/** A transaction without coin objects is valid in the current and the next epoch, of a day each. */
const LONGEST_LIFE_MS = 49 * HOUR;

/** "Coin already spent" isn't listed: this very payment may have spent it. */
export const REFUSALS: Refusals = [
  [/balance of gas object|gas balance|insufficient( \w+|Coin)? ?balance/i, 'funds'],
  [/transaction expired/i, 'expired'],
  [/reference gas price/i, 'fee'],
  [/invalid user signature|signature is not valid|rejected as invalid|InsufficientGas/i, 'other'],
];

/** Each version of a coin object can be spent once, so it serves as the nonce. */
const placeOfCoin = ({ objectId, version }: ObjectReference): number =>
  placeOf(objectId.slice(2), Number(version));

/**
 * An amount of the address balance, which nodes put in front of the coins that pay for gas. It has the same ID for all
 * payments. Its digest ends with 20 bytes "ac".
 */
const isReservation = ({ digest }: Pick<ObjectReference, 'digest'>): boolean =>
  base58
    .decode(digest)
    .subarray(12)
    .every(byte => byte === 0xac);

/**
 * Reservations are dropped because their shared ID would make unrelated payments look like rivals.
 * The list is empty if the address balance alone pays.
 */
const placesOf = (payment: readonly ObjectReference[] = []): number[] =>
  payment.filter(coin => !isReservation(coin)).map(placeOfCoin);

const readSigned = (signedData: string) => {
  const { bytes, signature }: SignedText = JSON.parse(signedData);
  return { transaction: base64.decode(bytes), signature };
};

/** The network side of Sui. */
export class SuiApiAdapter extends BaseApiAdapter {
  #client?: SuiGrpcClient;

  constructor(walletMode?: WalletMode) {
    super(CoinType.SUI, walletMode);
  }

  /**
   * False for null, for "None" and for a limit by epoch alone.
   */
  static hasValidityWindow = (expiration?: SuiExpiration | null): boolean =>
    expiration?.$kind === 'ValidDuring' || expiration?.$kind === 'Validity';

  static isGasSelectionError = (error: unknown): boolean =>
    messageOf(error).includes('Unable to perform gas selection');

  async #getClient(): Promise<SuiGrpcClient> {
    const { createSuiGrpcClient } = await import('./library');
    // Assigned after the import without another wait in between, so calls that start together
    // still end up with one client.
    this.#client ??= createSuiGrpcClient();
    return this.#client;
  }

  /** Unknown tokens are looked up on the network. */
  override async getSymbol(coinType: CoinType = this.mainCoinType): Promise<string> {
    if (!isToken(coinType) || findCoinFacts(coinType, this.cardId)) return super.getSymbol(coinType);
    return (await this.#getMetadata(coinType)).symbol;
  }

  override async fetchTokenDecimals(coinType: CoinType): Promise<number> {
    return (await this.#getMetadata(coinType)).decimals;
  }

  async #getMetadata(coinType: CoinType) {
    const client = await this.#getClient();
    const { coinMetadata } = await client.getCoinMetadata({ coinType: mapSuiCoinType(coinType) });
    // Also null if the node hasn't answered.
    return requireAnswer(coinMetadata ?? undefined, `the metadata of ${coinType}`);
  }

  async estimateTxFee(rawData: SuiRawData): Promise<SuiFee> {
    // A fee that was already estimated is kept as it is, so the figure shown doesn't change.
    // Whoever needs fresh coins has to call #estimate directly, as enrichSignRequestBeforeSigning
    // does.
    if (rawData.fee?.amount) return rawData.fee as SuiFee;
    for (const name of ['fromAddress', 'toAddress', 'amount'] as const)
      ObjectUtils.checkNotNil(rawData[name], `${NAME}.estimateTxFee >>> ${name} not found.`);
    return this.#estimate(rawData);
  }

  async #estimate(rawData: SuiRawData): Promise<SuiFee> {
    const { fromAddress, toAddress, amount, tokenInfo, isMax } = rawData;
    const library = await import('./library');
    const client = await this.#getClient();
    const symbol = await this.getSymbol();
    const units = library.toUnitAmountBigInt(amount, library.decimalsOf(rawData));
    // For "Max" the amount is still 0 here. The smallest unit takes its place, because the fee has
    // to be known before the amount.
    const sendAmount = units > 0n ? units : 1n;
    if (tokenInfo) {
      const coinType = tokenInfo.contractAddress;
      const plan = await library.planTokenFunding(client, fromAddress, coinType, sendAmount);
      const transfer = { coinType, toAddress, sendAmount, plan };
      const transaction = library.createTokenTransfer(fromAddress, transfer);
      // The plan becomes part of the fee and travels with the raw data, so that the transaction
      // can be built again offline from the same funding.
      return { ...(await this.buildAndReadGasFee(transaction, symbol)), ...plan };
    }
    const estimate = async (sent: bigint): Promise<SuiFee> => {
      // Makes a new transaction for each attempt, since building and simulating leave gas settings
      // in the one they are given.
      const transaction = () => library.getTransaction(fromAddress, toAddress, sent);
      const fee = await this.buildAndReadGasFee(transaction(), symbol);
      if (!fee.isFallback) return fee;
      const { balance } = await client.getBalance({ owner: fromAddress });
      // The money really is short, so the fallback stands. Past this line the balance suffices,
      // and the number of coins may be what made the selection fail.
      if (BigInt(balance.balance) < sent + BigInt(fee.gasBudget)) return fee;
      const funds = await this.#listFunds(fromAddress, balance);
      if (funds.length <= MAX_GAS_COINS) return fee;
      // The node may have chosen small ones.
      const largest = transaction();
      // The list is sorted by size after any disputed coins, so its first 256 hold the most that
      // one payment can use. With a payment set, #spendDisputedCoins leaves the transaction alone.
      largest.setGasPayment(funds.slice(0, MAX_GAS_COINS));
      const found = await this.buildAndReadGasFee(largest, symbol);
      if (found.isFallback) throw new MassTooLargeError(`${NAME}.estimateTxFee >>> ${funds.length} coins`);
      return found;
    };
    const fee = await estimate(sendAmount);
    // When "Max" is estimated again for signing, its amount is already above 0, so it ends here
    // like a usual payment.
    if (!isMax || units > 0n || fee.isFallback) return fee;
    // The whole balance may need more coins than a part of it.
    const { balance } = await client.getBalance({ owner: fromAddress });
    const funds = await this.#listFunds(fromAddress, balance);
    // Cuts the list in two: of 300 entries, 256 stay in funds and 44 move to left.
    const left = funds.splice(MAX_GAS_COINS);
    const held = left.length ? sumOf(funds) : BigInt(balance.balance);
    const rest = held - BigInt(fee.gasBudget);
    // Estimated a second time with nearly everything, as more coins can change the fee. If the
    // balance doesn't even cover the first budget, that first fee stays.
    const all = rest > 0n ? await estimate(rest) : fee;
    if (!left.length) return all;
    // Money is left over for another "Max" only if the remaining coins are worth more than a fee.
    // The amount in held tells estimateMaxAmount what this payment can reach.
    return {
      ...all,
      held: moveDecimal(String(held), -DECIMALS),
      isPart: sumOf(left) > BigInt(fee.gasBudget),
    };
  }

  override async estimateMaxAmount(rawData: SuiRawData, balance: { fromBalance: string }): Promise<string> {
    // Beyond 256 coins the balance is more than one payment can spend, so the part held by the
    // chosen ones replaces it.
    return super.estimateMaxAmount(rawData, { fromBalance: rawData.fee?.held ?? balance.fromBalance });
  }

  /** The node selects gas coins and estimates the fee. */
  async buildAndReadGasFee(transaction: Transaction, symbol: string): Promise<SuiFee> {
    const caller = `${NAME}.estimateTxFee >>>`;
    try {
      const { Transaction: SuiTransaction } = await import('./library');
      // Has to come before the build, which would otherwise let the node pick other coins.
      await this.#spendDisputedCoins(transaction);
      const bytes = await transaction.build({ client: await this.#getClient() });
      // Read back from the built bytes, which contain what the node has filled in: coins, price,
      // budget and expiration.
      const { gasData, expiration } = SuiTransaction.from(bytes).getData();
      const { payment, price, budget } = gasData;
      if (!payment || !price || !budget) throw new Error(`${caller} tx gasData not found`);
      // Without a coin object, no version gets used up that would stop the transaction from being
      // executed again. The validity window has to limit it instead.
      if (!payment.length && !SuiApiAdapter.hasValidityWindow(expiration))
        throw new SuiMissingValidDuringError(
          `${caller} gas paid from address balance without ValidDuring or Validity expiration`,
        );
      return {
        amount: moveDecimal(budget, -DECIMALS),
        symbol,
        payment: payment.map(toReference),
        gasPrice: String(price),
        gasBudget: String(budget),
        ...(expiration && expiration.$kind !== 'None' && { expiration }),
      };
    } catch (error) {
      // For SUI payments, the coins may cover the fee but not the amount.
      const isShort =
        SuiApiAdapter.isGasSelectionError(error) ||
        /insufficient ?(coin|gas) ?balance/i.test(messageOf(error));
      // A shortage of funds becomes a fee for display, which lets the form name the problem. Other
      // errors, such as a lost connection, are passed on.
      if (isShort) return this.buildFallbackGasFee(transaction, symbol);
      throw error;
    }
  }

  /**
   * If an earlier payment is unclear, the next one spends the same coin, so that only one of the two can be executed.
   */
  async #spendDisputedCoins(transaction: Transaction): Promise<void> {
    const { sender: fromAddress, gasData } = transaction.getData();
    // Coins that the caller has set, as for the largest 256, aren't replaced.
    if (!fromAddress || gasData.payment?.length) return;
    const places = this.#findUnclearPlaces(fromAddress);
    if (!places.size) return;
    const coins = await this.#listGasCoins(fromAddress);
    // Disputed coins are sorted to the front, so the first one tells whether any is left. If none
    // is, the choice remains with the node.
    if (!coins[0] || !places.has(placeOfCoin(coins[0]))) return;
    const reserved = await this.#findReserved(transaction);
    // Reservations go in front, as nodes place them. The limit counts them, too: with one
    // reservation and 256 coins, the last and smallest coin drops out.
    transaction.setGasPayment([...reserved, ...coins].slice(0, MAX_GAS_COINS));
  }

  /** What lies at the address itself may be needed, too, and only the node can name it. */
  async #findReserved(transaction: Transaction): Promise<ObjectReference[]> {
    const { Transaction: SuiTransaction } = await import('./library');
    // Works on a copy, because the build fills in gas coins and the caller's transaction must stay
    // open for its own choice.
    const chosen = SuiTransaction.from(transaction);
    await chosen.build({ client: await this.#getClient() });
    return chosen.getData().gasData.payment?.filter(isReservation).map(toReference) ?? [];
  }

  /** What can pay. What lies at the address itself takes the place of a coin. */
  async #listFunds(owner: string, { addressBalance }: { addressBalance: string }): Promise<GasCoin[]> {
    const coins = await this.#listGasCoins(owner);
    // Below 256 coins there is room for the reservation anyway, so the extra request to the node
    // is saved.
    if (coins.length < MAX_GAS_COINS || !Number(addressBalance)) return coins;
    const { getTransaction } = await import('./library');
    // A payment of one unit to the owner serves only to make the node name the reservation. It is
    // never signed.
    const reserved = await this.#findReserved(getTransaction(owner, owner, 1n));
    return [...reserved.map(coin => ({ ...coin, balance: BigInt(addressBalance) })), ...coins];
  }

  #findUnclearPlaces = (fromAddress: string): Set<unknown> => {
    const unclear = signedPayments.findUnclear({ mainCoinType: this.mainCoinType, fromAddress });
    // A payment without coin objects has an undefined sequence, which never equals the number that
    // placeOfCoin returns.
    return new Set(unclear.map(({ sequence }) => sequence));
  };

  /** Those that an unclear payment spends come first, then the largest. */
  async #listGasCoins(owner: string): Promise<GasCoin[]> {
    const client = await this.#getClient();
    const places = this.#findUnclearPlaces(owner);
    const coins: GasCoin[] = [];
    let cursor: string | null = null;
    do {
      const page: Awaited<ReturnType<typeof client.listCoins>> = await client.listCoins({
        owner,
        cursor,
        limit: PAGE_LENGTH,
      });
      for (const { objectId, version, digest, balance } of page.objects)
        coins.push({ objectId, version, digest, balance: BigInt(balance) });
      // A null cursor ends the loop. All pages are needed, since the largest coin or a disputed
      // one may be on the last.
      cursor = page.hasNextPage ? page.cursor : null;
    } while (cursor);
    const isDisputed = (coin: GasCoin) => Number(places.has(placeOfCoin(coin)));
    // A disputed coin of 1 with others of 5 and 9 gives 1, 9, 5. The difference is taken in bigint
    // and turned into a number only for its sign, so large balances are still ordered correctly.
    return coins.sort((a, b) => isDisputed(b) - isDisputed(a) || Number(b.balance - a.balance));
  }

  /** For display only, when the funds are insufficient. */
  async buildFallbackGasFee(transaction: Transaction, symbol: string): Promise<SuiFee> {
    const client = await this.#getClient();
    const { referenceGasPrice: gasPrice } = await client.getReferenceGasPrice();
    const gasBudget = await this.simulateGasBudgetWithoutChecks(transaction, gasPrice);
    const amount = moveDecimal(gasBudget, -DECIMALS);
    // The empty payment and isFallback go together: validation and signing refuse this fee,
    // whatever its amount.
    return { amount, symbol, payment: [], gasPrice, gasBudget, isFallback: true };
  }

  async simulateGasBudgetWithoutChecks(transaction: Transaction, gasPrice: string): Promise<string> {
    try {
      const { computeGasBudget } = await import('./library');
      // Price, budget and payment are all set by hand, so that nothing is left for a gas
      // selection, which has just failed. With the checks off, the simulation also runs for a
      // sender who can't pay.
      transaction.setGasPrice(gasPrice);
      transaction.setGasBudget(MAX_GAS_BUDGET);
      transaction.setGasPayment([]);
      const client = await this.#getClient();
      const result = await client.simulateTransaction({
        transaction,
        checksEnabled: false,
        doGasSelection: false,
        include: { effects: true },
      });
      if (result.$kind !== 'Transaction')
        throw new Error(`${NAME}.simulateGasBudgetWithoutChecks >>> simulation failed: ${result.$kind}`);
      return computeGasBudget(result.Transaction.effects.gasUsed, gasPrice);
    } catch (error) {
      // A failed simulation is reported but doesn't disturb the form, which then shows 3000000
      // units, or 0.003 SUI.
      reportErrorToSentry(error, SentryDomain.Transaction, NAME);
      return FALLBACK_GAS_BUDGET;
    }
  }

  override async validateBalanceEnoughForFee(
    args: Parameters<BaseApiAdapter['validateBalanceEnoughForFee']>[0],
  ): Promise<void> {
    // Comes before the general check, since the node has already found that these funds don't
    // suffice.
    if ((args.rawData as SuiRawData).fee?.isFallback)
      throw new FromCoinBalanceNotEnoughError(`${NAME}.validateBalanceEnoughForFee >>> gas selection failed`);
    return super.validateBalanceEnoughForFee(args);
  }

  /** Updates the coin objects, which may have been spent since the estimate. The fee stays the same. */
  override async enrichSignRequestBeforeSigning(request: SuiSignRequest): Promise<SuiSignRequest> {
    const { rawData } = request;
    const { amount, gasBudget, isFallback } = rawData.fee ?? {};
    // Without a usable fee there is nothing to update. The request goes on unchanged, and signing
    // refuses a fallback fee.
    if (!amount || !gasBudget || isFallback) return request;
    // Goes past estimateTxFee, which would only return the fee already stored. Too few tokens or
    // too many coins here mean that the funds have changed since the estimate; other errors are
    // passed on.
    const now = await this.#estimate(rawData).catch(error => {
      if (error instanceof FromTokenBalanceNotEnoughError || error instanceof MassTooLargeError)
        return undefined;
      throw error;
    });
    if (!now || now.isFallback)
      throw new UtxoPendingError('Another payment has spent these funds in the meantime');
    const isCovered = BigInt(now.gasBudget) <= BigInt(gasBudget);
    // With 3000000 shown, a new budget of 2900000 brings fresh coins and price but keeps the
    // 3000000. At 3100000 the confirmed fee stays whole, with its old coins, as the user hasn't
    // agreed to more.
    const fee = isCovered ? { ...now, amount, gasBudget } : rawData.fee;
    const sender = { mainCoinType: this.mainCoinType, fromAddress: rawData.fromAddress };
    const places: unknown[] = placesOf(fee?.payment);
    // The coins of the unclear payment are spent, but not known by what: this one wouldn't conflict with it.
    if (signedPayments.findBinding(sender).some(({ sequence }) => !places.includes(sequence)))
      throw new UtxoPendingError('Nobody knows yet whether an earlier payment went through');
    return { ...request, rawData: { ...rawData, fee } };
  }

  async sendTransaction(_rawData: SuiRawData, signedData: string): Promise<string> {
    const { transaction, signature } = readSigned(signedData);
    return this.executeTransaction(transaction, signature);
  }

  async executeTransaction(transaction: Uint8Array, signature: string): Promise<string> {
    const client = await this.#getClient();
    let result: Awaited<ReturnType<typeof client.executeTransaction>>;
    try {
      result = await client.executeTransaction({ transaction, signatures: [signature] });
    } catch (error) {
      return this.recoverFromExecuteFailure(transaction, error);
    }
    // The result holds one of the two, depending on whether the execution succeeded.
    const { digest, status } = result.Transaction ?? result.FailedTransaction;
    // A transaction that failed on the chain has still been recorded and has cost its fee, so its
    // digest is returned instead of an error. Later, findListed reports it as failed.
    if (!status.success)
      this.#warn('executed with failure', 'suiTxFailed', digest, JSON.stringify(status.error));
    return digest;
  }

  /** The network may have the transaction although the response got lost. */
  async recoverFromExecuteFailure(transaction: Uint8Array, failure: unknown): Promise<string> {
    // Worked out from the bytes alone, so it is known even if the node never answered.
    const digest = transactionIdOf(transaction);
    try {
      await (await this.#getClient()).getTransaction({ digest });
    } catch {
      // If the look-up fails for whatever reason, the caller gets the first failure, sorted by
      // REFUSALS, and not that of the look-up.
      throw toRefusal(failure, REFUSALS);
    }
    this.#warn(
      'landed despite execute failure',
      'suiTxRecoveredAfterExecuteFailure',
      digest,
      messageOf(failure),
    );
    return digest;
  }

  #warn(what: string, name: string, txId: string, error: string): void {
    SentryWrapper.reportMessage(`${NAME}.sendTransaction >>> ${what}`, {
      domain: SentryDomain.Transaction,
      caller: NAME,
      name,
      level: 'warning',
      tags: { tx_id: txId },
      extras: { error },
    });
  }

  async readBack(confirmed: SuiRawData, signedData: string): Promise<ReadBack> {
    const { readBack } = await import('./library');
    return readBack(confirmed, readSigned(signedData).transaction);
  }

  override async readSignedData(_rawData: SuiRawData, signedData: string): Promise<SignedFacts> {
    const { Transaction: SuiTransaction } = await import('./library');
    const { transaction } = readSigned(signedData);
    const coins = SuiTransaction.from(transaction).getData().gasData.payment ?? [];
    // The first coin object that isn't a reservation becomes the sequence. It is undefined if the
    // address balance alone has paid.
    const [sequence] = placesOf(coins.map(coin => ({ ...coin, version: String(coin.version) })));
    return { txId: transactionIdOf(transaction), sequence };
  }

  override async findListed({ txId }: SentPayment): Promise<Progress | undefined> {
    const client = await this.#getClient();
    const { TransactionError } = await import('./library');
    try {
      const { $kind } = await client.getTransaction({ digest: txId });
      return $kind === 'FailedTransaction' ? 'failed' : 'mined';
    } catch (error) {
      // Only this error counts as "not listed". A lost connection is passed on, so that it isn't
      // mistaken for a missing payment.
      if (!(error instanceof TransactionError)) throw error;
      return undefined;
    }
  }

  override async findPayment(payment: SignedPayment): Promise<Found> {
    const { fromAddress, sequence } = payment;
    const listed = await this.findListed(payment);
    if (listed) return listed;
    const age = ageOf(payment);
    // Without a coin object there is nothing whose version could settle the matter, so only time
    // can: after two epochs of a day and an hour to spare, the transaction is no longer valid.
    if (sequence === undefined) return age > LONGEST_LIFE_MS ? 'never' : 'open';
    const coins = await this.#listGasCoins(fromAddress);
    if (coins.some(coin => placeOfCoin(coin) === sequence)) return 'replaced';
    return age > NODES_AGREE_MS ? 'never' : 'open';
  }
}
