/**
 * What this wallet has signed, until its network has it for sure. The answer to a broadcast can get lost; whoever pays
 * again then must never pay twice.
 */
import type { CoinType } from '@/coins/coinType.table';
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
  /** When its network was known to have it; absent while nobody can tell. */
  sentAt?: number;
}

/** What a network says of a payment: it has it, it can't get it any more, or neither yet. */
export type Whereabouts = 'sent' | 'never' | 'open';

const KEY = 'signedPayments';

/**
 * A relay may hold a transaction back while the chain's own nodes don't know it. After this time it counts as dropped,
 * and the next payment closes the gap that it has left.
 */
const HELD_BACK_MS = 30 * MINUTE;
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

/** Those that went out long ago are the chain's business alone. */
function write(payments: readonly SignedPayment[]): void {
  known = payments.filter(({ sentAt }) => sentAt === undefined || isYoung(sentAt, HELD_BACK_MS));
  try {
    getMmkv().set(KEY, JSON.stringify(known));
  } catch (error) {
    console.error('signedPayments >>> not stored:', error);
  }
}

const find = (txId: string): SignedPayment | undefined => read().find(payment => payment.txId === txId);

const isOf =
  ({ mainCoinType, fromAddress }: Sender) =>
  (payment: SignedPayment): boolean =>
    payment.mainCoinType === mainCoinType && payment.fromAddress.toLowerCase() === fromAddress.toLowerCase();

const isWaiting = ({ txId, signedAt, sentAt }: SignedPayment): boolean =>
  isYoung(sentAt, HELD_BACK_MS) || (inHand.has(txId) && isYoung(signedAt, BROADCAST_MS));

const takesSamePlace = (one: SignedPayment, other: SignedPayment): boolean =>
  one.sequence !== undefined && one.sequence === other.sequence && isOf(one)(other);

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
    write(read().map(payment => (payment.txId === txId ? { ...payment, isUnclear: true } : payment)));
  },

  /** Its network doesn't take it, so there is nothing to remember, unless an earlier try may have got through. */
  markRefused(txId: string): void {
    inHand.delete(txId);
    if (!find(txId)?.isUnclear) signedPayments.forget(txId);
  },

  forget: (txId: string): void => write(read().filter(payment => payment.txId !== txId)),

  findUnclear: (sender: Sender): SignedPayment[] =>
    read().filter(payment => isOf(sender)(payment) && payment.sentAt === undefined && !isWaiting(payment)),

  /**
   * The place of the sender's next payment, where the network itself would give it `next`. It never is that of one that
   * still waits, whether the network knows of it or not; and always that of one whose fate is unclear, so that the
   * network takes one of the two at most.
   */
  chooseSequence(sender: Sender, next: number): number {
    const waiting = new Set(
      read()
        .filter(payment => isOf(sender)(payment) && isWaiting(payment))
        .map(({ sequence }) => sequence),
    );
    let free = next;
    while (waiting.has(free)) free += 1;
    const unclear = signedPayments
      .findUnclear(sender)
      .flatMap(({ sequence }) => (sequence === undefined || waiting.has(sequence) ? [] : [sequence]));
    return Math.min(free, ...unclear);
  },

  eraseAll(): void {
    inHand.clear();
    known = undefined;
    getMmkv().remove(KEY);
  },
};
