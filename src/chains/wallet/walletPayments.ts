import { isToken } from '@/coins/coinType';
import { insertHistoryIfNeeded } from '@/services/history/insertHistory';
import type {
  NewPayment,
  Sender,
  SentPayment,
  SignedFacts,
  SignedPayment,
} from '@/services/payments/paymentFacts';
import { type EarlierPayment, signedPayments } from '@/services/payments/signedPayments';
import { isRefused, isSent } from '@/services/payments/verdict';
import { noteSent } from '@/services/staking/sentMoney';
import { delay } from '@/utils/delay';
import { messageOf } from '@/utils/texts';
import { SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { type BaseApiAdapter, type Found, LONGEST_FUNDS_MS } from './apiAdapter';
import { EarlierPayments } from './earlierPayments';
import { EarlierSentError, NetworkSilentError, TransactionRefusedError } from './errors';
import { judgeFailedBroadcast } from './failedBroadcast';
import { paysNobody } from './kinds';
import { readMovedMoney } from './movedMoney';
import { isFound, PaymentLookup } from './paymentLookup';
import { isOwnRequest, isPriceOver, type RawData } from './rawData';
import { FromTokenBalanceNotEnoughError } from './validation';
import type { Wallet } from './wallet';

/** Networks know a payment a moment after they have taken it. */
const UNTIL_LISTED_MS = 2 * SECOND;

/** Nonce and ID of everything signed since the app was started, by the signed data. */
const factsOfSigned = new Map<string, SignedFacts>();

/** What was broadcast since the app was started, by transaction ID, for a retry. */
const tried = new Map<string, [rawData: RawData, signedData: string]>();

/** A wallet's payments from their signature on: written down first, then broadcast, and looked for after a lost answer. */
export class WalletPayments {
  readonly #lookup: PaymentLookup;
  readonly #earlier: EarlierPayments;

  constructor(
    private readonly wallet: Wallet,
    private readonly api: BaseApiAdapter,
  ) {
    this.#lookup = new PaymentLookup(wallet, api);
    this.#earlier = new EarlierPayments(wallet, api, this.#lookup, txId => tried.get(txId)?.[0]);
  }

  findEarlier = (rawData: RawData): Promise<EarlierPayment[]> => this.#earlier.findNotices(rawData);

  requireAllTold = (rawData: RawData): Promise<void> => this.#earlier.requireAllTold(rawData);

  find = (payment: SignedPayment): Promise<Found | undefined> => this.#lookup.find(payment);

  hasFailed = (rawData: RawData, txId: string): Promise<boolean> =>
    this.#lookup.hasFailed({ txId, ...this.#senderOf(rawData) });

  async noteSigned(rawData: RawData, signedData: string): Promise<void> {
    const facts = await this.api.readSignedData(rawData, signedData);
    if (!facts) return;
    // While a card was asking, the page of an earlier payment may have found it.
    if (!rawData.isRehearsal) await this.requireAllTold(rawData);
    const { txId } = facts;
    const earlier = signedPayments.find(txId);
    // These are the same bytes. The network would report them as sent, but no money would move.
    const is = earlier && isSent(earlier) ? await this.find(earlier) : undefined;
    // A site's own block hash stays, so another signature would be the same, too.
    if (isFound(is) && is !== 'failed' && facts.builtOn && !isOwnRequest(rawData))
      throw new EarlierSentError('This transaction has already been processed');
    if (isFound(is)) throw new NetworkSilentError(`${txId} has been sent before: its place is taken`);
    if (earlier && (isSent(earlier) || earlier.heard === 'dropped' || signedPayments.isLost(txId)))
      signedPayments.beginAnew(txId);
    factsOfSigned.set(signedData, facts);
  }

  /** Undefined for messages, and if only the network knows the ID. */
  getTransactionId = async (rawData: RawData, signedData: string): Promise<string | undefined> =>
    (await this.#readFacts(rawData, signedData))?.txId;

  #readFacts = async (rawData: RawData, signedData: string): Promise<SignedFacts | undefined> =>
    factsOfSigned.get(signedData) ?? this.api.readSignedData(rawData, signedData);

  /**
   * Broadcasts, and resolves to the transaction ID once the network has it; also when the broadcast failed, but the network
   * turns out to have the transaction anyway.
   */
  async send(rawData: RawData, signedData: string, onTaken?: (txId: string) => void): Promise<string> {
    if (rawData.isRehearsal) throw new Error('Wallet.sendSignedTransaction >>> a rehearsal is never sent');
    const facts = await this.#readFacts(rawData, signedData);
    if (!facts) return this.api.sendTransaction(rawData, signedData);
    const { txId } = facts;
    const payment = this.#toPayment(rawData, facts);
    const known = signedPayments.find(txId);
    const earlier = known && isRefused(known) ? undefined : known;
    const overdue = isPriceOver(rawData) && new TransactionRefusedError('The price has expired', 'priceOver');
    if (overdue && !earlier) throw overdue;
    signedPayments.add(payment);
    if (!earlier) await this.#noteSending(rawData, payment);
    tried.set(txId, [rawData, signedData]);
    try {
      // An earlier try may still arrive, so that one is looked for.
      if (overdue) throw overdue;
      await this.#requireTokens(rawData);
      await this.api.sendTransaction(rawData, signedData, onTaken);
      this.#lookup.noteFound(txId, 'sent');
    } catch (error) {
      await this.#requireArrived(payment, error, !!earlier && earlier.heard !== 'placeTaken');
    }
    // From the signed bytes, not from the response of a node or the backend.
    return txId;
  }

  /**
   * After a failed broadcast: returns if the network has the payment all the same. Otherwise, it notes what is left of it, and
   * throws what the person is told.
   *
   * @param isRetry whether an earlier broadcast may have reached the network
   */
  async #requireArrived(payment: NewPayment, error: unknown, isRetry: boolean): Promise<void> {
    const { txId } = payment;
    const refusal = error instanceof TransactionRefusedError ? error.reason : undefined;
    if (refusal === 'placeTaken') signedPayments.note(txId, 'placeTaken');
    const is = await this.#lookFor(payment, !refusal);
    if (is === 'failed') throw new TransactionRefusedError(messageOf(error), 'failed');
    if (isFound(is)) return;
    signedPayments.leaveToNext(txId);
    const { record, told } = judgeFailedBroadcast({ refusal, is, isRetry });
    if (record === 'lost') this.#lookup.noteLost(txId);
    if (record === 'unclear') signedPayments.note(txId, 'noAnswer');
    const winner = await this.#findWinner(payment);
    const isOutdated = told === 'outdated' || !!signedPayments.judge(txId)?.by;
    const reason = winner ? 'earlierSent' : isOutdated ? 'outdated' : undefined;
    // Nothing has happened, and the person was told.
    if (!isRetry && (reason || record === 'lost')) this.#lookup.noteUnsent(txId);
    if (reason) throw new TransactionRefusedError(messageOf(error), reason, winner?.txId);
    throw told === 'unknown' ? new Error(messageOf(error)) : error;
  }

  /** Where a payment is whose broadcast has just failed. */
  async #lookFor(payment: NewPayment, mayBeLate: boolean): Promise<Found | undefined> {
    const findRecord = () => signedPayments.find(payment.txId);
    const ask = () => this.find(findRecord() ?? { ...payment, signedAt: Date.now() });
    let is = await ask();
    if (mayBeLate && is && !isFound(is) && is !== 'never') {
      await delay(UNTIL_LISTED_MS);
      is = (await ask()) ?? is;
    }
    const known = findRecord();
    // The next confirmation may have found it meanwhile, and have said so.
    return known && isSent(known) ? (known.heard === 'failed' ? 'failed' : 'sent') : is;
  }

  /** The earlier payment that was sent in place of this one. */
  async #findWinner(payment: NewPayment): Promise<SignedPayment | undefined> {
    const rivals = [...signedPayments.findUnclear(payment), ...signedPayments.findUntold(payment)].filter(
      ({ txId, sequence, paysNobody }) =>
        sequence !== undefined && sequence === payment.sequence && txId !== payment.txId && !paysNobody,
    );
    const found = await Promise.all(rivals.map(rival => this.find(rival)));
    return rivals[found.findIndex(is => isFound(is) && is !== 'failed')];
  }

  /** Most networks take a token payment that the balance no longer covers: it fails in a block, and costs its fee. */
  async #requireTokens(rawData: RawData): Promise<void> {
    const { coinType, fromAddress } = rawData;
    const isPayment = this.api.paysTokensLikeCoins || !!this.wallet.getTokenTransferToAddress(rawData);
    if (!isToken(coinType) || !isPayment) return;
    const balance = timeout(this.wallet.getBalance(coinType, fromAddress), LONGEST_FUNDS_MS);
    const check = balance.then(found => this.wallet.checkTokenBalance(rawData, found));
    await check.catch(error => {
      if (error instanceof FromTokenBalanceNotEnoughError)
        throw new TransactionRefusedError(error.message, 'funds');
    });
  }

  /**
   * Only before the first broadcast: the application may end before the answer, and by the next one, the payment may be listed
   * already.
   */
  async #noteSending(rawData: RawData, payment: NewPayment): Promise<void> {
    try {
      insertHistoryIfNeeded(rawData, payment.txId);
      const { coinType } = rawData;
      const replaces = this.#findReplaced(payment)?.txId;
      const changes = await this.wallet.genAssetChanges({ rawData, coinType });
      noteSent(this.wallet.cardId, { ...payment, replaces }, readMovedMoney(changes), rawData.position);
    } catch (error) {
      console.warn('WalletPayments.noteSending >>> not noted:', error);
    }
  }

  /** The one that this payment replaces with a higher fee. */
  #findReplaced = ({ txId, sequence, recipient, ...sender }: NewPayment): SignedPayment | undefined =>
    signedPayments
      .findAll(sender)
      .find(
        other =>
          other.txId !== txId &&
          sequence !== undefined &&
          other.sequence === sequence &&
          other.recipient === recipient &&
          !!signedPayments.findOpen(other.txId),
      );

  /**
   * Broadcasts the same bytes again, which can't pay twice. Undefined after a restart, once the price is over, and for what goes
   * to a relay: its “yes” doesn't mean that the payment went through.
   */
  findSendingAgain({ txId }: SentPayment): (() => Promise<string>) | undefined {
    const last = tried.get(txId);
    if (!last || isPriceOver(last[0]) || signedPayments.find(txId)?.isRelayed) return undefined;
    return () => this.send(...last);
  }

  #toPayment = (rawData: RawData & { txRpcUrl?: string }, facts: SignedFacts): NewPayment => ({
    ...facts,
    ...this.#senderOf(rawData),
    speedsUp: rawData.speedsUp,
    ...(rawData.txRpcUrl && { isRelayed: true }),
    recipient: this.wallet.getTokenTransferToAddress(rawData) || rawData.toAddress,
    // Money can go along with a site's call, whatever that is.
    paysNobody:
      (isOwnRequest(rawData) || !Number(rawData.amount)) &&
      paysNobody(this.wallet.getUiDisplayType(rawData), this.wallet.getCardDisplayType(rawData)),
  });

  #senderOf = ({ fromAddress }: RawData): Sender => ({
    mainCoinType: this.wallet.getMainCoinType(),
    fromAddress,
  });
}
