import { useCallback, useEffect, useRef, useState } from 'react';
import { useRefreshBalanceExcludeHiddenAddress } from '@/services/refresh/loadWallets';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useCardIdV2 } from '@/state/currentCard';
import { useInSightEffect } from '@/ui/hooks/screenFocus';
import { readDecimal } from '@/utils/amounts';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { runAfterNextFrame } from '@/utils/interactions';

/** Keeps the home fresh: whenever it comes into view, when the coins are other ones, and when people ask. */
export function useRefreshWallet(wallets: readonly WalletEntity[]) {
  const { refresh, isLoading } = useRefreshBalanceExcludeHiddenAddress();
  const latest = useLatestRef(refresh);
  // Renders the stored data first. Other coins need other prices, and other addresses their balances.
  useInSightEffect(() => {
    runAfterNextFrame(() => latest.current());
    // Not cancelled when the person moves on at once: the next screen needs the balance of a coin that was just added.
    return () => {};
  }, wallets.map(({ walletId, addresses }) => `${walletId}/${addresses.length}`).join());

  const cardId = useCardIdV2();
  const [answeredCardId, setAnsweredCardId] = useState<string>();
  // The spinner shows only for a refresh that the person started; others run in the background.
  const [isAsked, setIsAsked] = useState(false);
  const onRefresh = useCallback(() => {
    setIsAsked(true);
    latest.current();
  }, [latest]);
  const wasLoading = useRef(false);
  useEffect(() => {
    if (wasLoading.current && !isLoading) {
      setAnsweredCardId(cardId);
      setIsAsked(false);
    }
    wasLoading.current = isLoading;
  }, [isLoading, cardId]);

  const hasBalance = wallets.some(({ addresses }) =>
    addresses.some(({ balance }) => readDecimal(balance)?.gt(0)),
  );
  return {
    isLoading,
    isRefreshing: isAsked && isLoading,
    /** True for a new wallet until its first refresh has ended. */
    isUnknown: !!wallets.length && !hasBalance && answeredCardId !== cardId,
    onRefresh,
  };
}
