import { deriveExtendedKeyMap } from '@/chains/accounts';
import { DEFAULT_COIN_TYPES, recoverWallets } from '@/chains/recoverWallets';
import { openMasterKey } from '@/chains/wallet/softwareSdkAdapter';
import { getCardRepository } from '@/database/cards/cardRepository';
import { eraseWalletsOf, rememberCard } from '@/database/erase';
import { getRealm } from '@/database/getRealm';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { finishInterruptedReset } from '@/features/security/reset/finishInterruptedReset';
import { saveDatabase } from '@/platform/database';
import { getMmkv } from '@/platform/keyValueStore';
import { AccountDigestGenerator, toShortDigest } from '@/services/secrets/accountDigest';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { AUTHENTICATION_TYPE, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { currentCardActions } from '@/state/currentCard';
import { SoftwareTransactionVerificationType, settingActions } from '@/state/setting';
import { selectIsNewSeed, selectIsOnboardMethodRecovery } from '@/state/setup';
import { getPersistor, getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';
import { finishInterruptedImport, IMPORT_PENDING } from './finishInterruptedImport';

/** What an import leaves behind for the start that may have to finish it. No secret: the card keeps the digest too. */
interface PendingImport {
  digest: string;
  withBiometrics: boolean;
}

/**
 * Makes the phrase the software wallet. The keys are computed first: what can fail has failed before anything is
 * written. The new secrets then wait beside the former ones until the wallet's records are stored: that one write
 * decides which of the two wallets this phone has, whenever it dies.
 */
export async function importSoftwareWallet(
  password: string,
  phrase: string,
  withBiometrics: boolean,
): Promise<void> {
  // An interrupted reset has to finish first, or it would erase the new wallet.
  await finishInterruptedReset();
  await finishInterruptedImport();
  const mnemonic = normalizeMnemonic(phrase);
  const master = await openMasterKey(mnemonic);
  const digest = AccountDigestGenerator.fromMasterKey(master);
  const extendedKeyMap = await deriveExtendedKeyMap(master, DEFAULT_COIN_TYPES);
  const { cardId } = getCardRepository().requireSoftwareCard();
  const isSame = isSameSoftwareWallet(digest);
  // Who has removed a coin doesn't get it back because the phone has lost its keys.
  const isKept = isSame && getWalletRepository().queryWalletsByFilter({ cardId }).length > 0;
  const wallets = isKept
    ? []
    : await recoverWallets(cardId, DEFAULT_COIN_TYPES, undefined, { extendedKeyMap });

  const putBack = rememberCard(cardId);
  getMmkv().set(IMPORT_PENDING, JSON.stringify({ digest, withBiometrics } satisfies PendingImport));
  try {
    await SecureKeychainManager.prepareSecrets(mnemonic, password);
    getRealm().write(() => {
      // The wallets of another phrase would show addresses that this one has no keys for.
      if (!isSame) eraseWalletsOf(cardId);
      getWalletRepository().createWallets(cardId, wallets);
      if (selectIsNewSeed(getStore().getState())) AddressSearches.markAsNewSeed(cardId);
      getCardRepository().updateAccountDigests(cardId, toShortDigest(digest), digest);
      getCardRepository().markAsOnboarded(cardId, true);
    });
    await saveDatabase();
  } catch (error) {
    putBack();
    await SecureKeychainManager.dropPreparedSecrets();
    getMmkv().remove(IMPORT_PENDING);
    throw error;
  }
  await settleImport();
  // A phrase brings back a few coins, and who restores it may have had more.
  const isRecovery = selectIsOnboardMethodRecovery(getStore().getState());
  if (!isKept) WalletPageAddCoinHintStorage[isRecovery ? 'markVisible' : 'markHidden'](cardId);
}

/** The second half of an import whose wallet was stored; one that did not come so far leaves nothing. */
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
    await getPersistor().flush();
  } else {
    await SecureKeychainManager.dropPreparedSecrets();
  }
  getMmkv().remove(IMPORT_PENDING);
}

/** Whether the phrase is that of the software wallet on this phone. Older releases have kept the short digest alone. */
export function isSameSoftwareWallet(digest: string): boolean {
  const { accountDigest, accountDigest20 } = getCardRepository().requireSoftwareCard();
  if (accountDigest20) return accountDigest20 === digest;
  return !!accountDigest && accountDigest === toShortDigest(digest);
}
