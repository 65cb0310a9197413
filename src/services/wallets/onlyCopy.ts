import { getMmkv } from '@/platform/keyValueStore';
import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';

const keyOf = (cardId: string) => `wallet.isOnlyCopy.${cardId}`;

/**
 * If a card creates its own seed, there is no recovery phrase. Until a backup card has copied the seed, this card is
 * the only copy. Its set-up may have been cancelled or interrupted before that.
 */
export const setIsOnlyCopy = (cardId: string, isOnlyCopy: boolean): void =>
  getMmkv().set(keyOf(cardId), isOnlyCopy);

export const useIsOnlyCopy = (cardId = ''): boolean => useStoredSwitch(keyOf(cardId));
