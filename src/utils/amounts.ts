/** Amounts as plain decimal texts: digits, at most one ".", perhaps a leading "-". */
import { BigNumber, multiplyBNByArray } from '@/utils/decimal';

/** The most digits and decimals of a coin amount on screen. */
export const DISPLAY_CRYPTO_DECIMALS = 8;
export const DISPLAY_FIAT_DECIMALS = 2;
/** The digit budget of ordinary amounts. */
export const NORMAL_DISPLAY_DIGITS = 8;

const NUMERIC = /^\s*[-+]?(\d+\.?\d*|\.\d+)(e[-+]?\d+)?\s*$/i;

/** Undefined if the value isn't a number, for which `BigNumber` itself would throw. */
export function readDecimal(value: string | number | undefined | null): BigNumber | undefined {
  return NUMERIC.test(String(value ?? '')) ? new BigNumber(String(value)) : undefined;
}

/** 2^256 has 78 digits, and no blockchain uses larger numbers. */
const MOST_DIGITS = 78;

/**
 * Reads a number from an untrusted source as a plain decimal text. Undefined if it's invalid. The length is limited,
 * because computing with a huge text or an exponent of a million would freeze the app.
 */
export function readForeignNumber(value: string | number | bigint | null | undefined): string | undefined {
  if (value === null || value === undefined) return undefined;
  if (typeof value === 'bigint' && BigInt.asIntN(MOST_DIGITS * 4, value) !== value) return undefined;
  const written = String(value);
  if (written.length > 2 * MOST_DIGITS) return undefined;
  const number = readDecimal(written);
  if (!number?.isFinite() || Math.abs(number.e ?? 0) >= MOST_DIGITS) return undefined;
  const text = number.toFixed();
  return text.replace(/\D/g, '').length <= MOST_DIGITS ? text : undefined;
}

/** The same for values that can't be negative: balances, prices, rates and fees. */
export function readForeignAmount(value: string | number | bigint | null | undefined): string | undefined {
  const text = readForeignNumber(value);
  return text?.startsWith('-') ? undefined : text;
}

/**
 * Drops decimals until integer and fraction together have at most `budget` characters, then trailing zeros. The
 * integer part is never shortened: 12345.6789012 with 8 gives 12345.678.
 */
export function cutTooLongDecimal(text: string, budget = 12): string {
  const [integer = '', fraction] = text.split('.');
  if (fraction === undefined) return text;
  const kept = fraction.slice(0, Math.max(0, budget - integer.length)).replace(/0+$/, '');
  return kept ? `${integer}.${kept}` : integer;
}

/** Eight decimals, or more if the fee is smaller. Rounded up, so that the real fee is never higher. */
export function roundFee(fee: string): string {
  const value = new BigNumber(fee);
  const shown = value.decimalPlaces(DISPLAY_CRYPTO_DECIMALS, BigNumber.ROUND_UP);
  return (value.lt('0.000001') ? value.precision(3, BigNumber.ROUND_UP) : shown).toFixed();
}

/**
 * Limits the number of decimals and removes trailing zeros. Rounds down, so that a maximum never exceeds the balance.
 */
export function removeZeros(amount: string | number, decimals: number): string {
  return readDecimal(amount)?.decimalPlaces(decimals, BigNumber.ROUND_DOWN).toFixed() ?? '0';
}

export const formatNumber = removeZeros;

/** For amounts whose decimals are shown smaller. Amounts that aren't positive are shown as 0. */
export function safeSplitNumberParts(value: string | number): { integerPart: string; fractionPart: string } {
  const number = readDecimal(value);
  if (!number?.gt(0)) return { integerPart: '0', fractionPart: '' };
  const [integerPart = '0', fractionPart = ''] = number.toFixed().split('.');
  return { integerPart, fractionPart };
}

type Rate = string | number | undefined | null;

/**
 * The value of an amount in the user's currency, to the cent unless `round` is false. Undefined if a factor is unknown,
 * except when another one is zero.
 */
export function convertAmountToFiat(
  amount: Rate,
  usdRate: Rate,
  fiatRate: Rate,
  round = true,
): string | undefined {
  const factors = [amount, usdRate, fiatRate].map(readDecimal);
  const known = factors.filter(factor => factor !== undefined);
  if (known.length < factors.length && !known.some(factor => factor.isZero())) return undefined;
  return multiplyBNByArray(known, round ? DISPLAY_FIAT_DECIMALS : undefined);
}

export function convertToFiatPrice(usdPrice: Rate, fiatRate: Rate): string | undefined {
  return convertAmountToFiat('1', usdPrice, fiatRate, false);
}

export const isDecimalPlacesTooLong = (decimalPlaces: number, text: string): boolean =>
  (text.split('.')[1]?.length ?? 0) > decimalPlaces;

export const isStartWithDecimal = (text: string): boolean => text.startsWith('.');

export const isStartWithZeroWithoutDecimal = (text: string): boolean =>
  text.startsWith('0') && !text.includes('.');

/** Converts the digits of Arabic, Persian and full-width keyboards to 0 to 9. */
export function arabicCharacterToNumberString(text: string): string {
  return text.replace(/[\u0660-\u0669\u06f0-\u06f9\uff10-\uff19]/g, digit =>
    String(digit.charCodeAt(0) & 0xf),
  );
}

/** Removes everything except digits, and converts them to 0 to 9. */
export const digitsOf = (text: string): string => arabicCharacterToNumberString(text).replace(/\D/g, '');
