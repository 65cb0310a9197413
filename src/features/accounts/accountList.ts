import { useMemo } from 'react';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import { getCardRepository } from '@/database/cards/cardRepository';
import type { CardV2 } from '@/database/cards/cardV2';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { useChangeCard } from '@/state/cardChange';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { CardTypeMapper } from '@/utils/cardId';
import { named } from '@/utils/names';
import { RouteName } from '@/utils/routeName.table';

export const AccountAction = named(['Edit', 'Delete']);
export type AccountAction = keyof typeof AccountAction;

/** The wallets on this phone, the one that was set up last first. */
export function useAccountList(): { softwareAccounts: CardV2[]; hardwareAccounts: CardV2[] } {
  const cards = useOnboardedCards();
  return useMemo(
    () => ({
      softwareAccounts: cards.filter(({ cardId }) => CardTypeMapper.isHotWallet(cardId)),
      hardwareAccounts: cards.filter(({ cardId }) => !CardTypeMapper.isHotWallet(cardId)),
    }),
    [cards],
  );
}

/** Gives the function that shows another wallet, and tells when it is there. */
export function useSwitchAccount() {
  const changeCard = useChangeCard();
  const { setLoading } = useRootLoadingView();
  return (fromCardId: string | undefined, toCardId: string, onShown: () => void): void => {
    if (fromCardId === toCardId || !getCardRepository().isOnboarded(toCardId)) {
      onShown();
      return;
    }
    // Until then, nothing can be begun for the wallet that goes.
    setLoading(true);
    changeCard(toCardId, () => {
      setLoading(false);
      onShown();
    });
    getEventTracker().track({
      name: ActionEventName.WALLET_MULTI_WALLET_SWITCH,
      properties: { current_page: pageOf(RouteName.WALLET), to_page: pageOf(RouteName.WALLET) },
    });
  };
}
