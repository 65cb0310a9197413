/** Converts between decimal strings and the user's number format. */
import { deviceFacts } from '@/platform/device';
import { getNumberFormat, getPhoneLocales } from '@/platform/locale';
import { arabicCharacterToNumberString, DISPLAY_FIAT_DECIMALS, readDecimal } from '@/utils/amounts';

const EUROPEAN = new Set([
  'de',
  'fr',
  'es',
  'it',
  'pt',
  'nl',
  'ru',
  'tr',
  'pl',
  'cs',
  'sv',
  'da',
  'nb',
  'fi',
  'el',
  'hu',
  'ro',
  'uk',
]);

const isEuropean = () => EUROPEAN.has(getPhoneLocales()[0]?.languageCode ?? '');

/** Formats an amount with thousands separators. */
export function stringToLocalForDisplay(value: string | number | undefined | null): string {
  if (!value) return '0';
  // Trailing zeros are kept, but exponents are expanded.
  const text = /e/i.test(String(value)) ? (readDecimal(value)?.toFixed() ?? '') : String(value);
  const [integer = '', fraction] = text.split('.');
  if (!readDecimal(`${integer}.${fraction ?? ''}`)) return '0';
  const { decimalSeparator, groupingSeparator } = getNumberFormat();
  const isGrouped = !(deviceFacts.platform === 'android' && isEuropean());
  const grouped = isGrouped ? integer.replace(/\B(?=(\d{3})+$)/g, groupingSeparator) : integer;
  return fraction ? grouped + decimalSeparator + fraction : grouped;
}

/** Formats a value for an input. Without thousands separators, so that it can be read back after each key. */
export function stringToLocal(value: string): string {
  return value.replace('.', getNumberFormat().decimalSeparator);
}

/** Possible separators in an amount. Some keyboards don't have those of their language. */
const SEPARATORS = ".,\u066b\u066c\u060c\uff0e\uff0c\u3001\u3002\uff61'’\\s";
const EACH_SEPARATOR = new RegExp(`[${SEPARATORS}]`, 'gu');
/** In pasted text, these separate thousands in any language. */
const MAY_GROUP = /[\uff0c\u3001]/;
/** These are always thousands separators. */
const NEVER_A_POINT = /[\u066c'’\s]/;
/** A number, optionally with a unit or currency. */
const AMOUNT = new RegExp(`^[^\\d${SEPARATORS}]*?\\s*(-?)([\\d${SEPARATORS}]*)\\D*$`, 'u');
/** In threes, or as in India: "12,34,567". */
const GROUPED = /^[1-9]\d{0,2}(\D\d{3})+$|^[1-9]\d?(,\d\d)+,\d{3}$/;

/**
 * Reads an amount as a decimal string. Undefined if it is ambiguous. A single separator is the decimal point,
 * whichever character was typed. Only in pasted text can it separate thousands: if three digits follow each,
 * and if the language uses it that way.
 */
export function readAmountText(text: string, isTyped = false): string | undefined {
  const [, sign = '', body] = AMOUNT.exec(arabicCharacterToNumberString(text)) ?? [];
  if (body === undefined) return undefined;
  const number = body.trim();
  const separators = number.match(EACH_SEPARATOR) ?? [];
  const last = separators.at(-1);
  if (last === undefined) return sign + number;

  const kinds = new Set(separators).size;
  const { decimalSeparator, groupingSeparator } = getNumberFormat();
  const mayGroup =
    separators.length > 1 ||
    MAY_GROUP.test(last) ||
    NEVER_A_POINT.test(last) ||
    (last === groupingSeparator && last !== decimalSeparator);
  if (!isTyped && kinds === 1 && mayGroup && GROUPED.test(number)) return sign + number.replace(/\D/g, '');

  const [integer = '', fraction = ''] = [
    number.slice(0, number.lastIndexOf(last)),
    number.split(last).at(-1),
  ];
  const isSound =
    /^\d*$/.test(integer) || (!isTyped && kinds === 2 && !integer.includes(last) && GROUPED.test(integer));
  if (NEVER_A_POINT.test(last) || !isSound) return undefined;
  return `${sign}${integer.replace(/\D/g, '')}.${fraction}`;
}

/** Whether a text has too many decimal points for an amount. */
export const isDecimalPointRepeat = (text: string): boolean => readAmountText(text) === undefined;

/** Reads a pasted text. Returns an empty string if it isn't an amount. */
export const localStringToNumber = (text = ''): string => readAmountText(text) ?? '';

/** Shown for all amounts that aren't known yet. */
export const UNKNOWN_AMOUNT = '–';

/** `$ 785.13`: the currency's symbol and the amount, always on one line. */
export function getDisplayFiatAmountText(
  amount: string | number | undefined,
  symbol: string,
  decimals = DISPLAY_FIAT_DECIMALS,
): string {
  const text = readDecimal(amount)?.toFixed(decimals);
  return text === undefined ? UNKNOWN_AMOUNT : `${symbol}\u00a0${stringToLocalForDisplay(text)}`;
}

const CENT = '0.01';

/** The approximate value: "≈ $ 785.13". Values below a cent aren't shown as zero. */
export function getWorthText(amount: string | number | undefined, symbol: string): string {
  const value = readDecimal(amount);
  return value?.gt(0) && value.lt(CENT)
    ? `<\u00a0${getDisplayFiatAmountText(CENT, symbol)}`
    : `≈\u00a0${getDisplayFiatAmountText(amount, symbol)}`;
}
