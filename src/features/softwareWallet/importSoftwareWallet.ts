import { deriveExtendedKeyMap } from '@/chains/accounts';
import { DEFAULT_COIN_TYPES, recoverWallets } from '@/chains/recoverWallets';
import { openMasterKey } from '@/chains/wallet/softwareSdkAdapter';
import { changeWallets, eraseWallet } from '@/chains/walletStores';
import { getCardRepository } from '@/database/cards/cardRepository';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { finishInterruptedReset } from '@/features/security/reset/finishInterruptedReset';
import { getMmkv } from '@/platform/keyValueStore';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { AUTHENTICATION_TYPE, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { currentCardActions } from '@/state/currentCard';
import { SoftwareTransactionVerificationType, settingActions } from '@/state/setting';
import { selectIsNewSeed, setupActions } from '@/state/setup';
import { getPersistor, getStore } from '@/state/store';
import { isSameSeed, toShortDigest } from '@/utils/accountDigest';
import { WalletMode } from '@/utils/cardId';
import { finishInterruptedImport, IMPORT_PENDING } from './finishInterruptedImport';

/** What the next start needs to finish an interrupted import. Contains no secrets. */
interface PendingImport {
  digest: string;
  withBiometrics: boolean;
}

/**
 * Imports a recovery phrase as the software wallet. The keys are derived before anything is written, because
 * this can fail. The new secrets are stored next to the old ones until the wallet's data are saved. That
 * single write decides which wallet exists, even if the app is killed.
 */
export async function importSoftwareWallet(
  password: string,
  phrase: string,
  withBiometrics: boolean,
): Promise<void> {
  // An interrupted reset must be finished first, or it would delete the new wallet.
  await finishInterruptedReset();
  await finishInterruptedImport();
  const mnemonic = normalizeMnemonic(phrase);
  const master = await openMasterKey(mnemonic);
  const digest = AccountDigestGenerator.fromMasterKey(master);
  const extendedKeyMap = await deriveExtendedKeyMap(master, DEFAULT_COIN_TYPES);
  const { cardId } = getCardRepository().requireSoftwareCard();
  const isSame = isSameSoftwareWallet(digest);
  // If the same wallet is restored after its keys were lost, coins that the user has removed stay removed.
  const isKept = isSame && getWalletRepository().queryWalletsByFilter({ cardId }).length > 0;
  const wallets = isKept
    ? []
    : await recoverWallets(cardId, DEFAULT_COIN_TYPES, undefined, { extendedKeyMap });

  getMmkv().save(IMPORT_PENDING, JSON.stringify({ digest, withBiometrics } satisfies PendingImport));
  try {
    await SecureKeychainManager.prepareSecrets(mnemonic, password);
    await changeWallets([cardId], afterSaving => {
      // The addresses of the previous phrase don't belong to the new keys.
      if (!isSame) eraseWallet(cardId, afterSaving);
      getWalletRepository().createWallets(cardId, wallets);
      if (selectIsNewSeed(getStore().getState())) AddressSearches.markAsNewSeed(cardId);
      getCardRepository().updateAccountDigests(cardId, toShortDigest(digest), digest);
      getCardRepository().markAsOnboarded(cardId, true);
    });
  } catch (error) {
    await SecureKeychainManager.dropPreparedSecrets();
    getMmkv().remove(IMPORT_PENDING);
    throw error;
  }
  await settleImport();
  // A new wallet only shows a few coins, but others may be there, or come later.
  if (!isKept) WalletPageAddCoinHintStorage.markVisible(cardId);
}

/** Finishes an import whose wallet was stored. Otherwise, its remains are deleted. */
export async function settleImport(): Promise<void> {
  const { digest, withBiometrics }: PendingImport = JSON.parse(getMmkv().getString(IMPORT_PENDING) ?? '{}');
  const { cardId, onboarded, accountDigest20 } = getCardRepository().requireSoftwareCard();
  if (onboarded && accountDigest20 === digest) {
    await SecureKeychainManager.adoptPreparedSecrets();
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
    dispatch(setupActions.keptWalletChanged(false));
    await getPersistor().flush();
  } else {
    await SecureKeychainManager.dropPreparedSecrets();
  }
  getMmkv().remove(IMPORT_PENDING);
}

/** Whether the phrase is that of the current wallet. */
export const isSameSoftwareWallet = (digest: string): boolean =>
  !!isSameSeed(getCardRepository().requireSoftwareCard(), { accountDigest20: digest });
