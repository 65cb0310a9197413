import { getCardRepository } from '@/database/cards/cardRepository';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { isSameSoftwareWallet } from './importSoftwareWallet';

/** Whether the wallet on this phone would go if another one, or that of the given phrase, was set up. */
export async function isAnotherWalletHere(next?: { phrase: string; digest: string }): Promise<boolean> {
  if (next && isSameSoftwareWallet(next.digest)) return false;
  const { onboarded, accountDigest } = getCardRepository().requireSoftwareCard();
  if (onboarded || accountDigest) return true;
  // The keychain may know a phrase of which the records tell nothing: it outlives them.
  if (await SecureKeychainManager.areSecretsLost()) return false;
  const kept = await SecureKeychainManager.getGenericMnemonic();
  return !!kept && (!next || normalizeMnemonic(kept) !== normalizeMnemonic(next.phrase));
}
