/** The parts of the ledger's binary format that payments and trust lines need (XRPL "Serialization Format"). */
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { numberField } from '../engine/argument';
import { decodeAccount } from './address';
import { encodeIouAmount } from './iouAmount';

/** All three in hex. */
export interface Memo {
  Memo: { MemoType?: string; MemoData?: string; MemoFormat?: string };
}

export interface XrplToken {
  /** The symbol. */
  name: string;
  /** 40 hex digits. */
  code: string;
  issuer: string;
  value: string;
}

/** Amounts are in drops. */
interface Common {
  TransactionType: string;
  Account: string;
  /** Compressed, in hex. */
  SigningPubKey: string;
  Fee: string;
  Sequence: number;
  LastLedgerSequence: number;
  Flags?: number;
  Memos?: Memo[];
}

export interface Payment extends Common {
  Destination: string;
  Amount: string;
  /** Scripts on cards have no field for it. */
  SourceTag?: number;
  DestinationTag?: number;
}

export interface IouPayment extends Omit<Payment, 'Amount'> {
  Token: XrplToken;
  /** The most of the token that may leave the sender. Scripts on cards have no field for it. */
  SendMax?: string;
}

export interface TrustSet extends Common {
  Token: XrplToken;
}

const PAYMENT = 0;
const TRUST_SET = 20;

type Field = string | undefined;

/** Writes nothing for an undefined value. */
const field = <T>(id: string, value: T | undefined, write: (value: T) => string): Field =>
  value === undefined ? undefined : id + write(value);

const number32 = (value: number) => numberField(value, 4, 'a number of the ledger');

/** Puts the length in front: one byte up to 192, two from 193 on. Only memos get that long. */
function withLength(hex: string): string {
  const length = hex.length / 2;
  if (length <= 192) return numberField(length, 1, 'length') + hex;
  const rest = length - 193;
  return numberField(193 + (rest >> 8), 1, 'length') + numberField(rest & 255, 1, 'length') + hex;
}

const account = (address: string) => withLength(bytesToHex(decodeAccount(address)));

/** Of the two highest bits, the first says that this is no token (0), the second that it is positive (1). */
const drops = (amount: string) => numberField(BigInt(amount) | (1n << 62n), 8, 'amount');

const iou = ({ value, code, issuer }: XrplToken) =>
  encodeIouAmount(value).encoded + code + bytesToHex(decodeAccount(issuer));

const memo = ({ Memo }: Memo) =>
  [
    'ea',
    field('7c', Memo.MemoType, withLength),
    field('7d', Memo.MemoData, withLength),
    field('7e', Memo.MemoFormat, withLength),
    'e1',
  ].join('');

const isPayment = (transaction: Payment | IouPayment | TrustSet): transaction is Payment | IouPayment =>
  'Destination' in transaction;

/** Fields are sorted by type and number. Without a signature, these are the bytes to sign. */
export function serialize(transaction: Payment | IouPayment | TrustSet, signature?: string): string {
  const { Flags, Sequence, LastLedgerSequence, Fee, SigningPubKey, Account, Memos } = transaction;
  const payment = isPayment(transaction) ? transaction : undefined;
  const sendMax = 'SendMax' in transaction ? transaction.SendMax : undefined;
  const moved = 'Amount' in transaction ? drops(transaction.Amount) : iou(transaction.Token);
  return [
    `12${numberField(payment ? PAYMENT : TRUST_SET, 2, 'transaction type')}`,
    field('22', Flags, number32),
    field('23', payment?.SourceTag, number32),
    field('24', Sequence, number32),
    field('2e', payment?.DestinationTag, number32),
    field('201b', LastLedgerSequence, number32),
    (payment ? '61' : '63') + moved,
    field('68', Fee, drops),
    field('69', sendMax, value => iou({ ...(transaction as IouPayment).Token, value })),
    field('73', SigningPubKey, withLength),
    field('74', signature, withLength),
    field('81', Account, account),
    field('83', payment?.Destination, account),
    payment && Memos?.length ? `f9${Memos.map(memo).join('')}f1` : undefined,
  ]
    .join('')
    .toUpperCase();
}

const SIGNED = '53545800';

/** The bytes that are hashed (SHA-512, first half) and signed. */
export const toSigned = (transaction: Payment | IouPayment | TrustSet): Uint8Array =>
  concatBytes(hexToBytes(SIGNED), hexToBytes(serialize(transaction)));
