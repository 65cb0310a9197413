/**
 * The symbols of currencies: the unique one, such as "US$", and the short one. Currencies without a symbol use their
 * code.
 */
const SIGNS: Readonly<Record<string, readonly [symbol: string, narrow: string]>> = {
  ARS: ['ARS', '$'],
  AUD: ['A$', '$'],
  AZN: ['AZN', '₼'],
  BRL: ['R$', 'R$'],
  CAD: ['CA$', '$'],
  CLP: ['CLP', '$'],
  CNY: ['CN¥', '¥'],
  COP: ['COP', '$'],
  CRC: ['CRC', '₡'],
  CZK: ['CZK', 'Kč'],
  DKK: ['DKK', 'kr'],
  DOP: ['DOP', '$'],
  EUR: ['€', '€'],
  GBP: ['£', '£'],
  GEL: ['GEL', '₾'],
  HKD: ['HK$', '$'],
  HUF: ['HUF', 'Ft'],
  IDR: ['IDR', 'Rp'],
  ILS: ['₪', '₪'],
  INR: ['₹', '₹'],
  JPY: ['¥', '¥'],
  KRW: ['₩', '₩'],
  KZT: ['KZT', '₸'],
  MXN: ['MX$', '$'],
  MYR: ['MYR', 'RM'],
  NAD: ['NAD', '$'],
  NGN: ['NGN', '₦'],
  NOK: ['NOK', 'kr'],
  NZD: ['NZ$', '$'],
  PHP: ['₱', '₱'],
  PLN: ['PLN', 'zł'],
  RON: ['RON', 'lei'],
  RUB: ['RUB', '₽'],
  SEK: ['SEK', 'kr'],
  SGD: ['SGD', '$'],
  THB: ['THB', '฿'],
  TRY: ['TRY', '₺'],
  TWD: ['NT$', '$'],
  UAH: ['UAH', '₴'],
  USD: ['$', '$'],
  UYU: ['UYU', '$'],
  VND: ['₫', '₫'],
  ZAR: ['ZAR', 'R'],
};

/** The text before an amount, such as "USD". */
export const getFiatSymbol = (name: string): string => SIGNS[name]?.[0] ?? name;

export const getFiatNarrowSymbol = (name: string): string => SIGNS[name]?.[1] ?? name;
