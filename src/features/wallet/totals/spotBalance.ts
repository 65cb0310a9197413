/** What lies in the wallets, without what also counts as staked. */
import type { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { convertAmountToFiat, DISPLAY_FIAT_DECIMALS, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { Overlap, STAKING_OVERLAPS } from './spotBalance.table';
import type { StakeAssetItem } from './stakeAssets';

export type SpotWallet = Pick<WalletEntity, 'coinType' | 'enabled' | 'addresses' | 'usdRate'>;

export type StakedByCoin = ReadonlyMap<CoinType, string>;

export const toStakedByCoin = (items: readonly StakeAssetItem[]): StakedByCoin =>
  new Map(items.map(({ coinType, totalStakedAmount }) => [coinType, totalStakedAmount]));

export function nonNegativeMinus(a: BigNumber, b: BigNumber): BigNumber {
  return BigNumber.max(a.minus(b), 0);
}

/** In coin units. */
export function calculateSingleWalletSpotBalance(wallet: SpotWallet, staked: StakedByCoin): string {
  const { coinType, enabled, addresses } = wallet;
  if (!enabled) return '0';
  const balance = addresses.reduce(
    (sum, address) => sum.plus(readDecimal(address.balance) ?? 0),
    new BigNumber(0),
  );
  if (!StakingSupport.BALANCE_STAKING_OVERLAP.includes(coinType)) return balance.toFixed();
  const rule = STAKING_OVERLAPS[coinType];
  if (!rule) {
    throw new Error(
      `calculateSingleWalletSpotBalance: need to decide how to calculate spot balance for ${coinType}`,
    );
  }
  const stakedAmount = readDecimal(staked.get(rule.staked)) ?? new BigNumber(0);
  if (rule.overlap === Overlap.Part) return nonNegativeMinus(balance, stakedAmount).toFixed();
  return stakedAmount.gt(0) ? '0' : balance.toFixed();
}

/** To the cent. `usdRates` holds prices of another moment; a coin that it lacks counts at its price of today. */
export function calculateSpotBalance(
  wallets: readonly SpotWallet[] | undefined,
  fiatRate: string,
  stakeAssetItems: readonly StakeAssetItem[],
  usdRates?: Readonly<Record<CoinType, string>>,
): string {
  if (!wallets) return '0';
  const staked = toStakedByCoin(stakeAssetItems);
  return wallets
    .reduce((sum, wallet) => {
      const amount = calculateSingleWalletSpotBalance(wallet, staked);
      const usdRate = usdRates?.[wallet.coinType] ?? wallet.usdRate;
      return sum.plus(convertAmountToFiat(amount, usdRate, fiatRate));
    }, new BigNumber(0))
    .toFixed(DISPLAY_FIAT_DECIMALS);
}
