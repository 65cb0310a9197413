import { isToken } from '@/coins/coinType';
import { TransactionWouldFailError, UtxoPendingError } from '@/coins/transactionErrors';
import { insertHistoryIfNeeded } from '@/services/history/insertHistory';
import { listAgain, unlist } from '@/services/history/settlePending';
import { fetchVisibleTxs } from '@/services/history/visibleHistory';
import {
  type EarlierPayment,
  type Fate,
  isOnlyRelayed,
  isRefused,
  isReplacedWith,
  isSent,
  isYoung,
  mayBeForgotten,
  type NewPayment,
  type Sender,
  type SentPayment,
  type SignedFacts,
  type SignedPayment,
  signedPayments,
} from '@/services/payments/signedPayments';
import { forgetSent, noteSent } from '@/services/staking/sentMoney';
import { delay } from '@/utils/delay';
import { polling } from '@/utils/polling';
import { messageOf } from '@/utils/texts';
import { MINUTE, SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { type BaseApiAdapter, type Found, LONGEST_FUNDS_MS, type Progress } from './apiAdapter';
import { findInHistory, LOOK_UP_MS } from './broadcast';
import { EarlierSentError, NetworkSilentError, TransactionRefusedError } from './errors';
import { judgeFailedBroadcast } from './failedBroadcast';
import { paysNobody } from './kinds';
import { readMovedMoney } from './movedMoney';
import { isOwnRequest, isPriceOver, type RawData } from './rawData';
import { FromTokenBalanceNotEnoughError } from './validation';
import type { Wallet } from './wallet';

/** Networks know a payment a moment after they have taken it. */
const UNTIL_LISTED_MS = 2 * SECOND;
/** Relays drop what 25 blocks haven't taken. */
const RELAYED_MS = 6 * MINUTE;

const isInBlock = (is?: Found): is is 'mined' | 'failed' => is === 'mined' || is === 'failed';

/** The network has it: it has used its nonce, or will. */
const isFound = (is?: Found): is is Progress => is === 'sent' || isInBlock(is);

/** Undefined when the network doesn't respond in time. */
const inTime = async <T>(answer: Promise<T>): Promise<T | undefined> =>
  timeout(answer, LOOK_UP_MS).catch(() => undefined);

/** Nonce and ID of everything signed since the app was started, by the signed data. */
const factsOfSigned = new Map<string, SignedFacts>();

/** The questions for lost payments that the network hasn't answered yet. */
const asked = new Map<string, Promise<void>>();

/** Lost payments that the network hasn't answered for in time when it was last asked. */
const silent = new Set<string>();

/** What was broadcast since the app was started, by transaction ID, for a retry. */
const tried = new Map<string, [rawData: RawData, signedData: string]>();

/** What a "Speed up" repeats: nobody has to hear of that. */
function findSlower({ speedsUp = '' }: Pick<RawData, 'speedsUp'>): SignedPayment[] {
  const slower = signedPayments.find(speedsUp);
  return slower ? [slower, ...findSlower(slower)] : [];
}

/** A wallet's payments from their signature on: broadcast, looked for after a lost answer, and told before the next. */
export class WalletPayments {
  constructor(
    private readonly wallet: Wallet,
    private readonly api: BaseApiAdapter,
  ) {}

  async noteSigned(rawData: RawData, signedData: string): Promise<void> {
    const facts = await this.api.readSignedData(rawData, signedData);
    if (!facts) return;
    // While a card was asking, the page of an earlier payment may have found it.
    if (!rawData.isRehearsal) await this.requireAllTold(rawData);
    const earlier = signedPayments.find(facts.txId);
    // These are the same bytes. The network would report them as sent, but no money would move.
    if (earlier && isSent(earlier) && isFound(await this.find(earlier)))
      throw new NetworkSilentError(`${facts.txId} has been sent before: its place is taken`);
    if (earlier && (isSent(earlier) || earlier.wasDropped || signedPayments.isLost(facts.txId)))
      signedPayments.beginAnew(facts.txId);
    factsOfSigned.set(signedData, facts);
  }

  /**
   * `findEarlier` tells of those that were sent before. One that this payment was to replace may have gone through since, or be
   * broadcast again by its own page: then both would be paid.
   */
  async requireAllTold(rawData: RawData): Promise<void> {
    await this.#askForLost(rawData);
    const sender = this.#senderOf(rawData);
    const slower = findSlower(rawData);
    const rivals = (rawData.takesPlaceOf ?? [])
      .flatMap(txId => signedPayments.find(txId) ?? [])
      // Such as an allowance: once a block has it, the next place is free.
      .filter(({ paysNobody, hasFailed }) => !paysNobody || hasFailed !== false);
    const made = rivals.flatMap(({ txId }) => signedPayments.findMade(txId) ?? []);
    const untold = signedPayments.findUntold(sender).filter(payment => !slower.includes(payment));
    const [sent] = [...untold, ...made];
    if (sent) throw new EarlierSentError(`${sent.txId} went through meanwhile`);
    const replaceable = signedPayments.findBinding(sender);
    const dropped = replaceable.find(({ state }) => state === 'dropped' && !slower.length);
    if (dropped) throw new UtxoPendingError(`${dropped.txId} was dropped meanwhile`);
    const busy = rivals.find(rival => !replaceable.includes(rival) && !signedPayments.isLost(rival.txId));
    if (busy) throw new UtxoPendingError(`${busy.txId} is being broadcast again`);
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
      this.#noteFound(txId, 'sent');
    } catch (error) {
      await this.#requireArrived(payment, error, !!earlier && earlier.state !== 'late');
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
    if (record === 'lost') this.#noteLost(txId);
    if (record === 'unclear') signedPayments.note(txId, 'noAnswer');
    const winner = await this.#findWinner(payment);
    const isOutdated = told === 'outdated' || !!signedPayments.findWinner(txId);
    const reason = winner ? 'earlierSent' : isOutdated ? 'outdated' : undefined;
    // Nothing has happened, and the person was told.
    if (!isRetry && (reason || record === 'lost')) unlist(txId);
    if (reason) throw new TransactionRefusedError(messageOf(error), reason, winner?.txId);
    throw told === 'unknown' ? new Error(messageOf(error)) : error;
  }

  /** Where a payment is whose broadcast has just failed. */
  async #lookFor(payment: NewPayment, mayBeLate: boolean): Promise<Found | undefined> {
    const findRecord = () => signedPayments.find(payment.txId);
    const ask = () => this.find(findRecord() ?? { ...payment, signedAt: Date.now(), state: 'signed' });
    let is = await ask();
    if (mayBeLate && is && !isFound(is) && is !== 'never') {
      await delay(UNTIL_LISTED_MS);
      is = (await ask()) ?? is;
    }
    const known = findRecord();
    // The next confirmation may have found it meanwhile, and have said so.
    return known && isSent(known) ? (known.hasFailed ? 'failed' : 'sent') : is;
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
      const replaces = signedPayments.findReplaced(payment)?.txId;
      const changes = await this.wallet.genAssetChanges({ rawData, coinType });
      noteSent(this.wallet.cardId, { ...payment, replaces }, readMovedMoney(changes), rawData.position);
    } catch (error) {
      console.warn('WalletPayments.noteSending >>> not noted:', error);
    }
  }

  #noteFound(txId: string, news: 'sent' | 'listed' | 'mined' | 'failed'): void {
    try {
      const known = signedPayments.find(txId);
      signedPayments.note(txId, news);
      if (known && !isSent(known)) listAgain(txId);
    } catch (error) {
      // A full disk doesn't make it unsent.
      console.warn('WalletPayments.noteFound >>> not noted:', error);
    }
  }

  #noteLost(txId: string): void {
    signedPayments.note(txId, 'lost');
    forgetSent(txId, this.wallet.cardId);
  }

  /**
   * Broadcasts the same bytes again, which can't pay twice. Undefined after a restart, once the price is over, and for what goes
   * to a relay: its “yes” doesn't mean that the payment went through.
   */
  findSendingAgain({ txId }: SentPayment): (() => Promise<string>) | undefined {
    const last = tried.get(txId);
    if (!last || isPriceOver(last[0]) || signedPayments.find(txId)?.isRelayed) return undefined;
    return () => this.send(...last);
  }

  /**
   * The sender's payments with an unknown outcome, each with what it means for the next one. Check them before the next
   * payment. Those that were mined in the meantime come as sent until the person was told, and so do those that were sent
   * just before the app ended.
   */
  async findEarlier(rawData: RawData): Promise<EarlierPayment[]> {
    const sender = this.#senderOf(rawData);
    const listed = { cardId: this.wallet.cardId, coinTypes: [sender.mainCoinType] };
    const answered = Promise.all([
      this.#askForLost(rawData),
      this.#askForRelayed(sender),
      this.#askForReplaced(sender),
    ]);
    // Noted here alone: whoever replaces a payment has to read so before.
    const dropped = await timeout(this.#findDropped(sender), LONGEST_FUNDS_MS).catch(() => []);
    for (const txId of dropped) signedPayments.note(txId, 'dropped');
    // Where the next payment's estimate depends on it, that has noted it already.
    await timeout(Promise.resolve(this.api.noteDropped?.(rawData)), LONGEST_FUNDS_MS).catch(() => {});
    const found = await Promise.all(
      signedPayments.findUnclear(sender).map(async payment => {
        const [is] = await Promise.all([
          this.find(payment),
          // A block may have the one that it was to speed up. Only the history tells that.
          payment.speedsUp && inTime(fetchVisibleTxs(listed)),
        ]);
        // Whoever asked may have left by now.
        if (isFound(is)) signedPayments.leaveToNext(payment.txId);
        return { payment, is };
      }),
    );
    await answered;
    const slower = findSlower(rawData);
    const isOther = (payment: SignedPayment) => !slower.includes(payment);
    const sent = signedPayments.findUntold(sender).filter(isOther);
    // Once a payment is mined, others with its nonce are settled too. A "Speed up" replaces no other payment.
    const isConcerned = (payment: SignedPayment) =>
      isOther(payment) && slower.every(one => !one.spends || isReplacedWith(payment, one));
    const left = new Set(
      signedPayments
        .findUnclear(sender)
        .filter(isConcerned)
        .map(({ txId }) => txId),
    );
    const unclear = found.flatMap(({ payment, is }) =>
      left.has(payment.txId) ? signedPayments.tell(payment, is as Fate | undefined) : [],
    );
    const isNews = ({ fate, isSettled }: EarlierPayment) => fate !== 'replaced' || !isSettled;
    const open = unclear.filter(isNews);
    const doubted = [...sent.filter(isOnlyRelayed), ...this.#findHeldUp(sender, open)];
    for (const { txId } of doubted) signedPayments.note(txId, 'doubted');
    const told = sent.filter(payment => !isOnlyRelayed(payment));
    return [
      ...told.map(payment => ({ ...payment, fate: 'sent' }) as const),
      ...open,
      ...doubted.map(payment => ({ ...payment, fate: 'beside' }) as const),
    ];
  }

  /** Other nodes may keep what a payment was to replace: whoever pays that again has to hear that a block has it. */
  async #askForReplaced(sender: Sender): Promise<void> {
    const isContested = ({ txId, spends }: SignedPayment) => {
      const winner = spends && signedPayments.findWinner(txId);
      return !!winner && winner.hasFailed === undefined;
    };
    const ask = async (payment: SignedPayment) => {
      const answer = timeout(findInHistory(payment), LONGEST_FUNDS_MS);
      if ((await answer.catch(() => undefined)) === 'mined') this.#noteFound(payment.txId, 'mined');
    };
    await Promise.all(signedPayments.findAll(sender).filter(isContested).map(ask));
  }

  /** Whether they are in a block by now. */
  async #askForRelayed(sender: Sender): Promise<void> {
    const asked = signedPayments
      .findAll(sender)
      .filter(payment => isOnlyRelayed(payment) && !mayBeForgotten(payment));
    await Promise.all(asked.map(payment => timeout(this.find(payment), LONGEST_FUNDS_MS).catch(() => {})));
  }

  /**
   * What relays have behind a dropped payment: the one that takes its place sets them free. And what is to replace one to the same
   * recipient: whoever reads that the other one may still go through takes it for this one.
   */
  #findHeldUp(sender: Sender, open: readonly EarlierPayment[]): SignedPayment[] {
    const dropped = signedPayments.findBinding(sender).filter(({ isRelayed }) => isRelayed);
    const first = Math.min(...dropped.map(({ sequence = 0 }) => sequence));
    const isTakenFor = ({ sequence, recipient }: SignedPayment) =>
      open.some(other => other.sequence === sequence && other.recipient === recipient);
    return signedPayments
      .findWaiting(sender)
      .filter(payment => isOnlyRelayed(payment) && payment.state === 'told')
      .filter(one => one.isDoubted || Number(one.sequence) > first || isTakenFor(one));
  }

  /**
   * Relays say yes to everything, and then drop what would fail, or what no block has taken for long. What nodes were given isn't
   * in doubt: some list nothing that waits.
   */
  async #findDropped(sender: Sender): Promise<string[]> {
    const waiting = signedPayments
      .findAll(sender)
      .filter(payment => isSent(payment) && payment.hasFailed === undefined && !mayBeForgotten(payment))
      .filter(({ txId }) => !signedPayments.findWinner(txId));
    // What waits behind another payment may only succeed after it.
    const first = Math.min(...waiting.map(({ sequence = 0 }) => sequence));
    const answers = waiting.map(async payment => {
      const { txId, sequence, sentAt, isRelayed } = payment;
      const isOld = !isYoung(sentAt, RELAYED_MS);
      if (!isRelayed || !(isOld || (sequence === first && !isYoung(sentAt, MINUTE)))) return [];
      const isMissing = async () => ['replaced', 'beside'].includes((await this.#locate(payment)) ?? '');
      if (!(await isMissing())) return [];
      // It may have been mined meanwhile, and fail for that reason.
      return isOld || ((await this.#wouldFail(txId)) && (await isMissing())) ? txId : [];
    });
    return (await Promise.all(answers)).flat();
  }

  /** Whether the same request would fail by now. */
  async #wouldFail(txId: string): Promise<boolean> {
    const [request] = tried.get(txId) ?? [];
    if (!request) return false;
    const answer = await this.api.estimateTxFee({ ...request, fee: undefined }).catch(error => error);
    return answer instanceof TransactionWouldFailError;
  }

  /**
   * One node has refused them, and another one may have taken them. What is found later stops the next signature. This is asked
   * before the sheet, before the signature and after it: nobody waits as long again for a node that was silent.
   */
  async #askForLost(rawData: RawData): Promise<void> {
    const ask = async (payment: SignedPayment) => {
      const { txId } = payment;
      const is = await this.find(payment).finally(() => asked.delete(txId));
      if (is) silent.delete(txId);
      if (is && !isFound(is)) signedPayments.note(txId, 'lost');
    };
    const answers = signedPayments.findLost(this.#senderOf(rawData)).map(payment => {
      const { txId } = payment;
      const answer = asked.get(txId) ?? ask(payment);
      asked.set(txId, answer);
      return timeout(answer, silent.has(txId) ? SECOND : LONGEST_FUNDS_MS).catch(() => silent.add(txId));
    });
    await Promise.all(answers);
  }

  /** Where a payment is, also one that was sent long ago. Undefined when the network doesn't respond in time. */
  async find(payment: SignedPayment): Promise<Found | undefined> {
    const is = await this.#locate(payment);
    if (isInBlock(is)) return is;
    if (is === 'sent') this.#noteFound(payment.txId, 'listed');
    const known = signedPayments.find(payment.txId);
    // The history has found it meanwhile: that answer is the newer one.
    const isNews = known && isSent(known) && !isSent(payment) && !signedPayments.findWinner(known.txId);
    if (isNews && is && !isFound(is)) return known.hasFailed ? 'failed' : 'sent';
    if (is === 'never' && !mayBeForgotten(payment)) this.#noteLost(payment.txId);
    return is;
  }

  async #locate(payment: SignedPayment): Promise<Found | undefined> {
    const told = await inTime(this.#noteBlock(payment, this.api.findPayment(payment)));
    return told === 'open' && payment.state === 'late' ? 'never' : told;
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

  /** What a block has is noted, also if somebody no longer waits for the answer: it stays true. */
  async #noteBlock<Told extends Found | undefined>(
    { txId }: SentPayment,
    answer: Promise<Told>,
  ): Promise<Told> {
    const is = await answer;
    if (isInBlock(is)) this.#noteFound(txId, is);
    return is;
  }

  /** Polls for up to two minutes; a transaction that isn't in a block by then counts as successful. */
  async hasFailed(rawData: RawData, txId: string): Promise<boolean> {
    const payment = { txId, ...this.#senderOf(rawData) };
    const find = this.api.findListed?.bind(this.api);
    if (!find) return false;
    const ask = () => this.#noteBlock(payment, find(payment)).catch(() => undefined);
    const answer = polling(ask, isInBlock, { interval: 5 * SECOND, timeout: 2 * MINUTE });
    return (await answer.catch(() => undefined)) === 'failed';
  }
}
