import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { isSupportedContactAddressesCoinType } from './contactCoins';

test.each([
  [CoinType.ETH, CoinType.BSC, true],
  [CoinType.ETH, CoinType.ETH_USDT, true],
  [CoinType.ETH, CoinType.BTC, false],
  [CoinType.BTC, CoinType.BTC86, true],
  [CoinType.BTC, CoinType.LTC, false],
  [CoinType.XLM, CoinType.KAU, true],
  [CoinType.LUNC, CoinType.LUNA, false],
  [CoinType.TRX, undefined, true],
  [undefined, CoinType.TRX, false],
])('a contact on %s serves %s: %s', (contact, coin, serves) => {
  expect(isSupportedContactAddressesCoinType(contact, coin)).toBe(serves);
});
