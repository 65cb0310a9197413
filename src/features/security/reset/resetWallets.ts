import { signedPayments } from '@/chains/wallet/signedPayments';
import { getCardRepository } from '@/database/cards/cardRepository';
import { erasePersonalRecords, eraseWalletsOf } from '@/database/erase';
import { getRealm } from '@/database/getRealm';
import { saveDatabase } from '@/platform/database';
import { files } from '@/platform/files';
import { getMmkv } from '@/platform/keyValueStore';
import { getAppLog } from '@/platform/logs/appLog';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { txDeeds } from '@/services/history/txDeeds';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { SCREENSHOTS } from '@/state/browser';
import { currentCardActions, selectMainCardId } from '@/state/currentCard';
import { ScreenLockType, settingActions } from '@/state/setting';
import { getPersistor, getStore } from '@/state/store';
import { CardTypeMapper } from '@/utils/cardId';
import { eraseStoredKeys } from './eraseStoredKeys';
import { DELETION_PENDING, RESET_PENDING } from './finishInterruptedReset';

/**
 * Removes every wallet from the application, the secrets first: whatever stops it later, the phrase is gone. The lock
 * goes last, so nobody gets past it to what is still there.
 */
export async function resetAllWalletsState(): Promise<void> {
  getMmkv().set(RESET_PENDING, true);
  await SecureKeychainManager.eraseAll();
  await endConnections();
  // These hold copies in memory, too.
  signedPayments.eraseAll();
  keptRentals.eraseAll();
  txDeeds.eraseAll();
  erasePersonalRecords();
  await saveDatabase();
  getStore().dispatch(settingActions.forgotPasswordCompleted());
  await getPersistor().flush();
  await eraseStoredKeys();
  // Pages that were open show what people have, and where.
  await files
    .removeFolder(SCREENSHOTS)
    .catch(error => console.error('resetAllWalletsState >>> pictures of pages stay:', error));
  // Log files contain addresses. If one can't be deleted, the reset goes on.
  await getAppLog()
    .deleteAll()
    .catch(error => console.error('resetAllWalletsState >>> log files stay:', error));
  getMmkv().remove(RESET_PENDING);
}

/** Connected applications are told that the session is over, if they can be reached. */
async function endConnections(): Promise<void> {
  try {
    const { eraseWalletConnect } = await import('@/services/walletConnect/walletKit');
    await eraseWalletConnect();
  } catch (error) {
    console.error('resetAllWalletsState >>> keys of connections stay:', error);
  }
}

/** Deletes the phrase, then all that was known of its wallet. */
export async function deleteSoftwareWallet(): Promise<void> {
  getMmkv().set(DELETION_PENDING, true);
  try {
    await SecureKeychainManager.clearSoftwareMnemonicSeed();
  } catch (error) {
    // The phrase is still there: without this, the next start would delete the wallet after all.
    getMmkv().remove(DELETION_PENDING);
    throw error;
  }
  await resetWalletState(getCardRepository().requireSoftwareCard().cardId);
  if (!getCardRepository().findAllOnboarded().length) await removePassword();
  getMmkv().remove(DELETION_PENDING);
}

/** It protects nothing any more, and the next owner of this phone wouldn't know it. */
async function removePassword(): Promise<void> {
  await SecureKeychainManager.clearGenericPassword();
  const { dispatch } = getStore();
  dispatch(settingActions.screenLockTypeChange(ScreenLockType.Disable));
  dispatch(settingActions.setHasPassword(false));
  await getPersistor().flush();
}

/** Removes one wallet from the application. What its card or the keychain holds is the caller's business. */
export async function resetWalletState(cardId: string): Promise<void> {
  const cards = getCardRepository();
  getRealm().write(() => {
    eraseWalletsOf(cardId);
    cards.deleteOneById(cardId);
  });
  getRealm().compact();
  await saveDatabase();

  const { dispatch, getState } = getStore();
  if (CardTypeMapper.isHotWallet(cardId)) dispatch(settingActions.resetSoftwareWallet());
  else if (!cards.findOnboardedHardwareCards().length) dispatch(settingActions.resetHardwareWallet());
  dispatch(currentCardActions.cardRemoved(cardId));
  if (selectMainCardId(getState()) === cardId) {
    dispatch(currentCardActions.cardSwitched(cards.findAllOnboarded()[0]?.cardId));
  }
}
