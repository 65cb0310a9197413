import type { ConnectedCardInfo } from 'card/services/cardInfo';
import type { CardService } from 'card/services/cardService';

/**
 * Whether the card knows this phone. The reply to a registration may have been lost: the phone then has no ID to show,
 * and takes the one that the card has given it.
 */
export const isPairedWithUs = async (
  card: CardService,
  { isCardRecognized, pairStatus }: ConnectedCardInfo,
): Promise<boolean> => isCardRecognized || (pairStatus && (await card.restoreAppId()));
