import { CardHasWalletError } from 'card/errors/cardErrors';
import type { CardService } from 'card/services/cardService';
import { readSeedState } from '../uncheckedSeed';

/** Before a phrase is made or asked for: a card takes no second one, and its owner would keep the wrong sheet. */
export async function requireEmptyCard(card: CardService, cardId: string): Promise<void> {
  if ((await readSeedState(card, cardId)) !== 'none') throw new CardHasWalletError();
}
