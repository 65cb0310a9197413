/**
 * Path, then the parts of the transaction in fields of fixed widths, and the encoded inputs at the end. The card builds
 * the transaction's body from them, and signs its hash.
 */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58, bech32 } from '@scure/base';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { readCardanoToken } from '../maker/cardanoToken';
import { toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

const EMPTY = new Uint8Array();
const hex = (text: string) => hexToBytes(text);

/** Reads fields one after the other. */
class Reader {
  #at = 0;
  constructor(readonly data: Uint8Array) {}
  take(length: number): Uint8Array {
    const field = this.data.subarray(this.#at, this.#at + length);
    // `subarray` doesn't fail beyond the end but returns fewer bytes, so a cut-off argument is
    // noticed only by this comparison.
    if (field.length !== length) throw new Error('The argument is too short');
    this.#at += length;
    return field;
  }
  /** Reads a field that is padded with zeros, without its padding. */
  filled(lengthBytes: number, width: number): Uint8Array {
    const length = Number(toNumber(this.take(lengthBytes)));
    // Takes the whole width whatever the length says, so that the next field starts at its fixed
    // place.
    return this.take(width).subarray(0, length);
  }
  /** A CBOR number. The first byte is its length minus one. */
  number(): Uint8Array {
    // Takes ten bytes in all. 00 05 and eight more bytes give 05; 02 19 01 00 and six more give 19
    // 01 00, which is the number 256 as it stands in the body.
    const length = (this.take(1)[0] ?? 0) + 1;
    return this.take(9).subarray(0, length);
  }
  rest = () => this.data.subarray(this.#at);
}

/**
 * A single byte is the value itself. Longer numbers start with a byte that tells only their width:
 * 19 01 00 is read as 01 00, so 256.
 */
const numberOf = (number: Uint8Array): bigint =>
  number.length === 1 ? BigInt(number[0] ?? 0) : toNumber(number.subarray(1));
/**
 * Six decimals: 1500000 is shown as 1.5 ADA, and 2000000 as 2 ADA.
 */
const ada = (number: Uint8Array) => `${formatUnits(numberOf(number), 6).replace(/\.0$/, '')} ADA`;

function addressText(address: Uint8Array, type: number): string {
  if (type === 0) return base58.encode(address);
  // The limit replaces the library's default of 90 characters: an address of 57 bytes takes 103.
  return bech32.encode('addr', bech32.toWords(address), 200);
}

/**
 * CBOR keeps lengths below 24 in the first byte, so 20 bytes start with 54. Longer strings have a
 * length byte: 28 bytes start with 58 1c. One such byte is enough for at most 255 bytes.
 */
const byteString = (bytes: Uint8Array) =>
  concatBytes(
    bytes.length < 24
      ? Uint8Array.of(0x40 + bytes.length)
      : hex(`58${bytesToHex(Uint8Array.of(bytes.length))}`),
    bytes,
  );
/**
 * A map of two entries: key 0 is the address and key 1 the value, which must already be CBOR.
 */
const output = (address: Uint8Array, value: Uint8Array) =>
  concatBytes(hex('a200'), byteString(address), hex('01'), value);

/**
 * Parts of the body that are encoded already. `inputs` and `certificate` bring their own map keys;
 * `sign` writes those of the others.
 */
interface Common {
  outputs: Uint8Array[];
  fee: Uint8Array;
  ttl: Uint8Array;
  inputs: Uint8Array;
  certificate?: Uint8Array;
}

/** Allows only a list of inputs (transaction ID and index) here: bytes after it could add outputs that nobody was shown. */
function requireInputs(inputs: Uint8Array): void {
  // The leading 00 is the map key of the inputs. The list's head follows, then for each input a
  // pair of a 32-byte ID and an index. The anchors make the match fail if anything else comes
  // before or after.
  const [, count = '', list = ''] =
    /^00(8.|98..|99.{4})((825820.{64}(0.|1[0-7]|18..|19.{4}|1a.{8}))+)$/.exec(bytesToHex(inputs)) ?? [];
  // The count is hexadecimal: 83 gives 3, and 9812 gives 18. Without a match it is NaN, which
  // equals nothing, so the comparison below throws in that case too.
  const expected = Number.parseInt(count.length > 2 ? count.slice(2) : count.slice(1), 16);
  if (list.match(/825820.{64}(0.|1[0-7]|18..|19.{4}|1a.{8})/g)?.length !== expected)
    throw new Error('These are no inputs');
}

function sign(path: Uint8Array, { outputs, fee, ttl, inputs, certificate }: Common, screen: string[]) {
  requireInputs(inputs);
  // A map with the keys 0 to 3 in ascending order, and a fifth entry if there is a certificate;
  // the first byte must state that number. The byte after key 1 is the head of the output list: 81
  // for one output, 82 with change.
  const body = concatBytes(
    Uint8Array.of(certificate ? 0xa5 : 0xa4),
    inputs,
    Uint8Array.of(1, 0x80 + outputs.length),
    ...outputs,
    Uint8Array.of(2),
    fee,
    Uint8Array.of(3),
    ttl,
    certificate ?? EMPTY,
  );
  return { path, curve: SignCurve.BIP32ED25519, data: blake2b(body, { dkLen: 32 }), screen };
}

function readChange(reader: Reader): Uint8Array[] {
  // Both fields are read even if there is no change, because the reader has to pass them. A length
  // of zero for the address means no change output.
  const address = reader.filled(1, 90);
  const value = reader.filled(2, 2048);
  return address.length ? [output(address, value)] : [];
}

/** `showsAmount` is false for amounts that are too long for the screen. */
const transfer = (hasToken: boolean, showsAmount = true): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    const reader = new Reader(data);
    const change = readChange(reader);
    const [type = 0] = reader.take(1);
    const address = reader.filled(1, 90);
    const coins = reader.number();
    let value = coins;
    const screen = [ada(coins), `to ${addressText(address, type)}`];
    if (hasToken) {
      const { symbol, decimals, policyId, nameItem, isKnown } = readCardanoToken(reader.take(144));
      const units = reader.number();
      // With a token, the value is a pair: the coins, and a map from policy to a map from name to
      // units. 58 1c announces the 28 bytes of the policy ID.
      value = concatBytes(hex('82'), coins, hex('a1581c'), policyId, hex('a1'), nameItem, units);
      const amount = formatUnits(numberOf(units), decimals).replace(/\.0$/, '');
      // The token takes the place of the ADA amount on the screen. The policy ID is added for
      // unknown tokens, as their symbol alone doesn't identify them.
      screen[0] = showsAmount ? `${amount} ${symbol}` : symbol;
      if (!isKnown) screen.push(`token ${bytesToHex(policyId)}`);
    }
    // The order matters here and below: each call moves the reader on, and what is left after the
    // last one counts as the inputs.
    const [fee, ttl] = [reader.number(), reader.number()];
    const outputs = [output(address, value), ...change];
    return sign(path, { outputs, fee, ttl, inputs: reader.rest() }, screen);
  },
});

/** The data after the stake key's hash, and the part of the body that it becomes. */
const staking = (
  verb: string,
  certify: (keyHash: Uint8Array, reader: Reader) => (Uint8Array | string)[],
): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    const reader = new Reader(data);
    const outputs = readChange(reader);
    const [fee, ttl] = [reader.number(), reader.number()];
    // `certify` has to read its own fields before `rest` is called, or they would be taken for
    // inputs.
    const parts = certify(reader.take(28), reader);
    const certificate = concatBytes(...parts.map(part => (typeof part === 'string' ? hex(part) : part)));
    return sign(path, { outputs, fee, ttl, inputs: reader.rest(), certificate }, [verb, `fee ${ada(fee)}`]);
  },
});

/**
 * Only for ASCII texts of up to 23 characters, whose length fits into the first byte: "address"
 * starts with 67.
 */
const cborText = (text: string) => concatBytes(Uint8Array.of(0x60 + text.length), utf8ToBytes(text));

/**
 * The hex strings of the staking programs are CBOR around the key hash. They start with the
 * entry's key in the body: 04 for certificates, 05 for withdrawals. In 048182008200581c, 81 is a
 * list of one certificate, 82 00 a pair of kind 0, 82 00 a credential that is a key, and 58 1c the
 * head of its 28 bytes.
 */
export const programs: Programs = {
  TRANSFER: transfer(false),
  TOKEN_TRANSFER: transfer(true),
  TOKEN_TRANSFER_BLIND: transfer(true, false),
  REGISTER: staking('Register stake key', key => ['048182008200581c', key]),
  REGISTER_AND_DELEGATE: staking('Register and delegate', (key, reader) => [
    '048282008200581c',
    key,
    '83028200581c',
    key,
    '581c',
    reader.take(28),
  ]),
  DELEGATE: staking('Delegate', (key, reader) => ['048183028200581c', key, '581c', reader.take(28)]),
  DEREGISTER: staking('Deregister stake key', key => ['048182018200581c', key]),
  WITHDRAW: staking('Withdraw rewards', (key, reader) => ['05a1581de1', key, reader.number()]),
  ABSTAIN: staking('Always abstain', key => ['04d901028183098200581c', key, '8102']),
  /** Signs a text in its CIP-8 form, which contains the signer's address and the text. */
  MESSAGE: {
    argument(argument) {
      const [path, data] = splitAtPath(argument);
      const reader = new Reader(data);
      const address = reader.filled(1, 90);
      const head = reader.take(3);
      const text = reader.rest();
      const header = concatBytes(hex('a20127'), cborText('address'), byteString(address));
      // `head` is the CBOR head of the text, padded with zeros in front to three bytes: 00 58 20
      // becomes 58 20, for a text of 32 bytes.
      const payload = concatBytes(head.subarray(head.findIndex(byte => byte !== 0)), text);
      // A list of four: the context, the protected header as a byte string, an empty byte string
      // (40) and the payload. It is signed as it is, not hashed first as transactions are.
      const message = concatBytes(hex('84'), cborText('Signature1'), byteString(header), hex('40'), payload);
      const screen = ['Sign message', new TextDecoder().decode(text)];
      return { path, curve: SignCurve.BIP32ED25519, data: message, screen };
    },
  },
};
