import { initOnce } from '@/utils/singleton';
import type { AppKeyPair } from '../services/apduManager';

export const appKeyPair = initOnce(
  (getKeyPair: () => Promise<AppKeyPair>) => getKeyPair,
  'getCardService >>> initCardService has not run',
);

/**
 * Called once, at start-up: from then on card services sign with the pair, which they ask for when they first need it.
 * It stands apart from them, so that the start doesn't load all that speaks to a card.
 */
export function initCardService(getKeyPair: () => Promise<AppKeyPair>): void {
  appKeyPair.init(getKeyPair);
}
