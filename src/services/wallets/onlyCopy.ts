import { useCallback } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { Listener } from '@/utils/listeners';

const keyOf = (cardId: string) => `wallet.isOnlyCopy.${cardId}`;

/**
 * A card that makes its own seed gives nobody a phrase. Until a backup card has taken the seed, that card is the only
 * copy: its set-up may have been given up, or cut short, in between.
 */
export const setIsOnlyCopy = (cardId: string, isOnlyCopy: boolean): void =>
  getMmkv().set(keyOf(cardId), isOnlyCopy);

export const useIsOnlyCopy = (cardId = ''): boolean =>
  useSubscribedValue(
    useCallback(() => getMmkv().getBoolean(keyOf(cardId)) ?? false, [cardId]),
    useCallback((listener: Listener) => getMmkv().subscribe(keyOf(cardId), listener), [cardId]),
  );
