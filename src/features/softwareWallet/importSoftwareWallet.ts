import { DEFAULT_COIN_TYPES, recoverWallets } from '@/chains/wallet/recoverWallets';
import { deriveExtendedKeyMapForSoftware } from '@/chains/wallet/softwareAccounts';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getRealm } from '@/database/getRealm';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { saveDatabase } from '@/platform/database';
import { AccountDigestGenerator, toShortDigest } from '@/services/secrets/accountDigest';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { AUTHENTICATION_TYPE, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions } from '@/state/currentCard';
import { SoftwareTransactionVerificationType, settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';

/**
 * Makes the phrase the software wallet. The keys are computed first: what can fail has failed before anything is
 * written. Then the secrets, each read back, and last what says that a wallet is there. A failure in between puts
 * back what was there before.
 */
export async function importSoftwareWallet(
  password: string,
  phrase: string,
  withBiometrics: boolean,
): Promise<void> {
  const mnemonic = normalizeMnemonic(phrase);
  const digest = await AccountDigestGenerator.bip32generate(mnemonic);
  const keys = await deriveExtendedKeyMapForSoftware(mnemonic, DEFAULT_COIN_TYPES);
  const { cardId, accountDigest20 } = getCardRepository().requireSoftwareCard();
  const wallets = await recoverWallets(cardId, DEFAULT_COIN_TYPES, undefined, keys);

  const formerMnemonic = await SecureKeychainManager.getGenericMnemonic();
  const formerPassword = await SecureKeychainManager.getGenericPassword();
  try {
    await SecureKeychainManager.setGenericMnemonic(mnemonic);
    await SecureKeychainManager.setGenericPassword(password);
    getRealm().write(() => {
      // The wallets of another phrase would show addresses that this one has no keys for.
      if (accountDigest20 !== digest) getWalletRepository().deleteWallets(cardId);
      getWalletRepository().createWallets(cardId, wallets);
      getCardRepository().updateAccountDigests(cardId, toShortDigest(digest), digest);
      getCardRepository().markAsOnboarded(cardId, true);
    });
    await saveDatabase();
  } catch (error) {
    if (formerMnemonic) await SecureKeychainManager.setGenericMnemonic(formerMnemonic);
    else await SecureKeychainManager.clearSoftwareMnemonicSeed();
    if (formerPassword) await SecureKeychainManager.setGenericPassword(formerPassword.password);
    else await SecureKeychainManager.clearGenericPassword();
    throw error;
  }

  await SecureKeychainManager.changeAuthenticationType(
    withBiometrics ? AUTHENTICATION_TYPE.BIOMETRICS : AUTHENTICATION_TYPE.REMEMBER_ME,
  );
  const { dispatch } = getStore();
  dispatch(settingActions.setHasPassword(true));
  dispatch(
    settingActions.transactionVerificationTypeChange({
      walletMode: WalletMode.Software,
      type: withBiometrics
        ? SoftwareTransactionVerificationType.BiometricAuthentication
        : SoftwareTransactionVerificationType.EnterPassword,
    }),
  );
  dispatch(currentCardActions.cardSwitched(cardId));
}

/** Whether the phrase is that of the software wallet on this phone. */
export function isSameSoftwareWallet(accountDigest20: string): boolean {
  const { accountDigest } = getCardRepository().requireSoftwareCard();
  return !!accountDigest && accountDigest === toShortDigest(accountDigest20);
}
