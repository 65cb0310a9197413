/*
 * Checks how wallets become list rows and how those rows are ordered, on objects built in memory.
 * The sorting cases rank bare objects through CoinSortMapper with a table of fiat values, while
 * the others build whole wallets and send them through UiWalletMapper, which sums, converts and
 * then sorts. Together they hold that unknown amounts stay undefined, and that an unchanged wallet
 * keeps its row object.
 */
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { SortType } from '@/database/cards/cardV2';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { WalletMode } from '@/utils/cardId';
import type { WalletEntity } from './walletEntity';
import { CoinSortMapper, UiWalletMapper } from './walletRows';

const { ETH, ETH_USDT, BTC86, BTC49, XRP, SOL } = CoinType;
const OWN = 'CustomEvm=5001';
/**
 * Strings, as rows carry them. ETH's 9 must rank below the 10 of ETH_USDT, which a comparison as
 * text would reverse.
 */
const VALUES: Record<string, string> = {
  [ETH]: '9',
  [ETH_USDT]: '10',
  [BTC86]: '2',
  [XRP]: '10',
  [OWN]: '99',
};

// Rows without a place in the list share the last rank, and equal ranks fall back to value. By
// network, ETH_USDT takes ETH's place and precedes it with 10 against 9; OWN (99) and XRP (10)
// follow as unlisted.
test.each([
  ['by value, equals as they came', SortType.PRICE_DESC_SORT, [], [], [OWN, ETH_USDT, XRP, ETH, BTC86]],
  ['listed coins first', SortType.CUSTOM_SORT, [BTC86, XRP], [], [BTC86, XRP, OWN, ETH_USDT, ETH]],
  [
    'by network, which unlisted ones follow',
    SortType.BLOCKCHAIN_SORT,
    [],
    [BTC49, BTC86, ETH],
    [BTC86, ETH_USDT, ETH, OWN, XRP],
  ],
])('%s', (_, sortType, sortedCoinTypes, chainOrder, expected) => {
  const rows = [ETH, BTC86, ETH_USDT, XRP, OWN].map(coinType => ({ coinType }));
  const getFiatValue = ({ coinType }: { coinType: string }) => VALUES[coinType] ?? '0';
  const sorted = CoinSortMapper.sort(rows, { sortType, sortedCoinTypes, chainOrder, getFiatValue });
  expect(sorted.map(({ coinType }) => coinType)).toEqual(expected);
  // The input must not be sorted in place.
  expect(rows[0]).toEqual({ coinType: ETH });
});

/**
 * Each balance becomes one address, indexed from 0; an empty string stands for a balance that
 * isn't known yet. The changes are spread last, so they override the defaults.
 */
const wallet = (coinType: string, balances: string[], changes: Partial<WalletEntity> = {}): WalletEntity => ({
  walletId: coinType,
  cardId: 'QDU1',
  walletType: WalletMode.Hardware,
  coinType,
  coinName: '',
  symbol: '',
  decimals: 18,
  explorerUrl: '',
  extendedKey: '',
  enabled: true,
  usdRate: '100',
  usdRateStatus: UsdRateStatus.HaveData,
  assetTags: [],
  addresses: balances.map((balance, index) =>
    AddressEntityFactory.createAddressEntity(coinType, index, `address ${index}`, balance),
  ),
  ...changes,
});

test('a row shows the balance of all addresses, and stays the same object until its wallet changes', () => {
  const ether = wallet(ETH, ['1.5', '0', '2']);
  const forwards = wallet(SOL, ['1', '2', '3'], { usdRate: '0' });
  const backwards = { ...forwards, addresses: [...forwards.addresses].reverse() };
  const order = { fiatRate: '30', sortedCoinTypes: [], chainOrder: [] };
  const rows = UiWalletMapper.mapWallets({ wallets: [backwards, ether], ...order });
  // 1.5 + 0 + 2 = 3.5 units; at 100 dollars and 30 per dollar, one unit is 3000 and all are 10500.
  expect(rows[0]).toMatchObject({ coinType: ETH, fiatBalance: '10500.00', fiatRate: '3000' });
  expect(Number(rows[0]?.balance)).toBe(3.5);
  expect(rows[1]?.addresses.map(({ index }) => index)).toEqual([0, 1, 2]);

  const richer = wallet(SOL, ['1000'], { usdRate: '1000' });
  const again = UiWalletMapper.mapWallets({ wallets: [richer, ether], ...order });
  expect(again[0]?.coinType).toBe(SOL);
  // Same wallet object and same exchange rate, so the cached row comes back, even though its
  // position has changed.
  expect(again[1]).toBe(rows[0]);
});

// The tiny balance covers the fallback in getTotalBalance: a sum that isn't zero but would round
// to zero is returned unrounded.
test.each<[string, WalletEntity, string | undefined, object]>([
  [
    'missing balance',
    wallet(ETH, ['', '']),
    '1',
    { balance: undefined, fiatBalance: undefined, fiatRate: '100' },
  ],
  [
    'missing price',
    wallet(ETH, ['1'], { usdRate: undefined }),
    '1',
    { fiatBalance: undefined, fiatRate: undefined },
  ],
  ['missing rate', wallet(ETH, ['1']), undefined, { fiatBalance: undefined, fiatRate: undefined }],
  ['missing change', wallet(ETH, ['1']), '1', { priceChange: undefined }],
  ['tiny balance', wallet(ETH, ['0.000000001']), '1', { balance: '0.000000001' }],
])('a %s isn’t shown as zero', (_, entity, fiatRate, expected) => {
  const [row] = UiWalletMapper.mapWallets({
    wallets: [entity],
    fiatRate,
    sortedCoinTypes: [],
    chainOrder: [],
  });
  expect(row).toMatchObject(expected);
});

test('an address that was just added hides nothing of what the others hold', () => {
  const ether = wallet(ETH, ['1.5', '']);
  const [row] = UiWalletMapper.mapWallets({
    wallets: [wallet(SOL, ['1']), ether],
    fiatRate: '1',
    sortedCoinTypes: [],
    chainOrder: [],
  });
  // 1.5 × 100 = 150 puts ETH before SOL with 100. If the empty balance made the sum unknown, ETH
  // would count as 0 and come second.
  expect(row).toMatchObject({ coinType: ETH, fiatBalance: '150.00' });
  expect(Number(row?.balance)).toBe(1.5);
});
