/** Amounts of issued tokens: a mantissa of 16 digits and a power of ten, in 64 bits. */

const SMALLEST = 10n ** 15n;
const LARGEST = 10n ** 16n - 1n;
const ZERO = '8000000000000000';

export interface IouAmount {
  mantissa: bigint;
  exponent: number;
  /** As the ledger stores it, in hex. */
  encoded: string;
}

export function encodeIouAmount(value: string): IouAmount {
  const isNegative = value.startsWith('-');
  const [whole = '', fraction = ''] = value.replace('-', '').split('.');
  const digits = fraction.replace(/0+$/, '');
  let mantissa = BigInt(whole + digits);
  let exponent = -digits.length;
  if (mantissa === 0n) return { mantissa, exponent: 0, encoded: ZERO };
  while (mantissa < SMALLEST) {
    mantissa *= 10n;
    exponent -= 1;
  }
  while (mantissa > LARGEST) {
    mantissa /= 10n;
    exponent += 1;
  }
  const bits = (1n << 63n) | (isNegative ? 0n : 1n << 62n) | (BigInt(exponent + 97) << 54n) | mantissa;
  return {
    mantissa: isNegative ? -mantissa : mantissa,
    exponent,
    encoded: bits.toString(16).toUpperCase(),
  };
}

/** Cuts off digits beyond the 16 that the ledger supports. */
export function cutIouValue(value: string): string {
  let left = 16;
  let hasBegun = false;
  return value
    .replace(/\d/g, digit => {
      hasBegun ||= digit !== '0';
      if (!hasBegun) return digit;
      left -= 1;
      return left >= 0 ? digit : '0';
    })
    .replace(/(\.\d*?)0+$/, '$1')
    .replace(/\.$/, '');
}
