import { useCallback, useEffect, useRef, useState } from 'react';
import {
  retryMissed,
  retryPrices,
  useLoadWalletBalances,
  useRefreshBalanceExcludeHiddenAddress,
} from '@/services/refresh/loadWallets';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useCardIdV2 } from '@/state/currentCard';
import { useAreBalancesStale } from '@/state/wallet';
import { useInSightEffect } from '@/ui/hooks/screenFocus';
import { HOLDINGS_PAUSE_MS, useRepeatInSight, useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { readDecimal } from '@/utils/amounts';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { runAfterNextFrame } from '@/utils/interactions';
import { LONGEST_COVER_MS } from '@/utils/timeout';

/** Refreshes the wallet page when it becomes visible, when coins change, and when the user asks. */
export function useRefreshWallet(wallets: readonly WalletEntity[]) {
  const { refresh, isLoading } = useRefreshBalanceExcludeHiddenAddress();
  const latest = useLatestRef(refresh);
  // Shows the stored data first. New coins need prices, and new addresses need balances.
  useInSightEffect(() => {
    runAfterNextFrame(() => latest.current());
    // Not cancelled when the user leaves: the next page may need the balance of a new coin.
    return () => {};
  }, wallets.map(({ walletId, addresses }) => `${walletId}/${addresses.length}`).join());

  const cardId = useCardIdV2();
  const loadBalances = useLoadWalletBalances();
  // Somebody who waits for coins looks at this page. Known prices can wait until it is opened again.
  const rhythm = { waitMs: HOLDINGS_PAUSE_MS, pauseMs: HOLDINGS_PAUSE_MS };
  const repeat = () => {
    void retryPrices(cardId);
    return loadBalances(wallets);
  };
  useRepeatInSight(repeat, wallets.length ? cardId : undefined, rhythm);
  useRetryInSight(useAreBalancesStale() === true, () => retryMissed(cardId));

  const [answeredCardId, setAnsweredCardId] = useState<string>();
  // The spinner is only shown if the user started the refresh. Others run in the background.
  const [isAsked, setIsAsked] = useState(false);
  const onRefresh = useCallback(() => {
    setIsAsked(true);
    latest.current();
  }, [latest]);
  // One silent node would keep the spinner for half a minute, and nobody could refresh meanwhile.
  useEffect(() => {
    if (!isAsked) return;
    const timer = setTimeout(() => setIsAsked(false), LONGEST_COVER_MS);
    return () => clearTimeout(timer);
  }, [isAsked]);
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
