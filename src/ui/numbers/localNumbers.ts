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

/** The characters that people type for the decimal point: keyboards do not always have the one of the language. */
function decimalPoints(): string {
  const { decimalSeparator, groupingSeparator } = getNumberFormat();
  if (isEuropean()) return `.,${decimalSeparator}`;
  return groupingSeparator === '.' ? decimalSeparator : `.${decimalSeparator}`;
}

export function isDecimalPointRepeat(text: string): boolean {
  const points = decimalPoints();
  return [...text].filter(character => points.includes(character)).length > 1;
}

/** Reads what was typed. Of several decimal points the last one counts; everything that is no number goes. */
export function localStringToNumber(text = ''): string {
  const points = decimalPoints();
  const characters = [...arabicCharacterToNumberString(text)];
  const lastPoint = characters.findLastIndex(character => points.includes(character));
  return characters
    .map((character, index) => {
      if (index === lastPoint) return '.';
      return /\d/.test(character) || (character === '-' && index === 0) ? character : '';
    })
    .join('');
}

/** `$ 785.13`: the symbol of a currency before an amount of it. */
export function getDisplayFiatAmountText(amount: string | number | undefined, symbol: string): string {
  const text = readDecimal(amount)?.toFixed(DISPLAY_FIAT_DECIMALS) ?? '0.00';
  return `${symbol} ${stringToLocalForDisplay(text)}`;
}
