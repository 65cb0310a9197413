import { getMmkv } from '@/platform/keyValueStore';
import { useStoredValue } from '@/platform/keyValueStore/useStoredValue';

const keyOf = (accountDigest20: string) => `wallet.emptiedCopies.${accountDigest20}`;

const read = (key: string): string[] => getMmkv().getString(key)?.split(' ').filter(Boolean) ?? [];

/**
 * Cards of a set that were emptied, and have not got their wallet back. Stored before the card is told to forget it:
 * when the link and the application end there, nobody else would know.
 */
export function setIsCopyEmptied(accountDigest20: string, cardId: string, isEmptied: boolean): void {
  const key = keyOf(accountDigest20);
  const others = read(key).filter(other => other !== cardId);
  const cardIds = isEmptied ? [...others, cardId] : others;
  if (cardIds.length) getMmkv().set(key, cardIds.join(' '));
  else getMmkv().remove(key);
}

/** The person has read it, and has other copies. */
export const forgetEmptiedCopies = (accountDigest20: string): void =>
  getMmkv().remove(keyOf(accountDigest20));

export const useEmptiedCopies = (accountDigest20 = ''): string[] =>
  useStoredValue(keyOf(accountDigest20), read);
