/**
 * A seed that the card has made is safe once somebody has proved to have a copy of it. Until then its word count is
 * kept here: the card may count it as a wallet already, and would be handed out as one.
 */
import { getMmkv } from '@/platform/keyValueStore';

const entryOf = (cardId: string) => `uncheckedSeedWords.${cardId}`;

export const getUncheckedSeedWords = (cardId: string): number | undefined =>
  getMmkv().getNumber(entryOf(cardId));

/** Before the card makes the seed: what comes back from it may be lost. */
export const rememberUncheckedSeed = (cardId: string, wordCount: number): void =>
  getMmkv().set(entryOf(cardId), wordCount);

export const forgetUncheckedSeed = (cardId: string): void => getMmkv().remove(entryOf(cardId));
