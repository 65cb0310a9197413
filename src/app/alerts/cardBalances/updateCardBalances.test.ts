/*
 * Checks the totals and the test for unknown balances on plain objects, without a card or a
 * database.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { UpdateCardBalancesUtils } from './updateCardBalances';

test('a card gets one total for all kinds of Bitcoin address, and no coin that it cannot show', () => {
  // BTC84 gives 0.5 + 0.25 and BTC86 adds 1, so Bitcoin is 1.75. The tiny amount of ETH must come
  // out in full digits, not as 1e-18.
  const wallets = [
    [CoinType.BTC84, '0.5', '0.25'],
    [CoinType.DOGE, '7'],
    [CoinType.ETH, '0.000000000000000001'],
    [CoinType.ETH_USDT, '9'],
    [CoinType.BTC86, '1'],
  ].map(([coinType = '', ...balances]) => ({
    coinType,
    addresses: balances.map(balance => ({ balance })),
  }));
  const isUnknown = UpdateCardBalancesUtils.isAnyUnknown;
  expect(isUnknown(wallets)).toBe(false);
  // XRP is a coin that the card shows, so its one empty balance makes the whole set unknown.
  expect(isUnknown([...wallets, { coinType: CoinType.XRP, addresses: [{ balance: '' }] }])).toBe(true);
  expect(UpdateCardBalancesUtils.mapUpdateBalanceInputsFromWalletEntities(wallets)).toEqual([
    { coinType: CoinType.BTC, balance: '1.75' },
    { coinType: CoinType.ETH, balance: '0.000000000000000001' },
  ]);
});
