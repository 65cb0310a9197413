/*
 * Checks how the swap screen picks, swaps and lists its coins, and what it says about a balance
 * that is too small. Most cases call pure functions with handmade coins, so the order of a list
 * and the balances in it decide the outcome. The cases about copies use a token at a made-up
 * contract address next to the real USDT.
 */
import { expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { foreignText } from '@/utils/foreignText';
import { getBalanceErrorText } from './balanceWarning';
import {
  CoinSelectorType,
  chooseCoin,
  choosePair,
  dropCopies,
  ExchangeUiCoinItemsMapper,
  type SwapCoin,
} from './swapCoins';

/**
 * `isUserAdded` is true, so `canPayWith` accepts these coins without looking any further.
 */
const coin = (coinType: CoinType): SwapCoin => ({ coinType, name: '', symbol: '', isUserAdded: true });
const [eth, btc, sol] = [CoinType.ETH, CoinType.BTC86, CoinType.SOL].map(coin) as [
  SwapCoin,
  SwapCoin,
  SwapCoin,
];
const paid = { ...eth, balance: '2' };
const { Pay, Get } = CoinSelectorType;

// The wanted coin is taken out first, then the first coin with a balance pays, or else the first
// one left. With ETH wanted from ETH, BTC and SOL, BTC pays. A wanted coin that isn't listed is
// ignored, and a single coin makes no pair.
test.each([
  [[eth, btc, sol], undefined, { pay: eth, get: btc }],
  [[eth, btc, sol], CoinType.ETH, { pay: btc, get: eth }],
  [[eth, btc, sol], CoinType.SOL, { pay: eth, get: sol }],
  [[eth, btc], CoinType.SOL, { pay: eth, get: btc }],
  [[eth], undefined, {}],
  // Without prices, any coin may come first.
  [[btc, paid, sol], undefined, { pay: paid, get: btc }],
])('the screen opens with two different coins', (coins, wanted, pair) => {
  expect(choosePair(coins, wanted)).toEqual(pair);
});

test('choosing the other side’s coin swaps the two', () => {
  const pair = { pay: eth, get: btc };
  // The empty list is enough here: `chooseCoin` reads it only if the coin that would pay can't.
  expect(chooseCoin([], pair, Pay, btc)).toEqual({ pay: btc, get: eth });
  expect(chooseCoin([], pair, Get, eth)).toEqual({ pay: btc, get: eth });
  expect(chooseCoin([], pair, Get, sol)).toEqual({ pay: eth, get: sol });
});

test('whoever wants the coin that pays for a token no wallet can add pays with the next best coin', () => {
  const strange = { ...coin(`${CoinType.ATOM}:strange`), isUserAdded: false };
  const pair = { pay: eth, get: strange };
  // A plain swap would make `strange` pay. It is filtered out instead, and of BTC without a
  // balance and SOL with 2, SOL pays.
  expect(chooseCoin([eth, strange, btc, { ...sol, balance: '2' }], pair, Get, eth)).toEqual({
    pay: { ...sol, balance: '2' },
    get: eth,
  });
  // Without `strange`, ETH is the only coin left and makes no pair, so the old pair comes back as
  // the same object, hence `toBe`.
  expect(chooseCoin([eth, strange], pair, Get, eth)).toBe(pair);
});

test('a coin found by the search is listed once, with the wallet’s balance', () => {
  // In upper case, to show that coin types are matched regardless of case. Otherwise the token
  // would be listed twice.
  const found = { coinType: CoinType.ETH_USDT.toUpperCase(), symbol: 'USDT', name: 'Tether', logoUrl: 'x' };
  const own = { ...found, coinType: CoinType.ETH_USDT, isUserAdded: true, balance: '5', decimals: '6' };
  const supported = [{ currency: own, isSupported: true }];
  const listed = ExchangeUiCoinItemsMapper.fromExchangeCurrencies([own], supported, [found]);
  // The picture from the search is dropped, as the wallet knows this coin.
  expect(listed).toEqual([expect.objectContaining({ balance: '5', decimals: '6', iconUrl: undefined })]);
});

test('a copy of a well-known token is only found by its contract’s address', () => {
  const copy = {
    coinType: getTokenType(CoinType.ETH, `0x${'c0'.repeat(20)}`),
    symbol: 'usdt',
    name: 'Tether',
  };
  const real = { ...copy, coinType: CoinType.ETH_USDT };
  // At the same address as `copy`, so that only its symbol makes the difference.
  const other = { ...copy, symbol: 'TETH' };
  const find = (keyword: string, own: string[] = []) =>
    dropCopies(
      [real, copy, other],
      keyword,
      own.map(coinType => coin(coinType)),
    );
  expect(find('usdt')).toEqual([real, other]);
  // The leading space and the upper-case digits show that the keyword is trimmed and compared
  // regardless of case.
  expect(find(` 0x${'C0'.repeat(20)}`)).toContain(copy);
  // Somebody who has it can swap it for something else.
  expect(find('usdt', [copy.coinType])).toContain(copy);
});

// The keyword is no address and the wallet is empty, so only the comparison of symbols decides
// here.
test.each([
  ['with a Cyrillic letter', 'USD\u0422', false],
  ['with a small Greek letter', 'usd\u03c4', false],
  ['in full width', 'ＵＳＤＴ', false],
  ['with an invisible letter', foreignText('USDT\u200b'), false],
  ['with so many that it is cut', foreignText('USDT \u200b\u200b\u200b', 20), false],
  ['with the sign of its maker', 'USD₮', false],
  ['for another one of that maker', 'USD₮0', true],
  ['for one from another network', 'USDC.e', true],
  ['in Chinese', '泰达币', true],
])('a name %s is a copy, or is found: %s, %s', (_what, symbol, isFound) => {
  const token = { coinType: getTokenType(CoinType.ETH, `0x${'c0'.repeat(20)}`), symbol, name: 'Tether' };
  expect(dropCopies([token], 'usd', [])).toEqual(isFound ? [token] : []);
});

// 10 out of 10.5 XLM would leave 0.5, less than the 1 that must stay, while 9.5 leaves exactly 1
// and is fine. For XTZ, 0.05 would be left of the 0.1 to keep. An unknown balance or an amount of
// 0 gives no warning.
test.each([
  [CoinType.XLM, '10', '10.5', 'At least 1 XX must stay at this address.'],
  [CoinType.XLM, '9.5', '10.5', undefined],
  [CoinType.XTZ, '1', '1.05', 'Keep 0.1 XX for the network fee.'],
  [CoinType.ETH, '2', '1', 'This address doesn’t have that much.'],
  [CoinType.ETH, '2', '', undefined],
  [CoinType.ETH, '0', '1', undefined],
])('%s: %s out of %s', (coinType, exchangeAmount, balance, text) => {
  expect(getBalanceErrorText({ coinType, exchangeAmount, balance, symbol: 'XX' })).toBe(text);
});
