/** What is known of one signed payment: its bytes, the network's last word, and what the person has read. No conclusions. */
import type { CoinType } from '@/coins/coinType.table';
import { removeHex0x } from '@/coins/units';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { MINUTE } from '@/utils/time';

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

export interface Sender {
  mainCoinType: CoinType;
  fromAddress: string;
}

/** A payment that the network has. */
export interface SentPayment extends Sender {
  txId: string;
}

/** What the network can say of a payment. */
export type Word =
  /** A broadcast got no response: the network may have it, even if it rejects later tries. */
  | 'noAnswer'
  /** The first broadcast was rejected with "nonce too low": another transaction has used the nonce. */
  | 'placeTaken'
  /** Refused, or no longer valid. Of several nodes, one may have taken it: it is asked for before the next payments. */
  | 'lost'
  /** Lost, and after ten minutes no node had it. */
  | 'over'
  /** A node has it, or a relay (MEV protection), whose “yes” promises nothing. */
  | 'sent'
  /** The network said that it has it, and has dropped it since. Other nodes may still have it. */
  | 'dropped'
  /** It is in a block. */
  | 'mined'
  /** It is in a block, but has failed there. */
  | 'failed';

/** What an earlier payment means for the next one, as the person reads it. */
export type Fate =
  /** The next one has to wait until the outcome is known. */
  | 'open'
  /** The next one takes its place: only one of the two can be mined. */
  | 'replaced'
  /** Both can be mined. */
  | 'beside';

/**
 * Where a payment is: the network has it (sent), it can't be mined any more (never), or its outcome is still
 * unknown.
 */
export type Whereabouts = 'sent' | 'never' | Fate;

export interface SignedPayment extends SignedFacts, Sender {
  recipient: string;
  /** Once the network has it, there is nothing to tell. */
  paysNobody?: boolean;
  /** The ID of the payment that this one repeats with a higher fee. */
  speedsUp?: string;
  /** It was given to a private relay (MEV protection). */
  isRelayed?: boolean;
  /** In milliseconds since 1970, like all times here. */
  signedAt: number;
  /** The network's last word. Undefined while it is broadcast, or if the app has ended meanwhile. */
  heard?: Word;
  /** Since when that holds. */
  heardAt?: number;
  /** What the person has last read of it, on its own page or before a later payment. If it was unclear: what it meant for that one. */
  readAs?: Fate | 'sent';
  /** Its entry in the history, while that doesn't show it. */
  entry?: HistoryEntity;
}

export type NewPayment = Omit<SignedPayment, 'signedAt' | 'heard' | 'heardAt' | 'readAs' | 'entry'>;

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
export const toPlainId = (txId: string): string => removeHex0x(txId.toLowerCase());

export const isSameTxId = (a: string, b: string): boolean => toPlainId(a) === toPlainId(b);

export const isOf =
  ({ mainCoinType, fromAddress }: Sender) =>
  (payment: Sender): boolean =>
    payment.mainCoinType === mainCoinType && payment.fromAddress.toLowerCase() === fromAddress.toLowerCase();

/** For how long an unclear payment blocks the next one. After that, the person is told that both may be mined. */
export const CLEAR_MS = 10 * MINUTE;

/** The phone's clock may have been set back since, hence the absolute value. */
export const isYoung = (since: number | undefined, ms: number): boolean =>
  since !== undefined && Math.abs(Date.now() - since) < ms;

export const ageOf = ({ signedAt }: SignedPayment): number => Math.abs(Date.now() - signedAt);
