import { useCallback } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { Listener } from '@/utils/listeners';

const keyOf = (accountDigest20: string) => `wallet.emptiedCopies.${accountDigest20}`;

const read = (accountDigest20: string): string[] =>
  getMmkv().getString(keyOf(accountDigest20))?.split(' ').filter(Boolean) ?? [];

/**
 * Cards of a set that were emptied, and have not got their wallet back. Stored before the card is told to forget it:
 * when the link and the application end there, nobody else would know.
 */
export function setIsCopyEmptied(accountDigest20: string, cardId: string, isEmptied: boolean): void {
  const others = read(accountDigest20).filter(other => other !== cardId);
  const cardIds = isEmptied ? [...others, cardId] : others;
  if (cardIds.length) getMmkv().set(keyOf(accountDigest20), cardIds.join(' '));
  else getMmkv().remove(keyOf(accountDigest20));
}

/** The person has read it, and has other copies. */
export const forgetEmptiedCopies = (accountDigest20: string): void =>
  getMmkv().remove(keyOf(accountDigest20));

export const useEmptiedCopies = (accountDigest20 = ''): string[] =>
  useSubscribedValue(
    useCallback(() => read(accountDigest20), [accountDigest20]),
    useCallback(
      (listener: Listener) => getMmkv().subscribe(keyOf(accountDigest20), listener),
      [accountDigest20],
    ),
  );
