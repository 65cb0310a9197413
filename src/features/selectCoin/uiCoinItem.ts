import { useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { getTotalBalance } from '@/services/wallets/walletRows';
import { convertAmountToFiat, readDecimal } from '@/utils/amounts';

/** A coin in a list for selecting one. */
export interface UiCoinItem {
  coinType: CoinType;
  name: string;
  symbol: string;
  balance?: string;
  /** Whether an address has something. Undefined while one that isn't known yet could. */
  hasBalance?: boolean;
  /** The stored balance is none, and a newer one is on its way. */
  isAwaited?: boolean;
  fiatBalance?: string;
  /** There is no market price for it. */
  hasNoPrice?: boolean;
  enabled?: boolean;
  /** False if it isn't in the wallet. Its balance is then unknown. */
  isUserAdded?: boolean;
  /** The reason why it can't be selected. */
  obstacle?: string;
  /** The network's name, if it doesn't follow from the coin type. */
  chainName?: string;
  /** The search that finds it beside its names: a token's address, or what a service has found it for. */
  foundFor?: string;
}

export function mapUiCoinItem(wallet: WalletEntity, fiatRate: string | undefined): UiCoinItem {
  const { coinType, coinName, symbol, addresses, usdRate, usdRateStatus, enabled } = wallet;
  const balance = getTotalBalance(wallet);
  const balances = addresses.map(address => readDecimal(address.balance));
  const hasBalance = balances.some(one => one?.gt(0)) || (balances.includes(undefined) ? undefined : false);
  const fiatBalance = convertAmountToFiat(balance, usdRate, fiatRate);
  const hasNoPrice = usdRateStatus === UsdRateStatus.NotSupported;
  return { coinType, name: coinName, symbol, balance, hasBalance, fiatBalance, hasNoPrice, enabled };
}

const NONE: never[] = [];

export function useFilterEnabledCoins<T extends { enabled?: boolean }>(coins: readonly T[] | undefined): T[] {
  return useMemo(() => coins?.filter(({ enabled }) => enabled) ?? NONE, [coins]);
}
