/**
 * Path, block (32 bytes), sender (21), then fee, counter and two limits in ten bytes each, and the fields of each kind.
 * The card builds the operation from them, here with Tezos' own library, and signs its hash.
 */
import '../nodeBuffer';
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { CODEC, getCodec, localForger } from '@taquito/local-forging';
import { b58Encode, encodeAddress, encodeKey, encodeKeyHash, PrefixV2 } from '@taquito/utils';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { splitAtToken } from '../maker/token';
import { toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

const number = (field: Uint8Array | undefined) => toNumber(field).toString();
/**
 * The amounts are in millionths, and formatUnits leaves ".0" behind whole ones, which is cut off
 * here: 1500000 becomes "1.5 XTZ" and 2000000 becomes "2 XTZ".
 */
const tez = (field: Uint8Array | undefined) => `${formatUnits(toNumber(field), 6).replace(/\.0$/, '')} XTZ`;

/** For a contract, the zero byte comes before the hash. */
function addressOf(field: Uint8Array = new Uint8Array()): string {
  // The field has 22 bytes. With 01 in front it is a contract, sent as 01, 00, hash, while the
  // library wants 01, hash, 00, so the second byte moves to the end. Other addresses go through as
  // they are.
  const hex = bytesToHex(field);
  return encodeAddress(hex.startsWith('01') ? `01${hex.slice(4)}${hex.slice(2, 4)}` : hex);
}

const { encoder } = getCodec(CODEC.MANAGER, localForger.protocolHash);
const { decoder } = getCodec(CODEC.PARAMETERS, localForger.protocolHash);
/** Adds the "ff" in front, which marks that there are parameters. */
const readParameters = (data: Uint8Array) => decoder(`ff${bytesToHex(data)}`);

interface Content {
  kind: string;
  [name: string]: unknown;
}

/**
 * Makes the program for one kind of operation. Behind the 93 bytes that the kinds share, it cuts
 * one field for each entry of `widths` and hands these to `read`, along with the bytes left over.
 * `read` must either refuse that rest with requireEnd or use it.
 */
const program = (
  widths: number[],
  read: (fields: Uint8Array[], rest: Uint8Array, source: string) => { content: Content; screen: string[] },
): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    let at = 0;
    const take = (width: number) => {
      // The position moves before the check, because subarray would quietly return a shorter field
      // at the end of the data. The calls depend on their order: the shared fields first, then the
      // kind's.
      at += width;
      if (at > data.length) throw new Error('The argument is too short');
      return data.subarray(at - width, at);
    };
    const [branch, source, fee, counter, gas, storage] = [32, 21, 10, 10, 10, 10].map(take);
    const fields = widths.map(take);
    const sender = encodeKeyHash(bytesToHex(source ?? new Uint8Array()));
    const { content, screen } = read(fields, data.subarray(at), sender);
    const operation = {
      source: sender,
      fee: number(fee),
      counter: number(counter),
      gas_limit: number(gas),
      storage_limit: number(storage),
      ...content,
    };
    const block = b58Encode(bytesToHex(branch ?? new Uint8Array()), PrefixV2.BlockHash);
    const forged = hexToBytes(encoder({ branch: block, contents: [operation] }));
    // The byte 3 marks an operation among the things that Tezos keys sign. It goes into the hash
    // but isn't part of the forged operation.
    const digest = blake2b(concatBytes(Uint8Array.of(3), forged), { dkLen: 32 });
    return { path, curve: SignCurve.ED25519, data: digest, screen };
  },
});

/**
 * For kinds without parameters: left-over bytes would otherwise leave no trace in the hash or on
 * the screen.
 */
function requireEnd(rest: Uint8Array): void {
  if (rest.length) throw new Error('The argument is too long');
}

const prim = (name: string, ...args: object[]) => (args.length ? { prim: name, args } : { prim: name });
/**
 * Fails unless the two values on top of the stack are equal. The nested lists are sequences of
 * their own in the encoded script, so flattening them would change the bytes and thus the hash.
 */
const requireEqual = [[prim('COMPARE'), prim('EQ')], prim('IF', [], [[prim('UNIT'), prim('FAILWITH')]])];
/** "manager.tz", as its network has published it. */
const managerCode = [
  prim(
    'parameter',
    prim(
      'or',
      { ...prim('lambda', prim('unit'), prim('list', prim('operation'))), annots: ['%do'] },
      { ...prim('unit'), annots: ['%default'] },
    ),
  ),
  prim('storage', prim('key_hash')),
  prim('code', [
    [[prim('DUP'), prim('CAR'), prim('DIP', [prim('CDR')])]],
    prim(
      'IF_LEFT',
      [
        prim('PUSH', prim('mutez'), { int: '0' }),
        prim('AMOUNT'),
        requireEqual,
        [prim('DIP', [prim('DUP')]), prim('SWAP')],
        ...['IMPLICIT_ACCOUNT', 'ADDRESS', 'SENDER'].map(name => prim(name)),
        requireEqual,
        ...['UNIT', 'EXEC', 'PAIR'].map(name => prim(name)),
      ],
      [prim('DROP'), prim('NIL', prim('operation')), prim('PAIR')],
    ),
  ]),
];

/**
 * 117 bytes. The 36 is the width that TOKEN also passes to splitAtToken, so the two must change
 * together.
 */
const TOKEN_BYTES = 9 + 36 + 72;

export const programs: Programs = {
  TRANSACTION: program([10, 22], ([amount, to], rest) => {
    requireEnd(rest);
    const destination = addressOf(to);
    return {
      content: { kind: 'transaction', amount: number(amount), destination },
      screen: [tez(amount), `to ${destination}`],
    };
  }),
  REVEAL: program([33], ([key = new Uint8Array()], rest) => {
    requireEnd(rest);
    const public_key = encodeKey(bytesToHex(key));
    return { content: { kind: 'reveal', public_key }, screen: ['Reveal', public_key] };
  }),
  ORIGINATION: program([10], ([balance], rest, source) => {
    requireEnd(rest);
    // The sender's address becomes the new contract's storage, the key hash against which the code
    // compares who calls it.
    const script = { code: managerCode, storage: { string: source } };
    return {
      content: { kind: 'origination', balance: number(balance), script },
      screen: ['New account', tez(balance)],
    };
  }),
  DELEGATION: program([21], ([to = new Uint8Array()], rest) => {
    requireEnd(rest);
    const delegate = encodeKeyHash(bytesToHex(to));
    return { content: { kind: 'delegation', delegate }, screen: ['Delegate', `to ${delegate}`] };
  }),
  UNDELEGATION: program([], (_fields, rest) => {
    requireEnd(rest);
    // A delegation without a `delegate` withdraws the present one.
    return { content: { kind: 'delegation' }, screen: ['Undelegate'] };
  }),
  SMART: program([10, 22], ([amount, to], rest) => {
    const destination = addressOf(to);
    const parameters = readParameters(rest);
    return {
      content: { kind: 'transaction', amount: number(amount), destination, parameters },
      screen: ['Smart contract', tez(amount), `to ${destination}`],
    };
  }),
  TOKEN: program([1, 10, 22, 22, TOKEN_BYTES], ([, amount, contract, to, tokenPart], rest) => {
    const [, token] = splitAtToken(tokenPart ?? new Uint8Array(), 36);
    const destination = addressOf(contract);
    const recipient = addressOf(to);
    const parameters = readParameters(rest);
    const told = JSON.stringify(parameters);
    // The amount and recipient on the screen come from fields of their own, which don't enter the
    // operation, so both must turn up in the decoded parameters. The quotes make the amount match
    // as a whole: 5 is not found in "50".
    if (![recipient, `"${number(amount)}"`].every(part => told.includes(part)))
      throw new Error('The contract is told something else');
    // The operation itself moves no XTZ; the token amount is in the parameters.
    return {
      content: { kind: 'transaction', amount: '0', destination, parameters },
      screen: [
        `${formatUnits(toNumber(amount), token.decimals).replace(/\.0$/, '')} ${token.symbol}`,
        `to ${recipient}`,
        ...(token.isKnown ? [] : [`token ${destination}`]),
      ],
    };
  }),
};
