import { useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { getTotalBalance } from '@/services/wallets/walletRows';
import { convertAmountToFiat } from '@/utils/amounts';

/** A coin that can be chosen. */
export interface UiCoinItem {
  coinType: CoinType;
  name: string;
  symbol: string;
  balance?: string;
  fiatBalance?: string;
  /** The market has no price for it. */
  hasNoPrice?: boolean;
  enabled?: boolean;
  /** False: it isn't in the wallet, and nobody has looked up what its address holds. */
  isUserAdded?: boolean;
  /** Why it can't be chosen. */
  obstacle?: string;
  /** The network, where the coin type doesn't tell it. */
  chainName?: string;
}

export function mapUiCoinItem(wallet: WalletEntity, fiatRate: string | undefined): UiCoinItem {
  const { coinType, coinName, symbol, addresses, usdRate, usdRateStatus, enabled } = wallet;
  const balance = getTotalBalance(addresses);
  const fiatBalance = convertAmountToFiat(balance, usdRate, fiatRate);
  const hasNoPrice = usdRateStatus === UsdRateStatus.NotSupported;
  return { coinType, name: coinName, symbol, balance, fiatBalance, hasNoPrice, enabled };
}

const NONE: never[] = [];

export function useFilterEnabledCoins<T extends { enabled?: boolean }>(coins: readonly T[] | undefined): T[] {
  return useMemo(() => coins?.filter(({ enabled }) => enabled) ?? NONE, [coins]);
}
