/**
 * Keeps each signed payment, with what was heard and read of it. When the response to a broadcast gets lost, the person may pay
 * again: this record is what keeps the money from being sent twice.
 *
 * `verdict.ts` tells what became of a payment, and `notices.table.ts` what the next confirmation says of it.
 */
import { UtxoPendingError } from '@/coins/transactionErrors';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { StoredList } from '@/platform/keyValueStore/storedList';
import { createListeners } from '@/utils/listeners';
import { isDeepEqual } from '@/utils/objects';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';
import { DAY, MINUTE } from '@/utils/time';
import { type Case, findNotice, type Notice } from './notices.table';
import {
  ageOf,
  CLEAR_MS,
  type Fate,
  isOf,
  isReplacedWith,
  isSameTxId,
  isYoung,
  type NewPayment,
  type Sender,
  type SignedPayment,
  toPlainId,
  type Word,
} from './paymentFacts';
import { storedPayment } from './storedPayment';
import { isInBlock, isRefused, isSent, judge, type Verdict } from './verdict';

/** What counts after each word. Anything else changes nothing, such as a late "no answer" of what a block has. */
export const COUNTS: Readonly<Record<Word | 'nothing', readonly Word[]>> = {
  nothing: ['noAnswer', 'placeTaken', 'lost', 'sent', 'mined', 'failed'],
  placeTaken: ['noAnswer', 'lost', 'sent', 'mined', 'failed'],
  noAnswer: ['lost', 'sent', 'mined', 'failed'],
  lost: ['over', 'sent', 'mined', 'failed'],
  over: ['sent', 'mined', 'failed'],
  sent: ['lost', 'dropped', 'mined', 'failed'],
  dropped: ['lost', 'sent', 'mined', 'failed'],
  mined: ['lost', 'failed'],
  failed: ['lost', 'mined'],
};

/** An earlier payment, as the person is told of it before the next one. */
export interface EarlierPayment extends SignedPayment {
  fate: Notice;
}

/**
 * A private relay (MEV protection) may keep a transaction to itself for a while: public nodes don't see it. After this
 * time it counts as dropped, and the next payment reuses its nonce.
 */
const HELD_BACK_MS = 30 * MINUTE;
/** Nodes keep no more pending transactions of one sender in their mempool. */
const MOST_WAITING = 64;
/** From signing to the end of the broadcast. */
const BROADCAST_MS = 5 * MINUTE;
/** How many are remembered of the lost ones, of those that the network has, and of those that are in a block. */
const KEPT = 100;

/** A page of this run of the app broadcasts them, and will tell what became of them. */
const inHand = new Set<string>();

/**
 * In the order in which they were signed, or found to be sent: a sent payment has taken the place of all those before it that
 * have the same nonce. Whoever signed later knew of it, to speed it up or because the network had dropped it.
 */
const payments = new StoredList<SignedPayment>('paymentsSigned', 'signedPayments', storedPayment);

const toIndex = (list: readonly SignedPayment[]) => ({
  list,
  byId: new Map(list.map(payment => [toPlainId(payment.txId), payment])),
  verdicts: judge(list),
  /** What they would be if the network had those that it has dropped, and no others. */
  undropped: lazy(() =>
    judge(
      list.flatMap(one => (one.heard === 'dropped' ? { ...one, heard: 'sent' } : isSent(one) ? [] : one)),
    ),
  ),
});

let known = toIndex([]);

function read(): typeof known {
  const list = payments.read();
  if (known.list !== list) known = toIndex(list);
  return known;
}

const find = (txId: string): SignedPayment | undefined => read().byId.get(toPlainId(txId));

const verdictOf = ({ txId }: SignedPayment): Verdict =>
  read().verdicts.get(find(txId)?.txId ?? '') ?? { is: 'unclear' };

const listeners = createListeners();

/**
 * What nobody knows yet always stays. Orders ask for lost payments, and some are only lost as long as the one that has their
 * place is known.
 */
function write(changed: readonly SignedPayment[]): void {
  const verdicts = judge(changed);
  const winnerOf = ({ txId }: SignedPayment) => verdicts.get(txId)?.by;
  const isLost = (payment: SignedPayment) =>
    isRefused(payment) || payment.heard === 'failed' || !!winnerOf(payment);
  const lost = changed.filter(isLost);
  const made = changed.filter(payment => isSent(payment) && !isLost(payment));
  const groups = [lost, made.filter(({ heard }) => heard === 'sent'), made.filter(isInBlock)];
  const full = new Set(groups.flatMap(group => group.slice(0, -KEPT)));
  const needed = new Set(lost.slice(-KEPT).map(winnerOf));
  payments.write(changed.filter(payment => !full.has(payment) || needed.has(payment)));
  listeners.tell();
}

/** With a new record in the place of the old one, or at the end of the list. */
function change(payment: SignedPayment, next: SignedPayment, isLast = false): void {
  const { list } = read();
  if (isLast) write([...list.filter(other => other !== payment), next]);
  else if (!isDeepEqual(payment, next)) write(list.map(other => (other === payment ? next : other)));
}

/** What is unclear is only left to its page until its broadcast must have ended. */
const isOnItsPage = (payment: SignedPayment): boolean =>
  inHand.has(payment.txId) && (isSent(payment) || isYoung(payment.signedAt, BROADCAST_MS));

/** Neither refused nor replaced. */
const isOpen = (payment: SignedPayment): boolean => !isRefused(payment) && !verdictOf(payment).by;

/** It holds its nonce: the network may count it already, or not. */
const isWaiting = (payment: SignedPayment): boolean =>
  isOpen(payment) &&
  ((isSent(payment) && isYoung(payment.heardAt, HELD_BACK_MS)) ||
    (inHand.has(payment.txId) && isYoung(payment.signedAt, BROADCAST_MS)));

const findAll = (sender: Sender): SignedPayment[] => read().list.filter(isOf(sender));

const placesOfWaiting = (sender: Sender, except?: string): ReadonlySet<number | undefined> =>
  new Set(
    findAll(sender)
      .filter(payment => payment.txId !== except && isWaiting(payment))
      .map(({ sequence }) => sequence),
  );

function skip(next: number, taken: ReadonlySet<number | undefined>): number {
  let free = next;
  while (taken.has(free)) free += 1;
  return free;
}

/** Whether another one took its place, and was dropped since. Whoever signed that one had read of this one. */
const wasReplaced = ({ txId, readAs }: SignedPayment): boolean => {
  if (readAs !== 'replaced') return false;
  const verdicts = read().undropped();
  const found = verdicts.get(txId);
  // What was sped up went with the faster one.
  const last = found?.is === 'spedUp' && found.by ? verdicts.get(found.by.txId) : found;
  return last?.is === 'replaced';
};

/** What an unclear payment means for the next one, on a chain that says `place`, or nothing. */
function findNext(payment: SignedPayment, place?: Fate): Fate {
  const isOld = ageOf(payment) > CLEAR_MS;
  const next = place ?? (payment.sequence === undefined || isOld ? 'open' : 'replaced');
  // After ten minutes, nobody waits any longer. And one that another one is about to replace has no place to take.
  const isBeside = next === 'open' ? isOld : placesOfWaiting(payment, payment.txId).has(payment.sequence);
  return isBeside ? 'beside' : next;
}

/**
 * A payment as the next one finds it.
 *
 * @param place what the chain says: what an unclear payment means for the next one
 * @param slower what the next one repeats with a higher fee
 */
function describe(payment: SignedPayment, place?: Fate, slower: readonly SignedPayment[] = []): Case {
  const { is } = verdictOf(payment);
  const isSpared = slower.some(one => one.spends && !isReplacedWith(payment, one));
  return {
    is,
    readAs: payment.readAs,
    isOnItsPage: isOnItsPage(payment),
    isLeftAlone: slower.some(({ txId }) => txId === payment.txId) || (is === 'unclear' && isSpared),
    paysNobody: !!payment.paysNobody,
    next: is === 'unclear' ? findNext(payment, place) : undefined,
    wasReplaced: wasReplaced(payment),
    isYesOld: !isYoung(payment.heardAt, HELD_BACK_MS),
    maySetFree: false,
  };
}

/** Whether there is nothing to tell of it that the person hasn't read. */
const isRead = (payment: SignedPayment): boolean => {
  const notice = findNotice({ ...describe(payment), isOnItsPage: false });
  return !notice || notice === payment.readAs;
};

const findUnclear = (sender: Sender): SignedPayment[] =>
  findAll(sender).filter(payment => verdictOf(payment).is === 'unclear' && !isOnItsPage(payment));

/** Those whose nonce the next payment has to reuse, or that it has to wait for. */
const findBinding = (sender: Sender): SignedPayment[] =>
  findUnclear(sender).filter(({ readAs }) => readAs !== 'beside');

export const signedPayments = {
  subscribe: listeners.subscribe,

  /** Call this before each broadcast, so that the record is there whatever happens to it. */
  add(payment: NewPayment): void {
    const { txId, isRelayed } = payment;
    const known = find(txId);
    // What a page has found is sent again only for its ID.
    if (!known || !isSent(known)) inHand.add(txId);
    if (!known) write([...read().list, { ...payment, signedAt: Date.now() }]);
    else if (!isSent(known)) {
      const { heard, readAs } = known;
      change(known, {
        ...known,
        // Whatever nodes were asked before: they may not have it, and a relay's “yes” promises nothing.
        ...(isRelayed && { isRelayed }),
        ...(!heard && { heard: 'noAnswer', heardAt: Date.now() }),
        ...(isRefused(known) && { heard: undefined, heardAt: undefined }),
        readAs: readAs === 'beside' ? readAs : undefined,
      });
    }
    // Its record may be the same as before.
    listeners.tell();
  },

  /**
   * For the bytes of a payment that are signed once more, after it was lost, or sent: then the network has dropped it, and may
   * still have it somewhere.
   */
  beginAnew(txId: string): void {
    const known = find(txId);
    if (!known) return;
    const { entry: _, ...payment } = known;
    const unclear = isSent(known) && ({ heard: 'noAnswer', heardAt: Date.now(), readAs: undefined } as const);
    change(known, { ...payment, ...unclear, signedAt: Date.now() }, true);
  },

  /** Whoever hears something of a payment says it here: its page, a node or the history. "listed": somebody has it. */
  note(txId: string, said: Exclude<Word, 'over'> | 'listed'): void {
    const payment = find(txId);
    if (!payment) return;
    const { heard, heardAt, readAs } = payment;
    const { by } = verdictOf(payment);
    // Some nodes still have it, and don't know yet what has just taken its place.
    if (said === 'listed' && heard === 'dropped' && isYoung(by?.heardAt, CLEAR_MS)) return;
    // The first answers may come from a node that doesn't know the latest block yet.
    const isOver = heard === 'lost' && !isYoung(heardAt, CLEAR_MS) && ageOf(payment) > CLEAR_MS;
    const lost = isOver ? 'over' : 'lost';
    const word: Word = said === 'listed' ? 'sent' : said === 'lost' ? lost : said;
    if (!COUNTS[heard ?? 'nothing'].includes(word)) return;
    // Also that it may still arrive: that was said of what the network had.
    const isOutdated = word === 'lost' || (word === 'dropped' && readAs === 'beside');
    // Nobody has to hear of one that has failed: its page and the history say it.
    const read = word === 'failed' ? 'sent' : readAs;
    const next = { ...payment, heard: word, readAs: isOutdated ? undefined : read };
    const isFound = isSent(next) && !isSent(payment);
    // The network has it since it first said so, and not since its block.
    if (isFound || !isSent(next)) next.heardAt = Date.now();
    // Once a block has one of them, no other can take its place, whatever somebody lists.
    const takesPlace = by ? !isInBlock(by) && (isFound || isInBlock(next)) : isFound;
    change(payment, next, takesPlace);
  },

  /** What the person reads of a payment, on its own page or before a later one. The next place follows from it. */
  noteRead(txId: string, readAs: Notice): void {
    if (readAs === 'sent') inHand.delete(txId);
    const payment = find(txId);
    // The page may be late.
    if (payment && (readAs !== 'sent' || isSent(payment))) change(payment, { ...payment, readAs });
  },

  /** No page will tell what became of it: the next confirmation does. */
  leaveToNext(txId: string): void {
    if (inHand.delete(txId)) listeners.tell();
  },

  find,
  findAll,
  findUnclear,
  findBinding,
  isRead,

  /** Undefined for a payment that was not signed here. */
  judge(txId: string): Verdict | undefined {
    const payment = find(txId);
    return payment && verdictOf(payment);
  },

  /** Each as often as it has paid. */
  findSenders: (): readonly Sender[] => read().list,

  /** Of all payments, refused ones included. */
  findRecipients: (): readonly Pick<SignedPayment, 'txId' | 'mainCoinType' | 'recipient'>[] => read().list,

  /** Whether any wallet's payment has, whatever became of it. One that spends nothing else may be the same payment. */
  hasPaid: (sum: string, places: readonly number[]): boolean =>
    read().list.some(
      ({ spends }) => spends?.paid === sum && spends.places.some(place => !places.includes(place)),
    ),

  /** Undefined also for one that was refused, replaced or sped up. */
  findOpen(txId: string): SignedPayment | undefined {
    const payment = find(txId);
    return payment && isOpen(payment) ? payment : undefined;
  },

  /** The network or a relay has it, and no block yet, as far as anybody has heard. */
  isPending: (txId: string): boolean => ['sent', 'relayed'].includes(signedPayments.judge(txId)?.is ?? ''),

  /** Whether it has moved nothing, and won't. One that was sped up has been made. */
  isLost: (txId: string): boolean =>
    ['failed', 'refused', 'replaced'].includes(signedPayments.judge(txId)?.is ?? ''),

  /** The payment, or the same one with a higher fee, if it has gone through. */
  findMade(txId: string): SignedPayment | undefined {
    const { is, by } = signedPayments.judge(txId) ?? {};
    const payment = is === 'spedUp' ? by : find(txId);
    return payment && isSent(payment) && !signedPayments.isLost(payment.txId) ? payment : undefined;
  },

  /** Those that the network has, and maybe no block yet. */
  findWaiting: (sender: Sender): SignedPayment[] => findAll(sender).filter(isWaiting),

  /** Those that were sent, with something to tell that nobody has read. */
  findUntold: (sender: Sender): SignedPayment[] =>
    findAll(sender).filter(payment => isSent(payment) && !isOnItsPage(payment) && !isRead(payment)),

  /**
   * What the next confirmation says of the sender's earlier payments. What an unclear one means for the next is noted at once,
   * whatever is said of it: the next place follows from that. What is said of one that the network or a relay has counts as read
   * only once it is on the screen: whoever has left by then is told the next time.
   *
   * @param places what the chain says: what each unclear payment means for the next one
   * @param slower what the next one repeats with a higher fee
   */
  tellNext(
    sender: Sender,
    places: ReadonlyMap<string, Fate | undefined>,
    slower: readonly SignedPayment[],
  ): EarlierPayment[] {
    const look = (payment: SignedPayment) => describe(payment, places.get(payment.txId), slower);
    const tell = (payment: SignedPayment, found: Case) => {
      const fate = findNotice(found);
      return fate ? { ...payment, fate } : [];
    };
    const unclear = findUnclear(sender).flatMap(payment => {
      const found = look(payment);
      if (found.next && !found.isLeftAlone) signedPayments.noteRead(payment.txId, found.next);
      return tell(payment, found);
    });
    // What these hold up at the relay is free once the next one takes their place.
    const first = Math.min(
      ...findBinding(sender).map(({ isRelayed, sequence = 0 }) => (isRelayed ? sequence : Infinity)),
    );
    const isTakenFor = ({ sequence, recipient }: SignedPayment) =>
      unclear.some(other => other.sequence === sequence && other.recipient === recipient);
    const others = findAll(sender)
      .filter(isSent)
      .flatMap(payment =>
        tell(payment, {
          ...look(payment),
          maySetFree: Number(payment.sequence) > first || isTakenFor(payment),
          // Nobody knew when this sheet was opened: since then, its page says so behind it.
          ...(places.has(payment.txId) && { readAs: undefined, isOnItsPage: false }),
        }),
      );
    const sent = others.filter(({ fate }) => fate === 'sent');
    const relayed = others.filter(({ fate }) => fate !== 'sent');
    return [...sent, ...unclear, ...relayed];
  },

  /**
   * What other addresses have paid to the same recipient within a day: the next payment may be the same bill. An unclear one counts
   * until something was sent there later.
   */
  findElsewhere(sender: Sender, recipient: string): SignedPayment[] {
    const { list } = read();
    // Stakes and some requests of sites name no recipient.
    const isSameBill = (payment: SignedPayment) =>
      !!recipient && payment.mainCoinType === sender.mainCoinType && isSameText(payment.recipient, recipient);
    const isMade = (payment: SignedPayment) => ['sent', 'mined'].includes(verdictOf(payment).is);
    const last = list.findLastIndex(payment => isSameBill(payment) && isMade(payment));
    return list.filter(
      (payment, at) =>
        isSameBill(payment) &&
        !isOf(sender)(payment) &&
        ageOf(payment) < DAY &&
        !payment.paysNobody &&
        (isSent(payment) || at > last),
    );
  },

  /** What the next confirmation says of one of those: it takes no place there, and waits for none. */
  tellElsewhere(payment: SignedPayment): EarlierPayment[] {
    const known = find(payment.txId);
    const fate = known && findNotice(describe(known, 'beside'));
    return fate ? [{ ...known, fate }] : [];
  },

  /** What the next confirmation says of an unclear payment. */
  noticeOf: (payment: SignedPayment, place?: Fate): Notice | undefined =>
    findNotice(describe(payment, place)),

  /** Takes its entry out of the history, or puts it back. */
  keepEntry(txId: string, entry: HistoryEntity | undefined): void {
    write(read().list.map(payment => (isSameTxId(payment.txId, txId) ? { ...payment, entry } : payment)));
  },

  /** Forgets all payments of these addresses. */
  forgetOf(addresses: readonly string[]): void {
    const senders = new Set(addresses.map(address => address.toLowerCase()));
    write(read().list.filter(({ fromAddress }) => !senders.has(fromAddress.toLowerCase())));
  },

  /** @param next the nonce that the network expects @param settled the first nonce that isn't in a block yet */
  findFate(payment: SignedPayment, next: number, settled = next): Fate {
    const { sequence = 0 } = payment;
    if (sequence < settled) return 'open';
    return sequence > skip(next, placesOfWaiting(payment, payment.txId)) ? 'beside' : 'replaced';
  },

  /**
   * The nonce for the sender's next payment. It skips the nonces of payments that are still pending, and those that are in
   * a block. A payment with an unknown outcome has its nonce reused, so that at most one of the two can be mined.
   */
  chooseSequence(sender: Sender, told: number, settled = told): number {
    // After a gap in the nonces, a transaction would stay pending for ever.
    if (told > settled + MOST_WAITING) throw new Error(`signedPayments >>> ${told} can't follow ${settled}`);
    const next = Math.max(told, settled);
    const waiting = placesOfWaiting(sender);
    const unclear = findBinding(sender).filter(
      ({ sequence }) => sequence !== undefined && !waiting.has(sequence),
    );
    if (unclear.some(payment => signedPayments.findFate(payment, next, settled) !== 'replaced'))
      throw new UtxoPendingError('Nobody knows yet whether an earlier payment went through');
    return Math.min(skip(next, waiting), ...unclear.map(({ sequence = next }) => sequence));
  },

  eraseAll(): void {
    inHand.clear();
    payments.erase();
  },
};
