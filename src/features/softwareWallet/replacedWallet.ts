import { getCardRepository } from '@/database/cards/cardRepository';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { SecretUnreadableError, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { isSameSoftwareWallet } from './importSoftwareWallet';

/** "unopened": a phrase that can't be decrypted any more. Nobody knows which wallet it belongs to. */
export type ReplacedWallet = 'another' | 'unopened';

/** What would be replaced by setting up a new wallet, or that of the given phrase. */
export async function findReplacedWallet(next?: {
  phrase: string;
  digest: string;
}): Promise<ReplacedWallet | undefined> {
  if (next && isSameSoftwareWallet(next.digest)) return undefined;
  const { onboarded, accountDigest } = getCardRepository().requireSoftwareCard();
  if (onboarded || accountDigest) return 'another';
  // The keychain survives the app's data, so it may contain a phrase without a stored wallet.
  const kept = await SecureKeychainManager.askForPhrase();
  if (kept.is === 'unreadable') throw new SecretUnreadableError();
  if (kept.is === 'missing') return kept.hasRemains ? 'unopened' : undefined;
  return next && normalizeMnemonic(kept.secret) === normalizeMnemonic(next.phrase) ? undefined : 'another';
}
