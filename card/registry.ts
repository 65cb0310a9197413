import { initOnce } from '@/utils/singleton';

/** The application's key pair: cards are paired with it, and it signs every privileged command. */
export interface AppKeyPair {
  publicKey: string;
  privateKey: string;
}

const appKeyPair = initOnce(
  (publicKey: string, privateKey: string): AppKeyPair => ({ publicKey, privateKey }),
  'getCardService >>> initCardService has not run',
);

/** Called once, at start-up, after the key pair is loaded: from then on card services sign with it. */
export function initCardService(publicKey: string, privateKey: string): void {
  appKeyPair.init(publicKey, privateKey);
}

export const requireAppKeyPair = appKeyPair.get;
