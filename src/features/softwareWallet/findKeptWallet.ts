import { getCardRepository } from '@/database/cards/cardRepository';
import { currentCardActions } from '@/state/currentCard';
import { setupActions } from '@/state/setup';
import { getStore } from '@/state/store';

/**
 * The keychain outlives the database. If it still has a recovery phrase but no wallet is set up with it, the user is
 * offered to open that wallet: the phrase may exist nowhere else. Only a wallet that opens is offered.
 */
export async function findKeptWallet(): Promise<void> {
  const { cardId, onboarded } = getCardRepository().requireSoftwareCard();
  if (onboarded) return;
  const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
  if ((await SecureKeychainManager.askForPhrase()).is !== 'there') return;
  if ((await SecureKeychainManager.askForPassword()).is !== 'there') return;
  const { dispatch } = getStore();
  dispatch(setupActions.keptWalletChanged(true));
  if (!getCardRepository().findAllOnboarded().length) dispatch(currentCardActions.cardSwitched(cardId));
}
