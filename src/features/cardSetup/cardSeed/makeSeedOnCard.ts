import { CardHasWalletError } from 'card/errors/cardErrors';
import type { CardService } from 'card/services/cardService';
import { CardUtils } from 'card/services/cardUtils';
import {
  forgetUncheckedSeed,
  getUncheckedSeedWords,
  readSeedState,
  rememberHowSeedCounts,
  rememberUncheckedSeed,
} from '../uncheckedSeed';

/**
 * Lets the card create a recovery phrase, and returns its word count. If the card already has a phrase that
 * wasn't verified, that one is used.
 */
export async function makeSeedOnCard(card: CardService, cardId: string, wordCount: number): Promise<number> {
  const earlier = getUncheckedSeedWords(cardId);
  // The reply may be lost. Keep the word count of an earlier phrase until the card has created a new one.
  if (!earlier) rememberUncheckedSeed(cardId, wordCount);
  try {
    await card.createSeedByCard(wordCount);
    rememberUncheckedSeed(cardId, wordCount);
  } catch (error) {
    if (!CardUtils.isWalletExisting(error)) throw error;
    if (!earlier) forgetUncheckedSeed(cardId);
    if (!earlier || (await readSeedState(card, cardId)) === 'wallet') throw new CardHasWalletError();
  }
  await rememberHowSeedCounts(card, cardId);
  return getUncheckedSeedWords(cardId) ?? wordCount;
}
