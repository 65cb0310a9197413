/** Between the plain decimal texts of the application and the way in which people write numbers. */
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

/** What an amount shows as, its thousands grouped. */
export function stringToLocalForDisplay(value: string | number | undefined | null): string {
  if (!value) return '0';
  // The zeros at the end of a text stay; an exponent does not.
  const text = /e/i.test(String(value)) ? (readDecimal(value)?.toFixed() ?? '') : String(value);
  const [integer = '', fraction] = text.split('.');
  if (!readDecimal(`${integer}.${fraction ?? ''}`)) return '0';
  const { decimalSeparator, groupingSeparator } = getNumberFormat();
  const isGrouped = !(deviceFacts.platform === 'android' && isEuropean());
  const grouped = isGrouped ? integer.replace(/\B(?=(\d{3})+$)/g, groupingSeparator) : integer;
  return fraction === undefined ? grouped : grouped + decimalSeparator + fraction;
}

/** What an amount field shows: never grouped, so that it reads back to the same value after every key. */
export function stringToLocal(value: string): string {
  return value.replace('.', getNumberFormat().decimalSeparator);
}

/** What may stand between the digits of an amount. Keyboards do not always have the separators of their language. */
const SEPARATORS = ".,\u066b\u066c\u060c\uff0e\uff0c'’\\s";
const EACH_SEPARATOR = new RegExp(`[${SEPARATORS}]`, 'gu');
/** These group thousands wherever they are used. */
const NEVER_A_POINT = /[\u066c'’\s]/;
/** A number with nothing around it but a unit or a currency. */
const AMOUNT = new RegExp(`^[^\\d${SEPARATORS}]*?\\s*(-?)([\\d${SEPARATORS}]*)\\D*$`, 'u');
const GROUPED = /^[1-9]\d{0,2}(\D\d{3})+$/;

/**
 * Reads an amount as a plain decimal text; undefined where nobody can tell which amount is meant. A single separator
 * is the decimal point, whichever key it was typed with. Only in a text that came as a whole may it group thousands:
 * where three digits follow each, as the language has it.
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

/** Whether a text has more decimal points than an amount can have. */
export const isDecimalPointRepeat = (text: string): boolean => readAmountText(text) === undefined;

/** Reads a text that came as a whole; what is no amount is the empty text. */
export const localStringToNumber = (text = ''): string => readAmountText(text) ?? '';

/** Stands for every figure that nobody has answered yet. */
export const UNKNOWN_AMOUNT = '–';

/** `$ 785.13`: the symbol of a currency before an amount of it, never on a line without it. */
export function getDisplayFiatAmountText(amount: string | number | undefined, symbol: string): string {
  const text = readDecimal(amount)?.toFixed(DISPLAY_FIAT_DECIMALS);
  return text === undefined ? UNKNOWN_AMOUNT : `${symbol}\u00a0${stringToLocalForDisplay(text)}`;
}

const CENT = '0.01';

/** What something is worth: "≈ $ 785.13". Less than a cent is not nothing. */
export function getWorthText(amount: string | number | undefined, symbol: string): string {
  const value = readDecimal(amount);
  return value?.gt(0) && value.lt(CENT)
    ? `<\u00a0${getDisplayFiatAmountText(CENT, symbol)}`
    : `≈\u00a0${getDisplayFiatAmountText(amount, symbol)}`;
}
