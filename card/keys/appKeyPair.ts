import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { initOnce } from '@/utils/singleton';
import type { AppKeyPair } from '../services/apduManager';

export const appKeyPair = initOnce(
  (publicKey: string, privateKey: AppPrivateKey): AppKeyPair => ({ publicKey, privateKey }),
  'getCardService >>> initCardService has not run',
);

/**
 * Called once, at start-up, after the key pair is loaded: from then on card services sign with it. It stands apart
 * from them, so that the start doesn't load all that speaks to a card.
 */
export function initCardService(publicKey: string, privateKey: AppPrivateKey): void {
  appKeyPair.init(publicKey, privateKey);
}
