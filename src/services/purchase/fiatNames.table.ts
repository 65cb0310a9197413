/** The currencies that coins can be bought with. Only the code is used. */
export interface FiatName {
  /** ISO 4217. */
  fiat_code: string;
  name: string;
}

/**
 * The keys become the `fiat_code` of the entries in `fiatNames`, so they must be written exactly
 * as the purchase service writes its symbols: `filterFiatList` compares the two without changing
 * case.
 */
const NAMES = {
  AUD: 'Australian Dollar',
  GBP: 'Pound Sterling',
  EUR: 'Euro',
  USD: 'US Dollar',
  SGD: 'Singapore Dollar',
  CAD: 'Canadian Dollar',
  RUB: 'Russian Ruble',
  CZK: 'Czech Koruna',
  DKK: 'Danish Krone',
  NOK: 'Norwegian Krone',
  PLN: 'Polish Złoty',
  SEK: 'Swedish Krona',
  HKD: 'Hong Kong Dollar',
  TRY: 'Turkish Lira',
  NZD: 'New Zealand Dollar',
  JPY: 'Japanese Yen',
  ARS: 'Argentine Peso',
  AED: 'UAE Dirham',
  AZN: 'Azerbaijani Manat',
  BGN: 'Bulgarian Lev',
  CLP: 'Chilean Peso',
  COP: 'Colombian Peso',
  CRC: 'Costa Rican Colón',
  CHF: 'Swiss Franc',
  DOP: 'Dominican Peso',
  GEL: 'Georgian Lari',
  HUF: 'Hungarian Forint',
  ILS: 'Israeli New Shekel',
  INR: 'Indian Rupee',
  IDR: 'Indonesian Rupiah',
  KRW: 'Korean Won',
  KZT: 'Kazakhstani Tenge',
  MDL: 'Moldovan Leu',
  MAD: 'Moroccan Dirham',
  MYR: 'Malaysian Ringgit',
  NGN: 'Nigerian Naira',
  NAD: 'Namibian Dollar',
  PHP: 'Philippine Peso',
  PEN: 'Peruvian Nuevo Sol',
  QAR: 'Qatari Riyal',
  RON: 'Romanian Leu',
  TWD: 'New Taiwan Dollar',
  UYU: 'Uruguayan Peso',
  UAH: 'Ukrainian Hryvnia',
  UZS: 'Uzbekistani Som',
  VND: 'Viet Nam Dong',
  ZAR: 'South African Rand',
  BRL: 'Brazilian Real',
  MXN: 'Mexican Peso',
  SAR: 'Saudi Riyal',
};

/**
 * Keeps the order in which the names are written above, starting with AUD, GBP and EUR. The first
 * entry is { fiat_code: 'AUD', name: 'Australian Dollar' }.
 */
export const fiatNames: readonly FiatName[] = Object.entries(NAMES).map(([fiat_code, name]) => ({
  fiat_code,
  name,
}));

/**
 * The code must match in upper case: 'EUR' gives 'Euro', but 'eur' gives undefined, as does a
 * currency that isn't in the table.
 */
export const findFiatName = (code: string): string | undefined =>
  fiatNames.find(({ fiat_code }) => fiat_code === code)?.name;
