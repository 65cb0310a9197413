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
 * Has the card make a phrase, and gives the word count of the one that it holds then: a phrase that it has made before,
 * and that may have no copy, is taken up again.
 */
export async function makeSeedOnCard(card: CardService, cardId: string, wordCount: number): Promise<number> {
  const earlier = getUncheckedSeedWords(cardId);
  // The answer may be lost. The count of a phrase that the card may hold already stays until it is sure to be another.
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
