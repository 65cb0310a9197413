import { getCardRepository } from '@/database/cards/cardRepository';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { isSameSoftwareWallet } from './importSoftwareWallet';

/** Whether setting up a new wallet, or that of the given phrase, would replace a different one. */
export async function isAnotherWalletHere(next?: { phrase: string; digest: string }): Promise<boolean> {
  if (next && isSameSoftwareWallet(next.digest)) return false;
  const { onboarded, accountDigest } = getCardRepository().requireSoftwareCard();
  if (onboarded || accountDigest) return true;
  // The keychain survives the app's data, so it may contain a phrase without a stored wallet.
  if (await SecureKeychainManager.areSecretsLost()) return false;
  const kept = await SecureKeychainManager.getGenericMnemonic();
  return !!kept && (!next || normalizeMnemonic(kept) !== normalizeMnemonic(next.phrase));
}
