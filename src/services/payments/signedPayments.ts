/**
 * Keeps each signed payment, and is the one place that tells what became of it. When the response to a broadcast gets lost, the
 * person may pay again: this record is what keeps the money from being sent twice.
 */
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { removeHex0x } from '@/coins/units';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { StoredList } from '@/platform/keyValueStore/storedList';
import { createListeners } from '@/utils/listeners';
import { isDeepEqual } from '@/utils/objects';
import { maybe } from '@/utils/schema';
import { DAY, MINUTE } from '@/utils/time';

/** Facts that can be read from the signed bytes, without the network. */
export interface SignedFacts {
  txId: string;
  /**
   * The nonce (on some chains: sequence, counter). The network accepts one transaction for each. Chains without nonces
   * leave it out: there, the next payment waits until the earlier one has been mined or has expired.
   */
  sequence?: number;
  /**
   * The places of all inputs (see `placeOf`). For nodes that list outputs by blocks alone, also the last block that can take
   * the transaction. For Dogecoin, also what all outputs add up to.
   */
  spends?: { places: number[]; until?: number; paid?: string };
  /** When the transaction expires, in milliseconds, by the network's clock. */
  expiresAt?: number;
  /** The block that the transaction refers to, if it's only valid for some time after that block. */
  builtOn?: { hash: string; height?: number };
}

/**
 * UTXO chains have no nonces, but two payments that spend the same output can't both be mined. So the first input, as a
 * number, serves as the nonce.
 */
export const placeOf = (txId: string, index: number): number =>
  Number.parseInt(txId.slice(0, 12), 16) + index;

/** Of the first outputs: for the recipient, the change, and what says how many tokens are sent. */
const placesFrom = (txId: string): number[] => [0, 1, 2].map(index => placeOf(txId, index));

/** Whether a payment spends an output of another one, such as its change. */
export const isSpendingFrom = ({ spends }: SignedFacts, { txId }: { txId: string }): boolean => {
  const made = spends && placesFrom(txId);
  return !!made && spends.places.some(place => made.includes(place));
};

/** Whether whatever spends the same as one payment replaces the other one, too. */
export const isReplacedWith = (payment: SignedFacts, one: SignedFacts): boolean =>
  isSpendingFrom(payment, one) || !!payment.spends?.places.some(place => one.spends?.places.includes(place));

/** Reads a nonce from a response. Throws for anything else: it must not pass for nonce 0. */
export function readSequence(told: string | number | null | undefined): number {
  const sequence = /^\d+$/.test(String(told)) ? Number(told) : Number.NaN;
  if (!Number.isSafeInteger(sequence)) throw new Error(`readSequence >>> ${told} is no number`);
  return sequence;
}

/** Backends differ in upper case and "0x". */
const toPlainId = (txId: string): string => removeHex0x(txId.toLowerCase());

export const isSameTxId = (a: string, b: string): boolean => toPlainId(a) === toPlainId(b);

export interface Sender {
  mainCoinType: CoinType;
  fromAddress: string;
}

/** A payment that the network has. */
export interface SentPayment extends Sender {
  txId: string;
}

/** What is known of a signed payment. */
export type PaymentState =
  /** It is being broadcast, or the app has ended meanwhile. */
  | 'signed'
  /** The first broadcast was rejected with "nonce too low": another transaction has used the nonce. */
  | 'late'
  /** A broadcast got no response: the network may have it, even if it rejects later tries. */
  | 'unclear'
  /** The network had it, and doesn't know it any more. Nobody was told yet. */
  | 'dropped'
  /** Unclear, and the person was told that the next payment may be mined beside it. */
  | 'beside'
  /** Refused, or no longer valid. Of several nodes, one may have taken it: it is asked for before the next payments. */
  | 'lost'
  /** Lost, and after ten minutes no node had it. */
  | 'over'
  /** The network has it, and no page has said so yet. */
  | 'untold'
  /** The network has it, and the person knows. */
  | 'told';

export type PaymentNews =
  /** The same bytes are broadcast once more. */
  | 'signedAgain'
  | 'placeTaken'
  | 'noAnswer'
  | 'lost'
  /** The network has taken it. */
  | 'sent'
  /** Somebody lists it. */
  | 'listed'
  /** It is in a block. */
  | 'mined'
  /** It is in a block, but has failed there. */
  | 'failed'
  /** The network said that it has it, and has dropped it since. */
  | 'dropped'
  /** A relay has it, and the next confirmation says that it may still go through. */
  | 'doubted'
  | 'told'
  | 'toldBeside'
  /** The person was told that the next payment has to wait for this one, or replaces it. */
  | 'toldBinding';

/** Nobody has to hear of one that has failed: its page and the history say it. */
const FOUND = { sent: 'untold', listed: 'untold', mined: 'untold', failed: 'told' } as const;

/** News that a state doesn't list leave it as it is. */
export const CHANGES: Readonly<Record<PaymentState, Partial<Record<PaymentNews, PaymentState>>>> = {
  signed: {
    ...FOUND,
    signedAgain: 'unclear',
    placeTaken: 'late',
    noAnswer: 'unclear',
    lost: 'lost',
    toldBeside: 'beside',
  },
  late: { ...FOUND, noAnswer: 'unclear', lost: 'lost', toldBeside: 'beside' },
  unclear: { ...FOUND, lost: 'lost', toldBeside: 'beside' },
  // If it is back before somebody was told, there is nothing to tell.
  dropped: {
    ...{ sent: 'untold', listed: 'told', mined: 'told', failed: 'told' },
    ...{ lost: 'lost', toldBeside: 'beside', toldBinding: 'unclear' },
  },
  beside: { ...FOUND, lost: 'lost', toldBinding: 'unclear' },
  lost: { ...FOUND, signedAgain: 'signed' },
  over: { ...FOUND, signedAgain: 'signed' },
  // Somebody may have read that nobody knows: once it is back, that has to be told.
  untold: { told: 'told', failed: 'told', lost: 'lost', dropped: 'unclear' },
  // The answer to its broadcast may come later.
  told: { lost: 'lost', dropped: 'dropped' },
};

export interface SignedPayment extends SignedFacts, Sender {
  recipient: string;
  /** Once the network has it, there is nothing to tell. */
  paysNobody?: boolean;
  /** The ID of the payment that this one repeats with a higher fee. */
  speedsUp?: string;
  /** It was given to a private relay (MEV protection), whose “yes” promises nothing. */
  isRelayed?: boolean;
  /** The person was told that it may still go through, and has to hear once it has. */
  isDoubted?: boolean;
  /** In milliseconds since 1970, like all times here. */
  signedAt: number;
  state: PaymentState;
  /** When the network last said that it has it. */
  sentAt?: number;
  /** Since when it counts as lost. */
  lostAt?: number;
  /** Whether it has failed in its block. Undefined as long as it is in none. */
  hasFailed?: boolean;
  /** One node has dropped it. Others may still have it. */
  wasDropped?: boolean;
  /** The person knows that another one has taken its place, and may have paid again since. Now that one was dropped. */
  isSettled?: boolean;
  /** Its entry in the history, while that doesn't show it. */
  entry?: HistoryEntity;
}

export type NewPayment = Omit<SignedPayment, 'signedAt' | 'state' | 'sentAt' | 'hasFailed' | 'entry'>;

export const isSent = ({ state }: SignedPayment): boolean => ['untold', 'told'].includes(state);

/** A relay has said yes, which doesn't mean that it goes through. */
export const isOnlyRelayed = (payment: SignedPayment): boolean =>
  isSent(payment) && !!payment.isRelayed && payment.hasFailed === undefined;

/** What a payment with an unknown outcome means for the sender's next one. */
export type Fate =
  /** The next one has to wait until the outcome is known. */
  | 'open'
  /** The next one uses the same nonce: only one of the two can be mined. */
  | 'replaced'
  /** Both can be mined. */
  | 'beside';

/** An earlier payment, as the person is told of it before the next one. */
export interface EarlierPayment extends Omit<SignedPayment, 'state'> {
  fate: Fate | 'sent';
}

/**
 * Where a payment is: the network has it (sent), it can't be mined any more (never), or its outcome is still
 * unknown.
 */
export type Whereabouts = 'sent' | 'never' | Fate;

/** For how long an unclear payment blocks the next one. After that, the person is told that both may be mined. */
export const CLEAR_MS = 10 * MINUTE;

/** The phone's clock may have been set back since, hence the absolute value. */
export const ageOf = ({ signedAt }: SignedPayment): number => Math.abs(Date.now() - signedAt);

/** The network had it, and nodes don't keep old blocks: that they don't know it any more proves nothing. */
export const mayBeForgotten = (payment: SignedPayment): boolean => isSent(payment) && ageOf(payment) > DAY;

/**
 * A private relay (MEV protection) may keep a transaction to itself for a while: public nodes don't see it. After this
 * time it counts as dropped, and the next payment reuses its nonce.
 */
const HELD_BACK_MS = 30 * MINUTE;
/** Nodes keep no more pending transactions of one sender in their mempool. */
const MOST_WAITING = 64;
/** From signing to the end of the broadcast. */
const BROADCAST_MS = 5 * MINUTE;

/** A page of this run of the app broadcasts them, and will tell what became of them. */
const inHand = new Set<string>();

export const isYoung = (since: number | undefined, ms: number): boolean =>
  since !== undefined && Math.abs(Date.now() - since) < ms;

/** Where nobody can read what became of a payment, it is unclear. */
const signedPayment = v.looseObject({
  txId: v.string(),
  mainCoinType: v.string(),
  fromAddress: v.string(),
  recipient: v.fallback(v.string(), ''),
  sequence: maybe(v.number()),
  signedAt: v.fallback(v.number(), 0),
  state: v.fallback(
    v.union([
      v.picklist(Object.keys(CHANGES)),
      // Earlier builds kept it for what their pages had told.
      v.pipe(
        v.literal('sent'),
        v.transform(() => 'told'),
      ),
    ]),
    'unclear',
  ),
});

/**
 * In the order in which they were signed, or found to be sent: a sent payment has taken the place of all those before it that
 * have the same nonce. Whoever signed later knew of it, to speed it up or because the network had dropped it.
 */
const payments = new StoredList<SignedPayment>('paymentsSigned', 'signedPayments', signedPayment);

const isInBlock = (payment: SignedPayment): boolean => isSent(payment) && payment.hasFailed !== undefined;

/** Their accounts count from 0 again once they were emptied. */
const COUNTED_ANEW: readonly CoinType[] = [CoinType.DOT, CoinType.KSM];

/** Whether the same nonce may have come again since. */
const isOfEarlierCount = (payment: SignedPayment, later: SignedPayment): boolean =>
  COUNTED_ANEW.includes(payment.mainCoinType) &&
  isInBlock(payment) &&
  later.signedAt > payment.signedAt + DAY;

/**
 * What a block has holds its nonce against all others, whenever they were signed or heard of: it comes last. But if the network
 * has given the nonce away again, that block may have vanished: such a payment is unclear until somebody has heard of it.
 *
 * On UTXO chains, whoever spends any of the same outputs takes the place of all that do, and of those that spend their change.
 */
function findWinners(list: readonly SignedPayment[]): ReadonlyMap<SignedPayment, SignedPayment> {
  const holders = new Map<string, SignedPayment>();
  const winners = new Map<SignedPayment, SignedPayment>();
  const isGivenAgain = (payment: SignedPayment, holder: SignedPayment) =>
    !isSent(payment) && !payment.speedsUp && list.indexOf(payment) > list.indexOf(holder);
  /** Nodes that have the slow one may not have heard of its replacement yet. */
  const isFaster = ({ speedsUp = '' }: SignedPayment, holder: SignedPayment) =>
    !isInBlock(holder) && isSameTxId(holder.txId, speedsUp);
  const waiting = list.filter(payment => !isInBlock(payment));
  for (const payment of [...waiting, ...list.filter(isInBlock)].reverse()) {
    const { mainCoinType, fromAddress, sequence, spends } = payment;
    if (sequence === undefined) continue;
    const places = (spends?.places ?? [sequence]).map(
      place => `${mainCoinType} ${fromAddress.toLowerCase()} ${place}`,
    );
    const holder = holders.get(places.find(place => holders.has(place)) ?? '');
    const isLeftOpen = [isOfEarlierCount, isGivenAgain, isFaster];
    if (holder && (isOnlyRelayed(holder) || isLeftOpen.some(is => is(payment, holder)))) continue;
    if (holder && !isOfEarlierCount(holder, payment)) winners.set(payment, holder);
    else if (isSent(payment)) for (const place of places) holders.set(place, payment);
  }
  // This also comes to those that it adds.
  for (const [replaced, winner] of winners)
    for (const payment of replaced.spends ? list : [])
      if (!winners.has(payment) && !isInBlock(payment) && isSpendingFrom(payment, replaced))
        winners.set(payment, winner);
  return winners;
}

const toIndex = (list: readonly SignedPayment[]) => ({
  list,
  byId: new Map(list.map(payment => [toPlainId(payment.txId), payment])),
  /** By those that have lost their place. */
  winners: findWinners(list),
});

let known = toIndex([]);

function read(): typeof known {
  const list = payments.read();
  if (known.list !== list) known = toIndex(list);
  return known;
}

export const isRefused = ({ state }: SignedPayment): boolean => state === 'lost' || state === 'over';

/** Neither refused nor replaced. */
const isOpen = (payment: SignedPayment): boolean => !isRefused(payment) && !read().winners.has(payment);

const readOpen = (): SignedPayment[] => read().list.filter(isOpen);

/** How many are remembered of the lost ones, of those that the network has, and of those that are in a block. */
const KEPT = 100;

const listeners = createListeners();

/**
 * What nobody knows yet always stays. Orders ask for lost payments, and some are only lost as long as the one that has their
 * place is known.
 */
function write(changed: readonly SignedPayment[]): void {
  const winners = findWinners(changed);
  const isLost = (payment: SignedPayment) =>
    isRefused(payment) || !!payment.hasFailed || winners.has(payment);
  const lost = changed.filter(isLost);
  const made = changed.filter(payment => isSent(payment) && !isLost(payment));
  const [waiting, mined] = [undefined, false].map(is => made.filter(({ hasFailed }) => hasFailed === is));
  const full = [lost, waiting, mined].flatMap(group => group?.slice(0, -KEPT) ?? []);
  const needed = new Set(lost.slice(-KEPT).map(payment => winners.get(payment)));
  payments.write(changed.filter(payment => !full.includes(payment) || needed.has(payment)));
  listeners.tell();
}

const find = (txId: string): SignedPayment | undefined => read().byId.get(toPlainId(txId));

function judge(payment: SignedPayment, news: PaymentNews): PaymentState {
  const isCertain = payment.isDoubted && news === 'mined';
  const state = isCertain ? 'untold' : (CHANGES[payment.state][news] ?? payment.state);
  if (state === 'untold' && payment.paysNobody) return 'told';
  // The first answers may come from a node that doesn't know the latest block yet.
  const isOver = news === 'lost' && payment.state === 'lost' && !isYoung(payment.lostAt, CLEAR_MS);
  return isOver && ageOf(payment) > CLEAR_MS ? 'over' : state;
}

function change(txId: string, news: PaymentNews): void {
  const payment = find(txId);
  // What a block has since isn't dropped.
  if (!payment || (news === 'dropped' && payment.hasFailed !== undefined)) return;
  const rival = payment.wasDropped && read().winners.get(payment);
  // Some nodes still have it, and don't know yet what has just taken its place.
  if (news === 'listed' && rival && isYoung(rival.sentAt, CLEAR_MS)) return;
  const isInBlock = news === 'mined' || news === 'failed';
  const now = { ...payment, state: judge(payment, news), ...(isInBlock && { hasFailed: news === 'failed' }) };
  const isNews = isSent(now) && !isSent(payment);
  if (news === 'dropped') {
    delete now.sentAt;
    now.wasDropped = true;
  }
  if (news === 'doubted') now.isDoubted = true;
  if (now.state === 'lost' && payment.state !== 'lost') now.lostAt = Date.now();
  if (isInBlock) delete now.isDoubted;
  if (isNews || news === 'signedAgain') delete now.isSettled;
  const next = isNews || news === 'sent' ? { ...now, sentAt: Date.now() } : now;
  const winner = read().winners.get(payment);
  // Once a block has one of them, no other can take its place, whatever somebody lists.
  if (winner?.hasFailed === undefined && (isNews || (isInBlock && winner)))
    write([...read().list.filter(other => other !== payment), next]);
  else if (!isDeepEqual(next, payment)) {
    const { list, winners } = read();
    const settled = list.filter(
      other => news === 'dropped' && winners.get(other) === payment && other.txId !== payment.speedsUp,
    );
    const update = (other: SignedPayment) =>
      settled.includes(other) ? { ...other, isSettled: true } : other;
    write(list.map(other => (other === payment ? next : update(other))));
  }
}

const isOf =
  ({ mainCoinType, fromAddress }: Sender) =>
  (payment: Sender): boolean =>
    payment.mainCoinType === mainCoinType && payment.fromAddress.toLowerCase() === fromAddress.toLowerCase();

const isWaiting = ({ txId, signedAt, sentAt }: SignedPayment): boolean =>
  isYoung(sentAt, HELD_BACK_MS) || (inHand.has(txId) && isYoung(signedAt, BROADCAST_MS));

const takesSamePlace = (one: SignedPayment, other: SignedFacts & Sender): boolean =>
  one.sequence !== undefined && one.sequence === other.sequence && isOf(one)(other);

const placesOfWaiting = (sender: Sender, except?: string): ReadonlySet<number | undefined> =>
  new Set(
    readOpen()
      .filter(payment => payment.txId !== except && isOf(sender)(payment) && isWaiting(payment))
      .map(({ sequence }) => sequence),
  );

function skip(next: number, taken: ReadonlySet<number | undefined>): number {
  let free = next;
  while (taken.has(free)) free += 1;
  return free;
}

export const signedPayments = {
  subscribe: listeners.subscribe,

  /** Call this before each broadcast, so that the record is there whatever happens to it. */
  add(payment: NewPayment): void {
    inHand.add(payment.txId);
    const known = find(payment.txId);
    // Whatever nodes were asked before: they may not have it, and a relay's “yes” promises nothing.
    if (known && payment.isRelayed && !isSent(known))
      write(read().list.map(other => (other === known ? { ...known, isRelayed: true } : other)));
    if (known) change(payment.txId, 'signedAgain');
    else write([...read().list, { ...payment, signedAt: Date.now(), state: 'signed' }]);
    // Its state may be the same as before.
    listeners.tell();
  },

  /**
   * For the bytes of a payment that are signed once more, after it was lost, or sent: then the network has dropped it, and may
   * still have it somewhere.
   */
  beginAnew(txId: string): void {
    const known = find(txId);
    if (!known) return;
    const { sentAt: _, hasFailed: __, entry: ___, ...payment } = known;
    const state = isSent(known) ? 'unclear' : known.state;
    const others = read().list.filter(other => other !== known);
    write([...others, { ...payment, state, signedAt: Date.now() }]);
  },

  /** Whoever learns something of a payment says it here: its page, a node or the history. */
  note(txId: string, news: Exclude<PaymentNews, 'signedAgain' | 'toldBeside' | 'toldBinding'>): void {
    if (news === 'told') inHand.delete(txId);
    change(txId, news);
  },

  /** No page will tell what became of it: the next confirmation does. */
  leaveToNext(txId: string): void {
    if (inHand.delete(txId)) listeners.tell();
  },

  /** Those that were sent, and that no page will tell. */
  findUntold: (sender: Sender): SignedPayment[] =>
    readOpen().filter(
      payment => isOf(sender)(payment) && payment.state === 'untold' && !inHand.has(payment.txId),
    ),

  find,

  /** Undefined also for one that was refused, replaced or sped up. */
  findOpen(txId: string): SignedPayment | undefined {
    const payment = find(txId);
    return payment && isOpen(payment) ? payment : undefined;
  },

  /** Each as often as it has paid. */
  findSenders: (): readonly Sender[] => read().list,

  /** Of all payments, refused ones included. */
  findRecipients: (): readonly Pick<SignedPayment, 'txId' | 'mainCoinType' | 'recipient'>[] => read().list,

  findAll: (sender: Sender): SignedPayment[] => read().list.filter(isOf(sender)),

  /** Whether any wallet's payment has, whatever became of it. One that spends nothing else may be the same payment. */
  hasPaid: (sum: string, places: readonly number[]): boolean =>
    read().list.some(
      ({ spends }) => spends?.paid === sum && spends.places.some(place => !places.includes(place)),
    ),

  /** Whether it has moved nothing, and won't. One that was sped up has been made. */
  isLost(txId: string): boolean {
    const payment = find(txId);
    const isReplaced = !!signedPayments.findWinner(txId) && !signedPayments.findFaster(txId);
    return !!payment && (isRefused(payment) || !!payment.hasFailed || isReplaced);
  },

  /** The payment that has taken its place. */
  findWinner(txId: string): SignedPayment | undefined {
    const payment = find(txId);
    return payment && read().winners.get(payment);
  },

  /** The same payment with a higher fee, if the network has that one. */
  findFaster(txId: string): SignedPayment | undefined {
    const winner = signedPayments.findWinner(txId);
    let slower = winner;
    while (slower && !isSameTxId(slower.txId, txId))
      slower = slower.speedsUp ? find(slower.speedsUp) : undefined;
    return slower && winner;
  },

  /** The payment, or the same one with a higher fee, if it has gone through. */
  findMade(txId: string): SignedPayment | undefined {
    const payment = signedPayments.findFaster(txId) ?? find(txId);
    return payment && isSent(payment) && !signedPayments.isLost(payment.txId) ? payment : undefined;
  },

  /** Those that a node may have all the same. */
  findLost: (sender: Sender): SignedPayment[] =>
    payments
      .read()
      .filter(payment => payment.state === 'lost' && isOf(sender)(payment) && !read().winners.has(payment)),

  /** Those that the network has, and maybe no block yet. */
  findWaiting: (sender: Sender): SignedPayment[] =>
    readOpen().filter(payment => isOf(sender)(payment) && isWaiting(payment)),

  /** The one that this payment replaces with a higher fee. */
  findReplaced: (payment: NewPayment): SignedPayment | undefined =>
    readOpen().find(
      other =>
        other.txId !== payment.txId &&
        takesSamePlace(other, payment) &&
        other.recipient === payment.recipient,
    ),

  /** Takes its entry out of the history, or puts it back. */
  keepEntry(txId: string, entry: HistoryEntity | undefined): void {
    write(read().list.map(payment => (isSameTxId(payment.txId, txId) ? { ...payment, entry } : payment)));
  },

  /** Forgets all payments of these addresses. */
  forgetOf(addresses: readonly string[]): void {
    const senders = new Set(addresses.map(address => address.toLowerCase()));
    write(read().list.filter(({ fromAddress }) => !senders.has(fromAddress.toLowerCase())));
  },

  findUnclear: (sender: Sender): SignedPayment[] =>
    readOpen().filter(payment => isOf(sender)(payment) && !isSent(payment) && !isWaiting(payment)),

  /** Those whose nonce the next payment has to reuse, or that it has to wait for. */
  findBinding: (sender: Sender): SignedPayment[] =>
    signedPayments.findUnclear(sender).filter(({ state }) => state !== 'beside'),

  /** Records what the person is told about an earlier payment; the next one follows from it. */
  tell(payment: SignedPayment, answer?: Fate): EarlierPayment {
    const isLong = ageOf(payment) > CLEAR_MS && (!answer || answer === 'open');
    const likely = answer ?? (payment.sequence === undefined ? 'open' : 'replaced');
    // Another one is about to take its place, so the next one gets a place of its own.
    const isRival = likely === 'replaced' && placesOfWaiting(payment, payment.txId).has(payment.sequence);
    const fate = isLong || isRival ? 'beside' : likely;
    change(payment.txId, fate === 'beside' ? 'toldBeside' : 'toldBinding');
    return { ...payment, fate };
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
    const unclear = signedPayments
      .findBinding(sender)
      .filter(({ sequence }) => sequence !== undefined && !waiting.has(sequence));
    if (unclear.some(payment => signedPayments.findFate(payment, next, settled) !== 'replaced'))
      throw new UtxoPendingError('Nobody knows yet whether an earlier payment went through');
    return Math.min(skip(next, waiting), ...unclear.map(({ sequence = next }) => sequence));
  },

  eraseAll(): void {
    inHand.clear();
    payments.erase();
  },
};
