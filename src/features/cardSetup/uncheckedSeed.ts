/**
 * A seed that the card has made is safe once somebody has proved to have a copy of it. Until then its word count is
 * kept here. Some cards count such a seed as a wallet from the start, others only once the copy is proved: what the
 * card said at first is kept too, so that a later change tells of a proof whose answer was lost.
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

/** What a card holds: nothing, a phrase of its own that may have no copy, or a wallet. */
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
