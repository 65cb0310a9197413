/** The balance of the wallets without amounts that already count as staked. */
import type { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import type { StakeAssetItem } from '@/services/staking/stakeAssets';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { sumBalances } from '@/services/wallets/walletRows';
import { convertAmountToFiat, DISPLAY_FIAT_DECIMALS, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { Overlap, STAKING_OVERLAPS } from './spotBalance.table';

export type SpotWallet = Pick<
  WalletEntity,
  'coinType' | 'enabled' | 'addresses' | 'lacksAddresses' | 'usdRate'
>;

type StakedByCoin = ReadonlyMap<CoinType, string>;

/**
 * If a coin occurs twice, the later item replaces the earlier one. Amounts aren't added up here.
 */
export const toStakedByCoin = (items: readonly StakeAssetItem[]): StakedByCoin =>
  new Map(items.map(({ coinType, totalStakedAmount }) => [coinType, totalStakedAmount]));

/**
 * Stops at zero: 5 minus 7 gives 0, so a stake larger than the balance can't lower the total.
 */
export function nonNegativeMinus(a: BigNumber, b: BigNumber): BigNumber {
  return BigNumber.max(a.minus(b), 0);
}

/** In coin units. Undefined until the balance of an address is known. */
export function calculateSingleWalletSpotBalance(
  wallet: SpotWallet,
  staked: StakedByCoin,
): string | undefined {
  const { coinType, enabled } = wallet;
  // Comes before the balance is read, so that a hidden coin with an unknown balance doesn't make
  // the whole total unknown.
  if (!enabled) return '0';
  const balance = sumBalances(wallet);
  if (!balance) return undefined;
  if (!StakingSupport.BALANCE_STAKING_OVERLAP.includes(coinType)) return balance.toFixed();
  const rule = STAKING_OVERLAPS[coinType];
  // A coin listed as overlapping needs a rule in the table. Failing here keeps its stake from
  // being counted twice unnoticed.
  if (!rule) {
    throw new Error(
      `calculateSingleWalletSpotBalance: need to decide how to calculate spot balance for ${coinType}`,
    );
  }
  // The stake may be stored under another coin, as with ETH_LBTC and BTC86. No entry counts as no
  // stake.
  const stakedAmount = readDecimal(staked.get(rule.staked)) ?? new BigNumber(0);
  // With a balance of 10 and a stake of 4, 6 remain. Under Overlap.Whole, the same numbers give 0.
  if (rule.overlap === Overlap.Part) return nonNegativeMinus(balance, stakedAmount).toFixed();
  return stakedAmount.gt(0) ? '0' : balance.toFixed();
}

/**
 * Rounded to cents. Undefined if any part is unknown. `usdRates` are prices at another time. Coins that
 * aren't in it use today's price.
 */
export function calculateSpotBalance(
  wallets: readonly SpotWallet[] | undefined,
  fiatRate: string | undefined,
  stakeAssetItems: readonly StakeAssetItem[],
  usdRates?: Readonly<Record<CoinType, string>>,
): string | undefined {
  // A missing list counts as zero, unlike a listed wallet whose balance is unknown.
  if (!wallets) return '0';
  const staked = toStakedByCoin(stakeAssetItems);
  const values = wallets.map(wallet => {
    const amount = calculateSingleWalletSpotBalance(wallet, staked);
    return convertAmountToFiat(amount, usdRates?.[wallet.coinType] ?? wallet.usdRate, fiatRate);
  });
  // Leaving out the unknown part would show a total that is too low.
  if (values.some(value => value === undefined)) return undefined;
  // The leading 0 gives an empty list a sum, too.
  return BigNumber.sum(0, ...values.map(value => value ?? 0)).toFixed(DISPLAY_FIAT_DECIMALS);
}
