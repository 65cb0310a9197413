import { CardHasWalletError } from 'card/errors/cardErrors';
import type { CardService } from 'card/services/cardService';
import { readSeedState } from '../uncheckedSeed';

/**
 * Call this before a phrase is created or entered: a card rejects a second seed, and the user would have
 * written down a useless phrase.
 */
export async function requireEmptyCard(card: CardService, cardId: string): Promise<void> {
  if ((await readSeedState(card, cardId)) !== 'none') throw new CardHasWalletError();
}
