/**
 * Remembers the word count of a seed that a card has created until the user has verified the written-down
 * phrase. Some cards report such a seed as a wallet from the start, others only after the verification. The
 * first report is stored too: if it changes later, the verification succeeded, even if its reply was lost.
 */
import type { CardService } from 'card/services/cardService';
import { getMmkv } from '@/platform/keyValueStore';

const wordsOf = (cardId: string) => `uncheckedSeedWords.${cardId}`;
const countedOf = (cardId: string) => `uncheckedSeedCounted.${cardId}`;

export const getUncheckedSeedWords = (cardId: string): number | undefined =>
  getMmkv().getNumber(wordsOf(cardId));

/** Called before the card creates the seed, since its reply may be lost. */
export const rememberUncheckedSeed = (cardId: string, wordCount: number): void =>
  getMmkv().set(wordsOf(cardId), wordCount);

export function forgetUncheckedSeed(cardId: string): void {
  getMmkv().remove(wordsOf(cardId));
  getMmkv().remove(countedOf(cardId));
}

/** Stores whether the card reports a wallet before the copied phrase is verified. */
export async function rememberHowSeedCounts(card: CardService, cardId: string): Promise<void> {
  if (getMmkv().getBoolean(countedOf(cardId)) !== undefined) return;
  getMmkv().set(countedOf(cardId), await card.hasWallet());
}

/** Whether the card is empty, has a phrase that wasn't verified yet, or has a wallet. */
export type SeedState = 'none' | 'unchecked' | 'wallet';

export function seedStateOf(cardId: string, hasWallet: boolean): SeedState {
  if (getUncheckedSeedWords(cardId) === undefined) return hasWallet ? 'wallet' : 'none';
  const isProved = hasWallet && getMmkv().getBoolean(countedOf(cardId)) === false;
  if (!isProved) return 'unchecked';
  forgetUncheckedSeed(cardId);
  return 'wallet';
}

export const readSeedState = async (card: CardService, cardId: string): Promise<SeedState> =>
  seedStateOf(cardId, await card.hasWallet());
