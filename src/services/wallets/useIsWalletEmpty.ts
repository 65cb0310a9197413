import { useCallback, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { useStoredValue } from '@/platform/keyValueStore/useStoredValue';
import { sumStaked } from '@/services/staking/stakeAssets';
import { useCurrentUserDelegations } from '@/services/staking/stakingHooks';
import { useMainCardId } from '@/state/currentCard';
import { LoadingStatus, useAreBalancesStale, useWalletsLoadingStatus } from '@/state/wallet';
import { readDecimal } from '@/utils/amounts';
import { findCoinsToAskCardFor } from './addressesOnCard';
import { useCurrentWalletsByFilter } from './walletHooks';

/** Whether the refresh that ran when this page was opened still runs. Later ones change nothing that counts as known. */
export function useIsFirstRefresh(): boolean {
  const isLoading = useWalletsLoadingStatus() === LoadingStatus.Loading;
  const [isFirst, setIsFirst] = useState(isLoading);
  if (isFirst && !isLoading) setIsFirst(false);
  return isFirst;
}

/**
 * Whether the current wallet has none of these coins, or nothing at all, neither hidden nor staked. Undefined while something
 * could still turn up.
 */
export function useIsWalletEmpty(coinTypes?: readonly CoinType[]): boolean | undefined {
  const isAsked = ({ coinType }: { coinType: CoinType }) => coinTypes?.includes(coinType) ?? true;
  const wallets = useCurrentWalletsByFilter({}).filter(isAsked);
  const stakes = useCurrentUserDelegations({}).filter(isAsked);
  const isFirstRefresh = useIsFirstRefresh();
  const wasNeverAsked = useWalletsLoadingStatus() === LoadingStatus.Idle;
  const isOld = useAreBalancesStale() !== false;
  const cardId = useMainCardId() ?? '';
  const isSearched = useStoredValue(
    AddressSearches.keyOf(cardId),
    useCallback(
      () => AddressSearches.isLooking(cardId) || findCoinsToAskCardFor(cardId).length > 0,
      [cardId],
    ),
  );
  const balances = wallets.flatMap(({ addresses }) => addresses.map(({ balance }) => readDecimal(balance)));
  if (balances.some(balance => balance?.gt(0)) || Number(sumStaked(stakes)) > 0) return false;
  return isFirstRefresh || wasNeverAsked || isOld || isSearched || balances.includes(undefined)
    ? undefined
    : true;
}
