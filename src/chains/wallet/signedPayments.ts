/**
 * Keeps each signed payment until the network is known to have it. When the response to a broadcast gets lost, the person
 * may pay again: this record is what keeps the money from being sent twice.
 */
import type { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { StoredList } from '@/platform/keyValueStore/storedList';
import { MINUTE } from '@/utils/time';

/** Facts that can be read from the signed bytes, without the network. */
export interface SignedFacts {
  txId: string;
  /**
   * The nonce (on some chains: sequence, counter). The network accepts one transaction for each. Chains without nonces
   * leave it out: there, the next payment waits until the earlier one has been mined or has expired.
   */
  sequence?: number;
  /** When the transaction expires, in milliseconds, by the network's clock. */
  expiresAt?: number;
  /**
   * The block that the transaction refers to, if it's only valid for some time after that block. And when the app first
   * saw that block.
   */
  builtOn?: { hash: string; height?: number };
}

/**
 * UTXO chains have no nonces, but two payments that spend the same output can't both be mined. So the first input, as a
 * number, serves as the nonce.
 */
export const placeOf = (txId: string, index: number): number =>
  Number.parseInt(txId.slice(0, 12), 16) + index;

/** Reads a nonce from a response. Throws for anything else: it must not pass for nonce 0. */
export function readSequence(told: string | number | null | undefined): number {
  const sequence = /^\d+$/.test(String(told)) ? Number(told) : Number.NaN;
  if (!Number.isSafeInteger(sequence)) throw new Error(`readSequence >>> ${told} is no number`);
  return sequence;
}

export interface Sender {
  mainCoinType: CoinType;
  fromAddress: string;
}

/** A payment that the network has. */
export interface SentPayment extends Sender {
  txId: string;
}

export interface SignedPayment extends SignedFacts, Sender {
  recipient: string;
  /** In milliseconds since 1970, like all times here. */
  signedAt: number;
  /** A broadcast got no response: the network may have it, even if it rejects later tries. */
  isUnclear?: boolean;
  /** The first broadcast was rejected with "nonce too low": another transaction has used the nonce. */
  isLate?: boolean;
  /** When the network was known to have it; absent while that is unknown. */
  sentAt?: number;
  /** What the user was last told about it, while its outcome is unknown. */
  fate?: Fate;
  /** The network has it, and the person doesn't know that yet. */
  isUntold?: boolean;
}

/** What a payment with an unknown outcome means for the sender's next one. */
export type Fate =
  /** The next one has to wait until the outcome is known. */
  | 'open'
  /** The next one uses the same nonce: only one of the two can be mined. */
  | 'replaced'
  /** Both can be mined. */
  | 'beside';

/**
 * The state of a payment: the network has it (sent), it can't be mined any more (never), or its outcome is still
 * unknown.
 */
export type Whereabouts = 'sent' | 'never' | Fate;

/** For how long an unclear payment blocks the next one. After that, the person is told that both may be mined. */
export const CLEAR_MS = 10 * MINUTE;

/** The phone's clock may have been set back since, hence the absolute value. */
export const ageOf = ({ signedAt }: SignedPayment): number => Math.abs(Date.now() - signedAt);

/**
 * A private relay (MEV protection) may keep a transaction to itself for a while: public nodes don't see it. After this
 * time it counts as dropped, and the next payment reuses its nonce.
 */
const HELD_BACK_MS = 30 * MINUTE;
/** Nodes keep no more pending transactions of one sender in their mempool. */
const MOST_WAITING = 64;
/** From signing to the end of the broadcast. */
const BROADCAST_MS = 5 * MINUTE;

/** Signed since the app was started, and still being broadcast, or about to be shown as sent. */
const inHand = new Set<string>();

const isYoung = (since: number | undefined, ms: number): boolean =>
  since !== undefined && Math.abs(Date.now() - since) < ms;

const payments = new StoredList<SignedPayment>('signedPayments', 'signedPayments');

/** Sent payments that are remembered. Signing the same payment with an old nonce would produce identical bytes. */
const KEPT = 100;

function write(changed: readonly SignedPayment[]): void {
  const isOpen = ({ sentAt }: SignedPayment) => sentAt === undefined;
  payments.write([...changed.filter(payment => !isOpen(payment)).slice(-KEPT), ...changed.filter(isOpen)]);
}

const find = (txId: string): SignedPayment | undefined =>
  payments.read().find(payment => payment.txId === txId);

const change = (txId: string, changes: Partial<SignedPayment>): void =>
  write(payments.read().map(payment => (payment.txId === txId ? { ...payment, ...changes } : payment)));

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
    payments
      .read()
      .filter(payment => payment.txId !== except && isOf(sender)(payment) && isWaiting(payment))
      .map(({ sequence }) => sequence),
  );

function skip(next: number, taken: ReadonlySet<number | undefined>): number {
  let free = next;
  while (taken.has(free)) free += 1;
  return free;
}

export const signedPayments = {
  /** Call this before each broadcast, so that the record is there whatever happens to it. */
  add(payment: Omit<SignedPayment, 'signedAt' | 'sentAt' | 'isUnclear'>): void {
    inHand.add(payment.txId);
    if (!find(payment.txId)) write([...payments.read(), { ...payment, signedAt: Date.now() }]);
  },

  /** Other payments with the same nonce can't be mined any more, and are dropped. */
  markSent(txId: string): void {
    inHand.delete(txId);
    const sent = find(txId);
    if (!sent) return;
    const others = payments.read().filter(payment => payment !== sent && !takesSamePlace(sent, payment));
    write([...others, { ...sent, sentAt: Date.now() }]);
  },

  /** Call this until the person sees that it was sent: the app may end before. */
  markUntold(txId: string): void {
    inHand.add(txId);
    change(txId, { isUntold: true });
  },

  markTold(txId: string): void {
    inHand.delete(txId);
    change(txId, { isUntold: false });
  },

  /** Those of earlier runs of the app. */
  findUntold: (sender: Sender): SignedPayment[] =>
    payments.read().filter(payment => isOf(sender)(payment) && payment.isUntold && !inHand.has(payment.txId)),

  /** The broadcast got no response. */
  markUnclear(txId: string): void {
    inHand.delete(txId);
    change(txId, { isUnclear: true, isLate: false });
  },

  /** Rejected with "nonce too low": unless it was mined itself, another transaction has its nonce. */
  markLate(txId: string): void {
    inHand.delete(txId);
    if (!find(txId)?.isUnclear) change(txId, { isLate: true });
  },

  /** The only broadcast was rejected, so there is nothing to remember. */
  markRefused(txId: string): void {
    inHand.delete(txId);
    signedPayments.forget(txId);
  },

  find,

  forget: (txId: string): void => write(payments.read().filter(payment => payment.txId !== txId)),

  /** Forgets all payments of these addresses. */
  forgetOf(addresses: readonly string[]): void {
    const senders = new Set(addresses.map(address => address.toLowerCase()));
    write(payments.read().filter(({ fromAddress }) => !senders.has(fromAddress.toLowerCase())));
  },

  findUnclear: (sender: Sender): SignedPayment[] =>
    payments
      .read()
      .filter(payment => isOf(sender)(payment) && payment.sentAt === undefined && !isWaiting(payment)),

  /** Those whose nonce the next payment has to reuse, or that it has to wait for. */
  findBinding: (sender: Sender): SignedPayment[] =>
    signedPayments.findUnclear(sender).filter(({ fate }) => fate !== 'beside'),

  /** Records what the person is told about an earlier payment; the next one follows from it. */
  tell(payment: SignedPayment, answer?: Fate): SignedPayment {
    const fate = answer ?? (payment.sequence === undefined ? 'open' : 'replaced');
    const isLong = ageOf(payment) > CLEAR_MS && (!answer || answer === 'open');
    const told = { ...payment, fate: isLong ? 'beside' : fate } as const;
    if (told.fate !== payment.fate) change(payment.txId, { fate: told.fate });
    return told;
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
