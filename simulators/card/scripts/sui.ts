/**
 * Path, amount, recipient and the transaction's length; for tokens also their type and the maker's data. The
 * transaction follows, and is signed only if it pays exactly what was displayed.
 */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { splitAtToken } from '../maker/token';
import { BcsReader } from './bcs';
import { toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

/**
 * Amount, recipient and the transaction's length, 44 bytes in all. For a token, its type and the
 * maker's data follow.
 */
const HEAD_BYTES = 8 + 32 + 4;

/** The origin of a coin or value in the transaction. */
type Argument = 'gas' | `input ${bigint}` | `result ${bigint}`;

function readArgument(reader: BcsReader): Argument {
  // `length` also reads which case of a choice follows. 0 is the gas coin, 1 an input, 2 a result
  // and 3 one of several results.
  const kind = reader.length();
  if (kind === 0) return 'gas';
  const index = reader.number(2);
  // The first of several results.
  if (kind === 3 && reader.number(2) !== 0n) throw new Error('This is no payment');
  // Cases 2 and 3 get the same name, so a coin is found in `splits` whichever way the transaction
  // refers to it.
  return kind === 1 ? `input ${index}` : `result ${index}`;
}

function readType(reader: BcsReader): string {
  // Case 7 is a struct: address, module and name, joined like "0x…::module::NAME". The list of
  // type parameters after them has to be empty.
  if (reader.length() !== 7) throw new Error('This is no coin');
  const type = [reader.address(), reader.text(), reader.text()].join('::');
  if (reader.length()) throw new Error('This is no coin');
  return type;
}

/** The value of a plain input; undefined for an object, such as a coin. */
function readInput(reader: BcsReader): Uint8Array | undefined {
  const kind = reader.length();
  if (kind === 0) return reader.packed();
  // For an object, 0 means one that is owned or immutable, so shared objects are refused.
  if (reader.length() !== 0) throw new Error('Coins of nobody');
  if (kind === 1) {
    // The object's ID and version, then its digest with a length. Nothing is kept, but each byte
    // must be consumed, or the next input would be read from the wrong place.
    reader.bytes(32 + 8);
    reader.packed();
  } else {
    reader.bytes(8 + 1);
    readType(reader);
    if (reader.length() !== 0) throw new Error('Coins of somebody else');
  }
  return undefined;
}

interface Split {
  amount: bigint;
  /**
   * True if the amount was split off the gas coin, which is always SUI.
   */
  isOfGas: boolean;
  /** The type of token, where the transaction itself names it and the network checks it. */
  type?: string;
}

/** Finds the one coin that leaves: its amount and recipient. Everything else has to stay with the sender. */
function readPayment(bytes: Uint8Array) {
  const reader = new BcsReader(bytes);
  const argument = () => readArgument(reader);
  if (reader.length() !== 0 || reader.length() !== 0) throw new Error('This is no payment');
  const inputs = reader.list(() => readInput(reader));
  // "input 2" gives the third input. The gas coin, a result or a missing argument gives NaN as the
  // index, and so an empty value.
  const valueAt = (from?: Argument) => inputs[Number(from?.replace('input ', ''))] ?? new Uint8Array();
  const amountAt = (from?: Argument) => new BcsReader(valueAt(from)).number(8);
  const splits = new Map<Argument, Split>();
  const payments: (Split & { to: string })[] = [];
  const returns: string[] = [];
  // Results are numbered by the position of their command, so the counter moves on for commands
  // without a split too.
  let index = 0n;
  reader.list(() => {
    const kind = reader.length();
    if (kind === 0) {
      // Addresses have their full length with leading zeros, so they are shortened to compare with
      // "0x2".
      const name = [reader.address().replace(/^0x0+/, '0x'), reader.text(), reader.text()].join('::');
      const [type] = reader.list(() => readType(reader));
      const [coin, value] = reader.list(argument);
      // The owners are collected for now, because the sender comes after the commands in the
      // bytes.
      if (name === '0x2::coin::send_funds') returns.push(`0x${bytesToHex(valueAt(value))}`);
      else if (name === '0x2::coin::split')
        splits.set(`result ${index}`, { amount: amountAt(value), isOfGas: coin === 'gas', type });
      else if (name !== '0x2::coin::redeem_funds') throw new Error('This is no payment');
    } else if (kind === 1) {
      // Just one coin may be transferred, and an earlier command must have split it off. A whole
      // input coin has no known amount and is refused.
      const [coin, ...others] = reader.list(argument);
      const split = coin && splits.get(coin);
      if (!split || others.length) throw new Error('This is no payment');
      payments.push({ ...split, to: `0x${bytesToHex(valueAt(argument()))}` });
    } else if (kind === 2) {
      const isOfGas = argument() === 'gas';
      // The first amount is enough: `readArgument` refuses any result but the first, so further
      // coins can't be paid out.
      const [amount] = reader.list(argument);
      splits.set(`result ${index}`, { amount: amountAt(amount), isOfGas });
    } else if (kind === 3) {
      // Merging pays nobody. The arguments are read just to reach the next command.
      argument();
      reader.list(argument);
    } else throw new Error('This is no payment');
    index += 1n;
  });
  const sender = reader.address();
  const [payment, ...others] = payments;
  // There must be exactly one payment, and all funds that are sent back must go to the sender.
  if (!payment || others.length || returns.some(owner => owner !== sender))
    throw new Error('This is no payment');
  return payment;
}

/** Intent: a transaction, version 0, for Sui. */
const INTENT = Uint8Array.of(0, 0, 0);

const program = (isToken: boolean): Program => ({
  // The argument alone can't be signed, so this asks for the transaction and `more` does the work.
  argument: () => undefined,
  more(transaction, { argument }) {
    const [path, rest] = splitAtPath(argument);
    const head = rest.subarray(0, HEAD_BYTES);
    // Bytes 40 to 43 of the head are the length. Until that much has arrived, the card waits for
    // more.
    if (transaction.length < toNumber(head.subarray(40))) return undefined;
    const payment = readPayment(transaction);
    const shown = { amount: toNumber(head.subarray(0, 8)), to: `0x${bytesToHex(head.subarray(8, 40))}` };
    // The last comparison refuses a token that is split from gas, and SUI that isn't.
    if (payment.amount !== shown.amount || payment.to !== shown.to || payment.isOfGas === isToken)
      throw new Error('The transaction pays something else');
    return {
      path,
      curve: SignCurve.ED25519,
      data: blake2b(concatBytes(INTENT, transaction), { dkLen: 32 }),
      screen: [...readAmount(payment, rest.subarray(HEAD_BYTES), isToken), `to ${shown.to}`],
    };
  },
});

function readAmount({ amount, type: moved }: Split, rest: Uint8Array, isToken: boolean): string[] {
  const show = (decimals: number, symbol: string) =>
    `${formatUnits(amount, decimals).replace(/\.0$/, '')} ${symbol}`;
  if (!isToken) return [show(9, 'SUI')];
  const [type, { symbol, decimals, contract, isKnown }] = splitAtToken(rest, 32);
  const name = type.subarray(1);
  // Splits by the plain command have no type, so a token has to be split by a call that names it.
  if (moved !== new TextDecoder().decode(name)) throw new Error('The transaction moves another token');
  // The type is too long for the contract field, so the maker's data has its hash instead. The
  // first byte must equal the name's length.
  if (type[0] !== name.length || contract !== `0x${bytesToHex(blake2b(name, { dkLen: 32 }))}`)
    throw new Error('Another token');
  return [show(decimals, symbol), ...(isKnown ? [] : [`token ${new TextDecoder().decode(name)}`])];
}

export const programs: Programs = { TRANSFER: program(false), TOKEN: program(true) };
