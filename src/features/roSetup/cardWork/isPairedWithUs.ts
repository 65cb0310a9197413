import type { ConnectedCardInfo } from 'card/services/cardInfo';
import type { CardService } from 'card/services/cardService';

/**
 * Whether the card is paired with this phone. If the response to the pairing was lost, the phone doesn't know
 * its ID yet, and takes it from the card.
 */
export const isPairedWithUs = async (
  card: CardService,
  { isCardRecognized, pairStatus }: ConnectedCardInfo,
): Promise<boolean> => isCardRecognized || (pairStatus && (await card.restoreAppId()));
