import { useEffect, useState } from 'react';
import { useRefreshBalanceExcludeHiddenAddress } from '@/services/refresh/loadWallets';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useIsScreenFocusedAndAppActive } from '@/ui/hooks/screenFocus';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Keeps the home fresh: whenever it comes into view, when the coins are other ones, and when people ask. */
export function useRefreshWallet(wallets: readonly WalletEntity[]) {
  const { refresh, isLoading } = useRefreshBalanceExcludeHiddenAddress();
  const latest = useLatestRef(refresh);
  const isSeen = useIsScreenFocusedAndAppActive();
  const coins = wallets.map(({ walletId }) => walletId).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: other coins want other prices
  useEffect(() => {
    if (isSeen) latest.current();
  }, [isSeen, coins, latest]);

  // Only who pulls wants to see that something happens; the rest goes on quietly.
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    if (!isLoading) setIsAsked(false);
  }, [isLoading]);
  return {
    isLoading,
    isRefreshing: isAsked && isLoading,
    onRefresh: () => {
      setIsAsked(true);
      refresh();
    },
  };
}
