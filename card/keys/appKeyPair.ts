import { initOnce } from '@/utils/singleton';
import type { AppKeyPair } from '../services/apduManager';

export const appKeyPair = initOnce(
  (getKeyPair: () => Promise<AppKeyPair>) => getKeyPair,
  'getCardService >>> initCardService has not run',
);

/**
 * Called once, at start-up: from then on card services sign with the pair, which they ask for when they first need it.
 * Kept in a file of its own, so that start-up doesn't load the card SDKs.
 */
export function initCardService(getKeyPair: () => Promise<AppKeyPair>): void {
  appKeyPair.init(getKeyPair);
}
