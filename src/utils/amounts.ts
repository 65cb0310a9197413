/** Amounts as plain decimal texts: digits, at most one ".", perhaps a leading "-". */
import { BigNumber, multiplyBNByArray } from '@/utils/decimal';

/** Digits of a coin amount on screen, and its most decimals. */
export const DISPLAY_CRYPTO_DECIMALS = 8;
export const DISPLAY_FIAT_DECIMALS = 2;
/** The digit budget of ordinary amounts. */
export const NORMAL_DISPLAY_DIGITS = 8;

const NUMERIC = /^\s*[-+]?(\d+\.?\d*|\.\d+)(e[-+]?\d+)?\s*$/i;

/** The decimal that a value holds, if it holds one. `BigNumber` itself throws for a text that is no number. */
export function readDecimal(value: string | number | undefined | null): BigNumber | undefined {
  return NUMERIC.test(String(value ?? '')) ? new BigNumber(String(value)) : undefined;
}

/** 2^256 has 78 digits: no ledger counts further. */
const MOST_DIGITS = 78;

/**
 * A number that comes from outside, as a plain decimal text; nothing for what can't be one. A text without end would
 * stop the application for as long as it is computed with, and so would an exponent of a million.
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

/** The same for what can't be less than nothing: balances, prices, rates, fees. */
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

/** As people read it: eight decimals, more only where the fee is smaller. Never less than what is paid. */
export function roundFee(fee: string): string {
  const value = new BigNumber(fee);
  const shown = value.decimalPlaces(DISPLAY_CRYPTO_DECIMALS, BigNumber.ROUND_UP);
  return (value.lt('0.000001') ? value.precision(3, BigNumber.ROUND_UP) : shown).toFixed();
}

/** At most so many decimals, none of them a trailing zero. Rounds down: a maximum must not exceed the balance. */
export function removeZeros(amount: string | number, decimals: number): string {
  return readDecimal(amount)?.decimalPlaces(decimals, BigNumber.ROUND_DOWN).toFixed() ?? '0';
}

export const formatNumber = removeZeros;

/** For a figure whose fraction is set smaller. Only what is more than zero has parts. */
export function safeSplitNumberParts(value: string | number): { integerPart: string; fractionPart: string } {
  const number = readDecimal(value);
  if (!number?.gt(0)) return { integerPart: '0', fractionPart: '' };
  const [integerPart = '0', fractionPart = ''] = number.toFixed().split('.');
  return { integerPart, fractionPart };
}

type Rate = string | number | undefined | null;

/**
 * What an amount is worth in the person's currency, to the cent unless `round` is off. Nothing while a factor is
 * unknown, except where another is zero: that is worth nothing at any price.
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

/** The digits of Arabic, Persian and full-width keyboards as 0 to 9. */
export function arabicCharacterToNumberString(text: string): string {
  return text.replace(/[\u0660-\u0669\u06f0-\u06f9\uff10-\uff19]/g, digit =>
    String(digit.charCodeAt(0) & 0xf),
  );
}

/** The digits alone, as 0 to 9, whichever keyboard they were typed on. */
export const digitsOf = (text: string): string => arabicCharacterToNumberString(text).replace(/\D/g, '');
