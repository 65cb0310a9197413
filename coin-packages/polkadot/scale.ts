/** The parts of SCALE, the encoding of Substrate chains, that transactions need. Little-endian, in hex. */
import { SDKError } from 'card-sdk/error';

type Integer = number | bigint | string;

function littleEndian(value: bigint, bytes: number): string {
  const digits = value.toString(16).padStart(bytes * 2, '0');
  if (value < 0n || digits.length > bytes * 2)
    throw new SDKError('littleEndian', `${value} does not fit ${bytes} bytes`);
  return (digits.match(/../g) ?? []).reverse().join('');
}

/** The lowest two bits of a compact number tell its length. */
const FIXED: readonly [limit: bigint, bytes: number, mode: bigint][] = [
  [1n << 6n, 1, 0n],
  [1n << 14n, 2, 1n],
  [1n << 30n, 4, 2n],
];
const MOST_BYTES = 67;

export function formatSCALECodec(integer: Integer): string {
  const value = BigInt(integer);
  if (value < 0n) throw new SDKError('formatSCALECodec', `${value} is less than nothing`);
  const fixed = FIXED.find(([limit]) => value < limit);
  if (fixed) return littleEndian(value * 4n + fixed[2], fixed[1]);
  const bytes = Math.ceil(value.toString(16).length / 2);
  if (bytes > MOST_BYTES)
    throw new SDKError('formatSCALECodec', 'input value should be less than 2 ** 536 - 1');
  return littleEndian(value * 256n + BigInt((bytes - 4) * 4 + 3), bytes + 1);
}

export const formatVersion = (version: Integer): string => littleEndian(BigInt(version), 4);

/** Longer eras are counted in another way, and shorter ones may expire too soon. */
const ERAS = { shortest: 17, longest: 4096 };

/** For how long a transaction is valid: since which block, within a period of a power of two. Always two bytes. */
export function getMortalEra(blockNumber: Integer, era: Integer): string {
  if (!(Number(era) >= ERAS.shortest && Number(era) <= ERAS.longest))
    throw new SDKError('getMortalEra', `no period of ${era} blocks`);
  const exponent = Math.ceil(Math.log2(Number(era)));
  const phase = Number(BigInt(blockNumber) % (1n << BigInt(exponent)));
  return littleEndian(BigInt(phase * 16 + exponent - 1), 2);
}
