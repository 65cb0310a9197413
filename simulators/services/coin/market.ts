/** A market that is the same for everybody who looks at the same moment, and moves like one. */
import { HOUR } from '@/utils/time';
import { seededFraction } from './random';

/** US dollars, around which the prices move. Any other symbol gets a price from its letters. */
const MEAN_PRICES: Readonly<Record<string, number>> = {
  BTC: 96_400,
  ETH: 3_420,
  BNB: 684,
  SOL: 192,
  LTC: 104,
  BCH: 462,
  ZEC: 58.4,
  AVAX: 38.2,
  KAU: 84.6,
  KAG: 0.94,
  LINK: 22.4,
  UNI: 13.1,
  ATOM: 6.82,
  DOT: 7.14,
  APT: 9.36,
  TON: 5.61,
  SUI: 4.27,
  XRP: 2.31,
  ADA: 0.912,
  // The price that its vault pays for a share.
  gtLPQD: 1.05,
  POL: 0.486,
  XLM: 0.368,
  DOGE: 0.322,
  TRX: 0.254,
  KAS: 0.118,
  SHIB: 0.0000214,
  LUNC: 0.0001073,
};

/** Tokens that stand for a coin, and how much of it each is worth. */
const BOUND: Readonly<Record<string, readonly [symbol: string, worth: number]>> = {
  WBTC: ['BTC', 1],
  LBTC: ['BTC', 1.002],
  WETH: ['ETH', 1],
};

/** Bound to the dollar: they hardly move. */
const STABLE = /^(USDT0?|USDC|DAI|RLUSD|USTC|gtLPQD|TUSD|USDD)$/;

/** Periods in hours, and how far each moves the price. */
const WAVES = [
  [7, 0.006],
  [23, 0.014],
  [89, 0.03],
  [410, 0.07],
] as const;

function priceAt(symbol: string, time: number): number {
  const [coin, worth] = BOUND[symbol] ?? [];
  if (coin && worth) return priceAt(coin, time) * worth;
  if (STABLE.test(symbol))
    return (MEAN_PRICES[symbol] ?? 1) + 0.0006 * Math.sin(time / HOUR + seededFraction(symbol) * 6);
  const mean = MEAN_PRICES[symbol] ?? 10 ** (seededFraction(symbol) * 3 - 2);
  const moved = WAVES.reduce((sum, [period, height]) => {
    const phase = seededFraction(`${symbol}/${period}`) * 2 * Math.PI;
    return sum + height * Math.sin((2 * Math.PI * time) / (period * HOUR) + phase);
  }, 0);
  return mean * Math.exp(moved);
}

/** Six digits that count, and never an exponent. */
const asText = (price: number): string =>
  price >= 1 ? price.toFixed(2) : price.toFixed(Math.min(18, 5 - Math.floor(Math.log10(price))));

export function marketOf(symbol: string, now = Date.now()) {
  const price = priceAt(symbol, now);
  return {
    priceUsd: asText(price),
    priceChangeIn24Hours: ((price / priceAt(symbol, now - 24 * HOUR) - 1) * 100).toFixed(2),
    /** The oldest first; the last one belongs to the latest whole interval. */
    priceHistory({ limit, unitHour }: { limit: number; unitHour: number }): number[] {
      const spacing = unitHour * HOUR;
      const end = Math.floor(now / spacing) * spacing;
      return Array.from({ length: limit }, (_, index) =>
        Number(asText(priceAt(symbol, end - (limit - 1 - index) * spacing))),
      );
    },
  };
}

/** The value of one US dollar in other currencies. */
export const FIAT_RATES: Readonly<Record<string, string>> = {
  USD: '1',
  EUR: '0.9214',
  GBP: '0.7886',
  JPY: '151.32',
  CNY: '7.2418',
  TWD: '32.46',
  HKD: '7.7912',
  KRW: '1392.5',
  INR: '84.37',
  AUD: '1.5341',
  CAD: '1.3987',
  CHF: '0.8829',
  SGD: '1.3412',
  NZD: '1.6873',
  THB: '34.52',
  VND: '25380',
  IDR: '15890',
  MYR: '4.4385',
  PHP: '58.61',
  BRL: '5.7934',
  MXN: '20.214',
  TRY: '34.448',
  ZAR: '18.071',
  SEK: '10.872',
  NOK: '11.041',
  DKK: '6.8723',
  PLN: '3.9874',
  CZK: '23.287',
  HUF: '377.4',
  ILS: '3.7442',
  AED: '3.6725',
  SAR: '3.7563',
  UAH: '41.36',
  RUB: '97.25',
  ARS: '1002.4',
  CLP: '974.8',
  COP: '4386',
  NGN: '1663.5',
  PKR: '277.9',
  BDT: '119.6',
  LKR: '292.1',
  KWD: '0.3073',
  BHD: '0.3769',
  AZN: '1.7002',
  CRC: '508.6',
  DOP: '60.28',
  GEL: '2.7341',
  KZT: '498.3',
  NAD: '18.069',
  RON: '4.5862',
  UYU: '42.57',
};
