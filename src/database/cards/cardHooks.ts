/** Hooks for the stored cards. They update when a card changes, or when another one becomes the current card. */
import { useCallback } from 'react';
import { selectCurrentCardId } from '@/state/currentCard';
import { useTypedSelector } from '@/state/hooks';
import { isSameSeed } from '@/utils/accountDigest';
import { CardTypeMapper } from '@/utils/cardId';
import { LiveQuery, useLiveQuery } from '../liveQuery';
import { getCardRepository } from './cardRepository';
import { type CardV2, getCardName, resolveCoinSortType, type SortType } from './cardV2';

/** One card, or all that are set up. Dozens of hooks on one screen use this, so the result is cached. */
const cards = new LiveQuery<{ cardId?: string }, CardV2>(
  'useCards',
  ({ cardId }) => {
    if (cardId === undefined) return getCardRepository().findAllOnboarded();
    const card = getCardRepository().findOneById(cardId);
    return card ? [card] : [];
  },
  listener => getCardRepository().subscribe(listener),
);

export const useCardById = (cardId: string | undefined): CardV2 | undefined =>
  useLiveQuery(cards, { cardId: cardId ?? '' })[0];

const useCurrentCardId = () => useTypedSelector(selectCurrentCardId);

export const useCurrentCard = (): CardV2 | undefined => useCardById(useCurrentCardId());

/** Empty in guest mode. */
export const useOnboardedCards = (): CardV2[] => useLiveQuery(cards, {});

/** Whether a wallet has been set up on this card in the app. */
export const useHasRecovered = (cardId: string | undefined): boolean =>
  useCardById(cardId)?.onboarded === true;

/** Whether the phone has a wallet of its own, without a card. */
export const useHasPhoneWallet = (): boolean =>
  useOnboardedCards().some(({ cardId }) => CardTypeMapper.isHotWallet(cardId));

export const useHasCard = (): boolean =>
  useOnboardedCards().some(({ cardId }) => !CardTypeMapper.isHotWallet(cardId));

/** Other cards here that have the same wallet, newest first, without those that are empty or no longer paired. */
export function useCopiesOfCard(cardId: string): CardV2[] {
  const card = useCardById(cardId);
  return useOnboardedCards().filter(
    other =>
      other.cardId !== cardId &&
      !CardTypeMapper.isHotWallet(other.cardId) &&
      !other.lostPairing &&
      other.walletCreated !== false &&
      isSameSeed(other, card),
  );
}

export const useIsGuest = (): boolean => useOnboardedCards().length === 0;

export const useIsGuestForWallet = (): boolean => !useHasRecovered(useCurrentCardId());

export const useDefaultCardLabel = (cardId: string): string => getCardName(useCardById(cardId) ?? { cardId });

export const useSeVersion = (cardId: string): number | undefined => useCardById(cardId)?.seVersion;

export const useAccountDigest20 = (cardId: string): string | undefined =>
  useCardById(cardId)?.accountDigest20;

export const useSortedCoinTypes = (): string[] | undefined => useCurrentCard()?.manuallySortedCoinTypes;

export function useSortType(): SortType {
  const card = useCurrentCard();
  return resolveCoinSortType(card?.coinSortType, card?.manuallySortedCoinTypes);
}

export function useSetCoinSortType(): (sortType: SortType) => void {
  const cardId = useCurrentCardId();
  return useCallback(
    sortType => {
      if (cardId) getCardRepository().updateCoinSortType(cardId, sortType);
    },
    [cardId],
  );
}
