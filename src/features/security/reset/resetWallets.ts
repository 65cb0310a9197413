import { getCardRepository } from '@/database/cards/cardRepository';
import { erasePersonalRecords } from '@/database/erase';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { saveDatabase } from '@/platform/database';
import { getMmkv } from '@/platform/keyValueStore';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions, selectMainCardId } from '@/state/currentCard';
import { settingActions } from '@/state/setting';
import { getPersistor, getStore } from '@/state/store';
import { CardTypeMapper } from '@/utils/cardId';
import { RESET_PENDING } from './finishInterruptedReset';

/**
 * Removes every wallet from the application, the secrets first: whatever stops it later, the phrase is gone. The lock
 * goes last, so nobody gets past it to what is still there.
 */
export async function resetAllWalletsState(): Promise<void> {
  getMmkv().set(RESET_PENDING, true);
  await SecureKeychainManager.clearSoftwareMnemonicSeed();
  await SecureKeychainManager.clearGenericPassword();
  erasePersonalRecords();
  await saveDatabase();
  getStore().dispatch(settingActions.forgotPasswordCompleted());
  await getPersistor().flush();
  getMmkv().remove(RESET_PENDING);
}

/** Removes one wallet from the application. What its card or the keychain holds is the caller's business. */
export async function resetWalletState(cardId: string): Promise<void> {
  const cards = getCardRepository();
  const wallets = getWalletRepository().queryWalletsByFilter({ cardId });
  getTransactionRepository().deleteTxsOf(
    wallets.map(({ coinType, addresses }) => ({
      coinType,
      addresses: addresses.map(({ address }) => address),
    })),
  );
  getWalletRepository().deleteWallets(cardId);
  cards.deleteOneById(cardId);
  await saveDatabase();

  const { dispatch, getState } = getStore();
  if (CardTypeMapper.isHotWallet(cardId)) dispatch(settingActions.resetSoftwareWallet());
  else if (!cards.findOnboardedHardwareCards().length) dispatch(settingActions.resetHardwareWallet());
  dispatch(currentCardActions.cardRemoved(cardId));
  if (selectMainCardId(getState()) === cardId) {
    dispatch(currentCardActions.cardSwitched(cards.findAllOnboarded()[0]?.cardId));
  }
}
