/*
 * Supplies the list of wallets, split into software and hardware ones, and the function that
 * switches between them. A switch blocks the screen, closes the old wallet's pages, changes the
 * current card, and unblocks the screen when the change reports that it is done.
 */
import { useMemo } from 'react';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import { getCardRepository } from '@/database/cards/cardRepository';
import type { CardV2 } from '@/database/cards/cardV2';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { useChangeCard } from '@/state/cardChange';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { CardTypeMapper } from '@/utils/cardId';
import { named } from '@/utils/names';
import { RouteName } from '@/utils/routeName.table';

/**
 * The type below takes its members from this object's keys, so the values and the type can't drift
 * apart.
 */
export const AccountAction = named(['Edit', 'Delete']);
export type AccountAction = keyof typeof AccountAction;

/** The wallets on this phone, newest first. */
export function useAccountList(): { softwareAccounts: CardV2[]; hardwareAccounts: CardV2[] } {
  // Filtering keeps the order of this list, so both groups are sorted as it is. The two arrays are
  // rebuilt only when the list itself changes, which keeps them stable for components that compare
  // them.
  const cards = useOnboardedCards();
  return useMemo(
    () => ({
      softwareAccounts: cards.filter(({ cardId }) => CardTypeMapper.isHotWallet(cardId)),
      hardwareAccounts: cards.filter(({ cardId }) => !CardTypeMapper.isHotWallet(cardId)),
    }),
    [cards],
  );
}

/** Returns a function that switches wallets and calls back once the new one is shown. */
export function useSwitchAccount() {
  const changeCard = useChangeCard();
  const { setLoading } = useRootLoadingView();
  return (fromCardId: string | undefined, toCardId: string, onShown: () => void): void => {
    // There is nothing to switch to if the wallet is already current or isn't onboarded. `onShown`
    // still runs, so a caller can't take it as proof that the current wallet has changed.
    if (fromCardId === toCardId || !getCardRepository().isOnboarded(toCardId)) {
      onShown();
      return;
    }
    // Block the screen, so that nothing is started with the old wallet.
    setLoading(true);
    // The old wallet's pages close before the card changes, so they aren't left open over the new
    // wallet.
    RootNavigation.closePagesOfWallet();
    changeCard(toCardId, () => {
      setLoading(false);
      onShown();
    });
    // Stands outside the callback, so the event is recorded without waiting for the new wallet to
    // be shown.
    getEventTracker().track({
      name: ActionEventName.WALLET_MULTI_WALLET_SWITCH,
      properties: { current_page: pageOf(RouteName.WALLET), to_page: pageOf(RouteName.WALLET) },
    });
  };
}
