/** Contract parameters in Tezos' binary form. Values only, no code. */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

export type Micheline =
  | { int: string }
  | { string: string }
  | { bytes: string }
  | { prim: string; args?: readonly Micheline[] }
  | readonly Micheline[];

export interface Parameters {
  entrypoint: string;
  value: Micheline;
}

const byte = (value: number): string => value.toString(16).padStart(2, '0');

export const withLength = (hex: string, bytes = 4): string =>
  (hex.length / 2).toString(16).padStart(bytes * 2, '0') + hex;

/** Seven bits per byte, lowest first. The highest bit is set if another byte follows. */
export function natural(value: string | bigint): string {
  const number = BigInt(value);
  if (number < 0n) throw new RangeError(`${value} is below zero`);
  const rest = number >> 7n;
  return byte(Number(number & 127n) + (rest ? 128 : 0)) + (rest ? natural(rest) : '');
}

/** A number that may be negative: the first byte has only six bits of it, and the sign in the next bit. */
function integer(value: string): string {
  const number = BigInt(value);
  const size = number < 0n ? -number : number;
  const rest = size >> 6n;
  const first = Number(size & 63n) + (number < 0n ? 64 : 0) + (rest ? 128 : 0);
  return byte(first) + (rest ? natural(rest) : '');
}

const PRIMITIVES: Record<string, number> = {
  False: 3,
  Elt: 4,
  Left: 5,
  None: 6,
  Pair: 7,
  Right: 8,
  Some: 9,
  True: 10,
  Unit: 11,
};

export function encode(value: Micheline): string {
  if (Array.isArray(value)) return `02${withLength(value.map(encode).join(''))}`;
  if ('int' in value) return `00${integer(value.int)}`;
  if ('string' in value) return `01${withLength(bytesToHex(utf8ToBytes(value.string)))}`;
  if ('bytes' in value) return `0a${withLength(value.bytes)}`;
  const { prim, args = [] } = value as Extract<Micheline, { prim: string }>;
  const primitive = PRIMITIVES[prim];
  if (primitive === undefined) throw new Error(`No value: ${prim}`);
  const inner = args.map(encode).join('');
  if (args.length > 2) return `09${byte(primitive)}${withLength(inner)}${withLength('')}`;
  return byte(3 + 2 * args.length) + byte(primitive) + inner;
}

const ENTRYPOINTS = ['default', 'root', 'do', 'set_delegate', 'remove_delegate'];

export function parameterToHex({ entrypoint, value }: Parameters): string {
  const known = ENTRYPOINTS.indexOf(entrypoint);
  const name = known < 0 ? `ff${withLength(bytesToHex(utf8ToBytes(entrypoint)), 1)}` : byte(known);
  return name + withLength(encode(value));
}
