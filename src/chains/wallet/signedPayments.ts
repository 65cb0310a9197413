/**
 * What this wallet has signed, until its network has it for sure. The answer to a broadcast can get lost; whoever pays
 * again then must never pay twice.
 */
import type { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { getMmkv } from '@/platform/keyValueStore';
import { MINUTE } from '@/utils/time';

/** What can be told of a signed transaction without its network. */
export interface SignedFacts {
  txId: string;
  /**
   * Its place among the sender's transactions (nonce, sequence, counter): the network takes one for each. A chain that
   * doesn't count them leaves it out; then nobody can pay again until the earlier payment has arrived, or can't any more.
   */
  sequence?: number;
  /** When its network stops taking it, in milliseconds, by the network's own clock. */
  expiresAt?: number;
  /** The block that it names, where it lives for as long as that one is young; and when the application knew of it. */
  builtOn?: { hash: string; height?: number };
}

/**
 * On chains of outputs, a payment takes the place of its first input: another one that spends the same output can't go
 * through beside it. This is the number of that place.
 */
export const placeOf = (txId: string, index: number): number =>
  Number.parseInt(txId.slice(0, 12), 16) + index;

/** A sender's number as a network tells it. What is none must not be taken for the first. */
export function readSequence(told: string | number | null | undefined): number {
  const sequence = /^\d+$/.test(String(told)) ? Number(told) : Number.NaN;
  if (!Number.isSafeInteger(sequence)) throw new Error(`readSequence >>> ${told} is no number`);
  return sequence;
}

export interface Sender {
  mainCoinType: CoinType;
  fromAddress: string;
}

/** One that its network has. */
export interface SentPayment extends Sender {
  txId: string;
}

export interface SignedPayment extends SignedFacts, Sender {
  recipient: string;
  /** Milliseconds since the epoch, as all times here. */
  signedAt: number;
  /** A broadcast got no answer: whatever the network says to later ones, it may have the first. */
  isUnclear?: boolean;
  /** Its first try was refused since its place is taken, so that can't have been by itself. */
  isLate?: boolean;
  /** When its network was known to have it; absent while nobody can tell. */
  sentAt?: number;
  /** What the person was told last of one that nobody can tell of. */
  fate?: Fate;
}

/** What a payment that may still arrive means for the sender's next one. */
export type Fate =
  /** That has to wait until this one is clear. */
  | 'open'
  /** That takes its place: only one of the two can go through. */
  | 'replaced'
  /** Both can go through. */
  | 'beside';

/** What a network says of a payment: it has it, it can't get it any more, or neither yet. */
export type Whereabouts = 'sent' | 'never' | Fate;

/** So long after its signature a payment holds up the next one at most: then the person is told that both can arrive. */
export const CLEAR_MS = 10 * MINUTE;

/** By this phone's clock, which may have been set back since. */
export const ageOf = ({ signedAt }: SignedPayment): number => Math.abs(Date.now() - signedAt);

const KEY = 'signedPayments';

/**
 * A relay may hold a transaction back while the chain's own nodes don't know it. After this time it counts as dropped,
 * and the next payment closes the gap that it has left.
 */
const HELD_BACK_MS = 30 * MINUTE;
/** Nodes keep no more of one sender. */
const MOST_WAITING = 64;
/** From a signature to the end of its broadcast. */
const BROADCAST_MS = 5 * MINUTE;

/** Signed by this run of the application, and not yet answered for. */
const inHand = new Set<string>();

const isYoung = (since: number | undefined, ms: number): boolean =>
  since !== undefined && Math.abs(Date.now() - since) < ms;

/** Kept here too: a full disk must not make anybody pay twice. */
let known: readonly SignedPayment[] | undefined;

function read(): readonly SignedPayment[] {
  if (known) return known;
  let stored: unknown;
  try {
    stored = JSON.parse(getMmkv().getString(KEY) ?? '[]');
  } catch (error) {
    console.error('signedPayments >>> unreadable:', error);
  }
  known = Array.isArray(stored) ? stored : [];
  return known;
}

/** Of those that went out: an old number would make the same payment, to the last letter, once more. */
const KEPT = 100;

function write(payments: readonly SignedPayment[]): void {
  const isOpen = ({ sentAt }: SignedPayment) => sentAt === undefined;
  known = [...payments.filter(payment => !isOpen(payment)).slice(-KEPT), ...payments.filter(isOpen)];
  try {
    getMmkv().set(KEY, JSON.stringify(known));
  } catch (error) {
    console.error('signedPayments >>> not stored:', error);
  }
}

const find = (txId: string): SignedPayment | undefined => read().find(payment => payment.txId === txId);

const change = (txId: string, changes: Partial<SignedPayment>): void =>
  write(read().map(payment => (payment.txId === txId ? { ...payment, ...changes } : payment)));

const isOf =
  ({ mainCoinType, fromAddress }: Sender) =>
  (payment: SignedPayment): boolean =>
    payment.mainCoinType === mainCoinType && payment.fromAddress.toLowerCase() === fromAddress.toLowerCase();

const isWaiting = ({ txId, signedAt, sentAt }: SignedPayment): boolean =>
  isYoung(sentAt, HELD_BACK_MS) || (inHand.has(txId) && isYoung(signedAt, BROADCAST_MS));

const takesSamePlace = (one: SignedPayment, other: SignedPayment): boolean =>
  one.sequence !== undefined && one.sequence === other.sequence && isOf(one)(other);

const placesOfWaiting = (sender: Sender, except?: string): ReadonlySet<number | undefined> =>
  new Set(
    read()
      .filter(payment => payment.txId !== except && isOf(sender)(payment) && isWaiting(payment))
      .map(({ sequence }) => sequence),
  );

function skip(next: number, taken: ReadonlySet<number | undefined>): number {
  let free = next;
  while (taken.has(free)) free += 1;
  return free;
}

export const signedPayments = {
  /** Before anybody else can hear of it, and again before each new try. */
  add(payment: Omit<SignedPayment, 'signedAt' | 'sentAt' | 'isUnclear'>): void {
    inHand.add(payment.txId);
    if (!find(payment.txId)) write([...read(), { ...payment, signedAt: Date.now() }]);
  },

  /** What was signed for the same place can't go through any more. */
  markSent(txId: string): void {
    inHand.delete(txId);
    const payments = read();
    const sent = payments.find(payment => payment.txId === txId);
    if (!sent) return;
    const others = payments.filter(payment => payment !== sent && !takesSamePlace(sent, payment));
    write([...others, { ...sent, sentAt: Date.now() }]);
  },

  /** Nobody knows whether its network has it. */
  markUnclear(txId: string): void {
    inHand.delete(txId);
    change(txId, { isUnclear: true, isLate: false });
  },

  /** Another transaction has its place, if it isn't in the ledger. */
  markLate(txId: string): void {
    inHand.delete(txId);
    if (!find(txId)?.isUnclear) change(txId, { isLate: true });
  },

  /** Its network has refused the only try, so there is nothing to remember. */
  markRefused(txId: string): void {
    inHand.delete(txId);
    signedPayments.forget(txId);
  },

  find,

  forget: (txId: string): void => write(read().filter(payment => payment.txId !== txId)),

  findUnclear: (sender: Sender): SignedPayment[] =>
    read().filter(payment => isOf(sender)(payment) && payment.sentAt === undefined && !isWaiting(payment)),

  /** Those whose place the next payment has to take, or that it has to wait for. */
  findBinding: (sender: Sender): SignedPayment[] =>
    signedPayments.findUnclear(sender).filter(({ fate }) => fate !== 'beside'),

  /** What the person hears of an earlier payment, and what holds for the next one then. */
  tell(payment: SignedPayment, answer?: Fate): SignedPayment {
    const fate = answer ?? (payment.sequence === undefined ? 'open' : 'replaced');
    const isLong = ageOf(payment) > CLEAR_MS && (!answer || answer === 'open');
    const told = { ...payment, fate: isLong ? 'beside' : fate } as const;
    if (told.fate !== payment.fate) change(payment.txId, { fate: told.fate });
    return told;
  },

  /** What a payment means for the next one, which the network would give the place `next`. It has settled all before `settled`. */
  findFate(payment: SignedPayment, next: number, settled = next): Fate {
    const { sequence = 0 } = payment;
    if (sequence < settled) return 'open';
    return sequence > skip(next, placesOfWaiting(payment, payment.txId)) ? 'beside' : 'replaced';
  },

  /**
   * The place of the sender's next payment. It never is that of one that still waits, whether the network knows of it or
   * not, nor one that the network has settled; and always that of one whose fate is unclear, so that the network takes one
   * of the two at most.
   */
  chooseSequence(sender: Sender, told: number, settled = told): number {
    // Behind a gap it would wait for ever.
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
    known = undefined;
    getMmkv().remove(KEY);
  },
};
