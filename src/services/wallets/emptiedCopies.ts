import { getMmkv } from '@/platform/keyValueStore';
import { useStoredValue } from '@/platform/keyValueStore/useStoredValue';

const keyOf = (accountDigest20: string) => `wallet.emptiedCopies.${accountDigest20}`;

const read = (key: string): string[] => getMmkv().getString(key)?.split(' ').filter(Boolean) ?? [];

/**
 * Remembers which cards of a set were emptied and not restored. Stored before the card is reset, because the app may be
 * closed in between.
 */
export function setIsCopyEmptied(accountDigest20: string, cardId: string, isEmptied: boolean): void {
  const key = keyOf(accountDigest20);
  const others = read(key).filter(other => other !== cardId);
  const cardIds = isEmptied ? [...others, cardId] : others;
  if (cardIds.length) getMmkv().set(key, cardIds.join(' '));
  else getMmkv().remove(key);
}

/** The user has read the warning, and has other copies. */
export const forgetEmptiedCopies = (accountDigest20: string): void =>
  getMmkv().remove(keyOf(accountDigest20));

export const useEmptiedCopies = (accountDigest20 = ''): string[] =>
  useStoredValue(keyOf(accountDigest20), read);
