/** Transactions of Stellar and its forks: the parts of XDR that payments need (stellar-transaction.x). */
import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { decodeAccountId } from './address';

export interface StellarMemo {
  type: 'none' | 'text' | 'id' | 'hash' | 'return';
  value?: string;
}

/** Amounts are in stroops. */
export interface StellarTransaction {
  networkPassphrase: string;
  source: string;
  fee: string;
  /** One more than the account's last. */
  sequence: string;
  /** Without bounds at all, or with bounds that never end: two different transactions. */
  hasTimeBounds: boolean;
  memo: StellarMemo;
  destination: string;
  amount: string;
  /** An account that doesn't exist yet is made by its first payment. */
  createsAccount: boolean;
}

function number(value: string | number | bigint, bytes: 4 | 8): Uint8Array {
  const whole = BigInt(value);
  if (whole < 0n || whole >= 1n << BigInt(bytes * 8))
    throw new RangeError(`${value} does not fit ${bytes} bytes`);
  return hexToBytes(whole.toString(16).padStart(bytes * 2, '0'));
}
const int = (value: string | number) => number(value, 4);
const long = (value: string | bigint) => number(value, 8);

/** Bytes of variable length: the length, the bytes, and zeros up to a multiple of four (RFC 4506, 4.10). */
const opaque = (bytes: Uint8Array) =>
  concatBytes(int(bytes.length), bytes, new Uint8Array((4 - (bytes.length % 4)) % 4));

const ED25519 = int(0);
const account = (address: string) => concatBytes(ED25519, decodeAccountId(address));

const MAX_TEXT_BYTES = 28;

function hash(value: string): Uint8Array {
  if (!/^[\da-f]{64}$/i.test(value)) throw new Error('A hash memo is 64 hex digits');
  return hexToBytes(value);
}

function memoOf({ type, value = '' }: StellarMemo): Uint8Array {
  switch (type) {
    case 'none':
      return int(0);
    case 'text': {
      const text = utf8ToBytes(value);
      if (text.length > MAX_TEXT_BYTES) throw new Error(`A text memo has ${MAX_TEXT_BYTES} bytes at most`);
      return concatBytes(int(1), opaque(text));
    }
    case 'id':
      return concatBytes(int(2), long(value));
    case 'hash':
      return concatBytes(int(3), hash(value));
    case 'return':
      return concatBytes(int(4), hash(value));
  }
}

const CREATE_ACCOUNT = 0;
const PAYMENT = 1;
const NATIVE = int(0);
const NONE = int(0);

function encode(transaction: StellarTransaction): Uint8Array {
  const { source, fee, sequence, hasTimeBounds, memo, destination, amount, createsAccount } = transaction;
  return concatBytes(
    account(source),
    int(fee),
    long(sequence),
    hasTimeBounds ? concatBytes(int(1), long(0n), long(0n)) : NONE,
    memoOf(memo),
    int(1),
    NONE,
    int(createsAccount ? CREATE_ACCOUNT : PAYMENT),
    account(destination),
    createsAccount ? new Uint8Array() : NATIVE,
    long(amount),
    NONE,
  );
}

const ENVELOPE = int(2);

/** The bytes that are hashed: the network's ID, then the transaction. */
export const signatureBase = (transaction: StellarTransaction): Uint8Array =>
  concatBytes(sha256(utf8ToBytes(transaction.networkPassphrase)), ENVELOPE, encode(transaction));

/** The transaction's ID. The account's key signs it. */
export const hashOf = (transaction: StellarTransaction): Uint8Array => sha256(signatureBase(transaction));

/** The signed envelope in base64, as nodes accept it. The last bytes of the key tell whose signature it is. */
export const toEnvelope = (transaction: StellarTransaction, signature: Uint8Array): string =>
  base64.encode(
    concatBytes(
      ENVELOPE,
      encode(transaction),
      int(1),
      decodeAccountId(transaction.source).subarray(-4),
      opaque(signature),
    ),
  );
