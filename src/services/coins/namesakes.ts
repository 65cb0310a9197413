import { COIN_MAP } from '@/coins/coinConfig';
import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getTokenItemFromMap, getTokenMapValues } from '@/coins/tokenMap';
import { getFiatNarrowSymbol } from '@/utils/fiatSymbols.table';
import { lazy } from '@/utils/singleton';
import { isSameText } from '@/utils/texts';
import { getSymbolOrUndefined } from './coinLookup';

/** Others also know these coins by an earlier name. */
const ALIASES: readonly [coinType: CoinType, alias: string][] = [
  [CoinType.MATIC, 'MATIC'],
  [CoinType.TON, 'TON'],
  [CoinType.MATIC_USDT, 'USDT'],
];

export const namesOf = (symbol: string): string[] => [
  symbol,
  ...ALIASES.filter(([coinType]) => getSymbolOrUndefined(coinType) === symbol).map(([, alias]) => alias),
];

/** Cyrillic, Greek and Armenian letters, "₮" and crossed letters, and the Latin ones that look like them, in the same order. */
const STRANGE = 'АВСЕНІЈКМОРЅТУХΑΒΕΖΗΙΚΜΝΟΡΤΥΧՍՏՕԼ₮ĐŁŦØ';
const FAMILIAR = 'ABCEHIJKMOPSTYXABEZHIKMNOPTYXUSOLTDLTO';

/** Small capitals and rare alphabets, such as Cherokee and Lisu: most of their letters look like Latin ones. */
const LOOKALIKES = /[ɢɪɴʀʏʙʜʟ\u13a0-\u167f\u1d00-\u1dbf\ua4d0-\ua4ff\ua720-\ua7ff\uab30-\uabbf]/;

/** Without accents and invisible letters, which come as codes from others' texts. The last one may be cut. */
const toSeenSymbol = (symbol: string): string =>
  symbol
    .replace(/\[U\+[\dA-F]+\]|(?:\[[U+\dA-F]*)?…$/g, '')
    .trim()
    .normalize('NFKD')
    .replace(/\p{M}/gu, '')
    .toUpperCase()
    .replace(/./gu, letter => FAMILIAR[STRANGE.indexOf(letter)] ?? letter);

/** Anybody can make a token with the name of a better-known one: whether its chain has such a one. */
export function hasNamesake(symbol: string, coinType: CoinType): boolean {
  if (!isToken(coinType) || getTokenItemFromMap(coinType)) return false;
  const mainCoin = getMainCoin(coinType);
  const official = getTokenMapValues().filter(({ mainCoinType }) => mainCoinType === mainCoin);
  const seen = toSeenSymbol(symbol);
  return [getSymbolOrUndefined(mainCoin) ?? '', ...official.map(token => token.symbol)]
    .flatMap(namesOf)
    .some(name => isSameText(name, seen));
}

const wordsOf = (text: string): string[] => toSeenSymbol(text).split(/[^\p{L}\p{N}]+/u);

/** Made once: each row of a history asks. */
const getKnown = lazy(() => {
  const coins = [...Object.values(COIN_MAP), ...getTokenMapValues()];
  return {
    symbols: new Set(coins.flatMap(({ symbol }) => namesOf(symbol).map(toSeenSymbol))),
    names: new Set(['ETHER', 'TETHER', ...coins.map(({ name }) => wordsOf(name).join(''))]),
  };
});

/**
 * Whether one of these words looks like the symbol of any coin or official token, or all of them like its name or a currency.
 * Strangers choose the names of what they make.
 */
export function hasKnownSymbol(text: string): boolean {
  const { symbols, names } = getKnown();
  const words = wordsOf(text);
  const whole = words.join('');
  const isCurrency =
    /^[\p{Sc}\d\s.,]*\p{Sc}[\d\s.,]*$/u.test(text) ||
    getFiatNarrowSymbol(whole) !== whole ||
    // Such as "PYUSD".
    words.some(word => /^USD|USD$/.test(word));
  const isName = isCurrency || names.has(whole) || LOOKALIKES.test(text);
  return isName || [...words, whole].some(word => symbols.has(word));
}
