import { getMmkv } from '@/platform/keyValueStore';
import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';

const keyOf = (cardId: string) => `wallet.isOnlyCopy.${cardId}`;

/**
 * A card that makes its own seed gives nobody a phrase. Until a backup card has taken the seed, that card is the only
 * copy: its set-up may have been given up, or cut short, in between.
 */
export const setIsOnlyCopy = (cardId: string, isOnlyCopy: boolean): void =>
  getMmkv().set(keyOf(cardId), isOnlyCopy);

export const useIsOnlyCopy = (cardId = ''): boolean => useStoredSwitch(keyOf(cardId));
