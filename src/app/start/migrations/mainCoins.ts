import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { findMissingMainCoins } from '@/services/wallets/missingMainCoins';
import { reportMigration } from './tracking';

/** Older versions added tokens without their chain's own coin. Without it, they can't be sent from a card. */
export async function addMissingMainCoins(): Promise<void> {
  for (const { cardId } of getCardRepository().findAllOnboarded()) {
    try {
      const missing = findMissingMainCoins(cardId);
      if (!missing.length) continue;
      // Imported here, because nearly every start has nothing to add.
      const { recoverWallets } = await import('@/chains/recoverWallets');
      getWalletRepository().createWallets(cardId, await recoverWallets(cardId, missing));
    } catch (error) {
      reportMigration(error, 'addMissingMainCoins');
    }
  }
}
