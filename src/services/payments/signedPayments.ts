/**
 * Keeps each signed payment until the network is known to have it. When the response to a broadcast gets lost, the person
 * may pay again: this record is what keeps the money from being sent twice.
 */
import * as v from 'valibot';
import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { removeHex0x } from '@/coins/units';
import { StoredList } from '@/platform/keyValueStore/storedList';
import { createListeners } from '@/utils/listeners';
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
   * the transaction.
   */
  spends?: { places: number[]; until?: number };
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

/** What is known of a signed payment. */
export type PaymentState =
  /** It is being broadcast, or the app has ended meanwhile. */
  | 'signed'
  /** The first broadcast was rejected with "nonce too low": another transaction has used the nonce. */
  | 'late'
  /** A broadcast got no response: the network may have it, even if it rejects later tries. */
  | 'unclear'
  /** Unclear, and the person was told that the next payment may be mined beside it. */
  | 'beside'
  /** The network has it, and no page has said so yet. */
  | 'untold'
  /** The network has it, and the person knows. */
  | 'told';

export type PaymentNews =
  /** The same bytes are broadcast once more. */
  | 'signedAgain'
  | 'placeTaken'
  | 'noAnswer'
  | 'sent'
  | 'told'
  | 'toldBeside'
  /** The person was told that the next payment has to wait for this one, or replaces it. */
  | 'toldBinding';

/** News that a state doesn't list leave it as it is. */
export const CHANGES: Readonly<Record<PaymentState, Partial<Record<PaymentNews, PaymentState>>>> = {
  signed: {
    signedAgain: 'unclear',
    placeTaken: 'late',
    noAnswer: 'unclear',
    sent: 'untold',
    toldBeside: 'beside',
  },
  late: { noAnswer: 'unclear', sent: 'untold', toldBeside: 'beside' },
  unclear: { sent: 'untold', toldBeside: 'beside' },
  beside: { sent: 'untold', toldBinding: 'unclear' },
  untold: { told: 'told' },
  // The answer to its broadcast may come later.
  told: {},
};

export interface SignedPayment extends SignedFacts, Sender {
  recipient: string;
  /** Once the network has it, there is nothing to tell. */
  paysNobody?: boolean;
  /** In milliseconds since 1970, like all times here. */
  signedAt: number;
  state: PaymentState;
  /** When the network last said that it has it. */
  sentAt?: number;
  /** The IDs of those that it has taken the place of. */
  replaced?: string[];
  /** Those of them that were the same payment with a lower fee. */
  spedUp?: string[];
  /** It is in a block, but has failed there. */
  hasFailed?: boolean;
}

export type NewPayment = Omit<
  SignedPayment,
  'signedAt' | 'state' | 'sentAt' | 'replaced' | 'spedUp' | 'hasFailed'
>;

export const isSent = ({ state }: SignedPayment): boolean => ['untold', 'told'].includes(state);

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

const payments = new StoredList<SignedPayment>('paymentsSigned', 'signedPayments', signedPayment);

/** Those that can't be mined any more, for the orders that they were to pay. */
const gone = new StoredList<Pick<SignedPayment, 'txId' | 'fromAddress'>>(
  'paymentsGone',
  'gonePayments',
  v.looseObject({ txId: v.string(), fromAddress: v.string() }),
);

/** Sent payments that are remembered. Signing the same payment with an old nonce would produce identical bytes. */
const KEPT = 100;

const listeners = createListeners();

function write(changed: readonly SignedPayment[]): void {
  payments.write([...changed.filter(isSent).slice(-KEPT), ...changed.filter(payment => !isSent(payment))]);
  listeners.tell();
}

/** Backends differ in upper case and "0x". */
export const isSameTxId = (a: string, b: string): boolean =>
  a === b || removeHex0x(a.toLowerCase()) === removeHex0x(b.toLowerCase());

const find = (txId: string): SignedPayment | undefined =>
  payments.read().find(payment => isSameTxId(payment.txId, txId));

function change(txId: string, news: PaymentNews): void {
  const payment = find(txId);
  const state = payment && (CHANGES[payment.state][news] ?? payment.state);
  if (!state || (state === payment.state && news !== 'sent')) return;
  const changed = { ...payment, state, ...(news === 'sent' && { sentAt: Date.now() }) };
  write(payments.read().map(other => (other === payment ? changed : other)));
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
    payments
      .read()
      .filter(payment => payment.txId !== except && isOf(sender)(payment) && isWaiting(payment))
      .map(({ sequence }) => sequence),
  );

/** Only Bitcoin payments can be sped up. Elsewhere, several orders may pay the same contract. */
const isSameFaster = (one: SignedPayment, slower: SignedPayment): boolean =>
  isBtcCoin(one.mainCoinType) && one.recipient === slower.recipient;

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
    if (find(payment.txId)) change(payment.txId, 'signedAgain');
    else write([...payments.read(), { ...payment, signedAt: Date.now(), state: 'signed' }]);
    // Its state may be the same as before.
    listeners.tell();
  },

  /** For the bytes of a sent payment that are signed once more: the network has dropped it, and may still have it somewhere. */
  beginAnew(txId: string): void {
    const known = find(txId);
    const next = known && { ...known, signedAt: Date.now(), state: 'unclear' as const, sentAt: undefined };
    if (next) write(payments.read().map(payment => (payment === known ? next : payment)));
  },

  /** Once a payment is sent, others with the same nonce can't be mined any more, and are dropped. Returns these. */
  note(txId: string, news: 'placeTaken' | 'noAnswer' | 'sent' | 'told'): SignedPayment[] {
    if (news === 'told') inHand.delete(txId);
    change(txId, news);
    const sent = news === 'sent' && find(txId);
    const isLost = (other: SignedPayment) => !!sent && other !== sent && takesSamePlace(sent, other);
    const lost = payments.read().filter(isLost);
    if (!sent || !lost.length) return lost;
    const { replaced: before = [], spedUp: slower = [] } = sent;
    const replaced = [...before, ...lost.flatMap(other => [other.txId, ...(other.replaced ?? [])])];
    const spedUp = [
      ...slower,
      ...lost.flatMap(other => (isSameFaster(sent, other) ? [other.txId, ...(other.spedUp ?? [])] : [])),
    ];
    const left = payments.read().filter(other => !lost.includes(other));
    write(left.map(other => (other === sent ? { ...sent, replaced, spedUp } : other)));
    return lost;
  },

  /** For the order that it was to pay. */
  noteFailed(txId: string): void {
    const failed = find(txId);
    if (!failed || failed.hasFailed) return;
    write(payments.read().map(payment => (payment === failed ? { ...failed, hasFailed: true } : payment)));
  },

  /** No page will tell what became of it: the next confirmation does. */
  leaveToNext(txId: string): void {
    if (inHand.delete(txId)) listeners.tell();
  },

  /** Those that were sent, and that no page will tell. */
  findUntold: (sender: Sender): SignedPayment[] =>
    payments
      .read()
      .filter(payment => isOf(sender)(payment) && payment.state === 'untold' && !inHand.has(payment.txId)),

  find,

  /** Each as often as it has paid. */
  findSenders: (): readonly Sender[] => payments.read(),

  findAll: (sender: Sender): SignedPayment[] => payments.read().filter(isOf(sender)),

  /** Whether it can't be mined any more, as it has expired or was refused. */
  isGone: (txId: string): boolean => gone.read().some(payment => isSameTxId(payment.txId, txId)),

  /** Whether another payment has taken its place. One that was sped up has been made. */
  isReplaced: (txId: string): boolean =>
    payments
      .read()
      .some(
        ({ replaced = [], spedUp = [] }) =>
          replaced.some(lost => isSameTxId(lost, txId)) && !spedUp.some(same => isSameTxId(same, txId)),
      ),

  /** The same payment with a higher fee, if the network has that one. */
  findFaster: (txId: string): SignedPayment | undefined =>
    payments.read().find(({ spedUp = [] }) => spedUp.some(slower => isSameTxId(slower, txId))),

  /** Those that the network has, and maybe no block yet. */
  findWaiting: (sender: Sender): SignedPayment[] => signedPayments.findAll(sender).filter(isWaiting),

  /** The one that this payment replaces with a higher fee. */
  findReplaced: (payment: NewPayment): SignedPayment | undefined =>
    payments
      .read()
      .find(
        other =>
          other.txId !== payment.txId &&
          takesSamePlace(other, payment) &&
          other.recipient === payment.recipient,
      ),

  /** For one that can't be mined any more. */
  forget(txId: string): void {
    inHand.delete(txId);
    const payment = find(txId);
    if (payment) gone.write([...gone.read(), { txId, fromAddress: payment.fromAddress }].slice(-KEPT));
    write(payments.read().filter(payment => payment.txId !== txId));
  },

  /** Forgets all payments of these addresses. */
  forgetOf(addresses: readonly string[]): void {
    const senders = new Set(addresses.map(address => address.toLowerCase()));
    const isOther = ({ fromAddress }: { fromAddress: string }) => !senders.has(fromAddress.toLowerCase());
    write(payments.read().filter(isOther));
    gone.write(gone.read().filter(isOther));
  },

  findUnclear: (sender: Sender): SignedPayment[] =>
    payments.read().filter(payment => isOf(sender)(payment) && !isSent(payment) && !isWaiting(payment)),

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
    gone.erase();
  },
};
