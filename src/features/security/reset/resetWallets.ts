import { eraseWallet } from '@/chains/walletStores';
import { getCardRepository } from '@/database/cards/cardRepository';
import { erasePersonalRecords } from '@/database/erase';
import { getRealm } from '@/database/getRealm';
import { eraseWaitingEvents } from '@/platform/analytics';
import { cacheFiles } from '@/platform/cacheFiles';
import { saveDatabase } from '@/platform/database';
import { files } from '@/platform/files';
import { getMmkv } from '@/platform/keyValueStore';
import { getAppLog } from '@/platform/logs/appLog';
import { eraseWebPageData } from '@/platform/webPageData';
import { FEEDBACK_FILES } from '@/services/diagnosis/uploadLogFile';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { historyGaps } from '@/services/history/historyGaps';
import { txDeeds } from '@/services/history/txDeeds';
import { inputValues } from '@/services/payments/inputValues';
import { signedPayments } from '@/services/payments/signedPayments';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { SCREENSHOTS } from '@/state/browser';
import { currentCardActions, selectMainCardId } from '@/state/currentCard';
import { ScreenLockType, settingActions } from '@/state/setting';
import { getPersistor, getStore } from '@/state/store';
import { CardTypeMapper } from '@/utils/cardId';
import { SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { eraseStoredKeys } from './eraseStoredKeys';
import { DELETION_PENDING, RESET_PENDING } from './finishInterruptedReset';

/** After an interrupted reset, the first screen waits for the rest of it. */
const LONGEST_WAIT_FOR_PAGES = 5 * SECOND;

/**
 * Deletes all wallets from the app. The secrets come first, so that they are gone even if it is interrupted.
 * The screen lock comes last, because it protects what is still there.
 */
export async function resetAllWalletsState(): Promise<void> {
  getMmkv().save(RESET_PENDING, true);
  await SecureKeychainManager.eraseAll();
  await endConnections();
  // These also have copies in memory.
  signedPayments.eraseAll();
  inputValues.eraseAll();
  keptRentals.eraseAll();
  txDeeds.eraseAll();
  historyGaps.forgetAll();
  erasePersonalRecords();
  await saveDatabase();
  getStore().dispatch(settingActions.forgotPasswordCompleted());
  await getPersistor().flush();
  await eraseStoredKeys();
  // Screenshots of open web pages may show balances and accounts.
  await files
    .removeFolder(SCREENSHOTS)
    .catch(error => console.error('resetAllWalletsState >>> pictures of pages stay:', error));
  await timeout(eraseWebPageData(), LONGEST_WAIT_FOR_PAGES).catch(error =>
    console.error('resetAllWalletsState >>> web pages may still be logged in:', error),
  );
  await deleteTraces('resetAllWalletsState');
  getMmkv().remove(RESET_PENDING);
}

/**
 * Log files, events that weren't sent yet and the last feedback contain addresses and payments. If something can't be
 * deleted, the rest goes on.
 */
async function deleteTraces(caller: string): Promise<void> {
  const outcomes = await Promise.allSettled([
    eraseWaitingEvents(),
    ...Object.values(FEEDBACK_FILES).map(cacheFiles.remove),
    getAppLog().deleteAll(),
  ]);
  for (const outcome of outcomes)
    if (outcome.status === 'rejected') console.error(`${caller} >>> traces stay:`, outcome.reason);
}

/** Notifies connected apps, if they can be reached. */
async function endConnections(): Promise<void> {
  try {
    const { eraseWalletConnect } = await import('@/services/walletConnect/walletKit');
    await eraseWalletConnect();
  } catch (error) {
    console.error('resetAllWalletsState >>> keys of connections stay:', error);
  }
}

/** Deletes the recovery phrase, and then all data of its wallet. */
export async function deleteSoftwareWallet(): Promise<void> {
  getMmkv().save(DELETION_PENDING, true);
  try {
    await SecureKeychainManager.clearSoftwareMnemonicSeed();
  } catch (error) {
    // The phrase still exists. With the marker, the next start would delete the wallet after all.
    getMmkv().remove(DELETION_PENDING);
    throw error;
  }
  await resetWalletState(getCardRepository().requireSoftwareCard().cardId);
  getMmkv().remove(DELETION_PENDING);
}

/** It no longer protects anything, and the phone's next owner wouldn't know it. */
async function removePassword(): Promise<void> {
  // If the keychain still has the phrase of a lost wallet, this password opens it.
  if ((await SecureKeychainManager.askForPhrase()).is === 'missing')
    await SecureKeychainManager.clearGenericPassword();
  const { dispatch } = getStore();
  dispatch(settingActions.screenLockTypeChange(ScreenLockType.Disable));
  dispatch(settingActions.setHasPassword(false));
  await getPersistor().flush();
}

/** Deletes the app's data of one wallet. The caller handles the secrets on the card or in the keychain. */
export async function resetWalletState(cardId: string): Promise<void> {
  const cards = getCardRepository();
  getRealm().write(() => {
    eraseWallet(cardId);
    cards.deleteOneById(cardId);
  });
  getRealm().compact();
  await saveDatabase();

  const { dispatch, getState } = getStore();
  if (CardTypeMapper.isHotWallet(cardId)) dispatch(settingActions.resetSoftwareWallet());
  else if (!cards.findOnboardedHardwareCards().length) dispatch(settingActions.resetHardwareWallet());
  if (selectMainCardId(getState()) === cardId) {
    dispatch(currentCardActions.cardSwitched(cards.findAllOnboarded()[0]?.cardId));
  }
  await deleteTraces('resetWalletState');
  if (!cards.findAllOnboarded().length) await removePassword();
}
