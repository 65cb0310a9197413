import { initOnce } from '@/utils/singleton';
import type { AppKeyPair } from '../services/apduManager';

export const appKeyPair = initOnce(
  (getKeyPair: () => Promise<AppKeyPair>) => getKeyPair,
  'getCardService >>> initCardService has not run',
);

/**
 * Called once at start-up. Card services read the key pair when they first need it. In its own file, so that start-up
 * doesn't load the card SDKs.
 */
export function initCardService(getKeyPair: () => Promise<AppKeyPair>): void {
  appKeyPair.init(getKeyPair);
}
