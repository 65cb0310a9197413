import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';

/**
 * Whoever adds a coin, or gets some of it, wants to see it, also if it is there already and hidden, or all of its addresses are.
 * Called once for each time that they do so: what they hide afterwards stays hidden.
 */
export function showAgain(cardId: string, coinTypes: readonly CoinType[]): void {
  const repository = getWalletRepository();
  for (const { walletId, coinType, enabled, addresses } of repository.queryWalletsByFilter({
    cardId,
    coinTypes: [...coinTypes],
  })) {
    if (!enabled) repository.updateEnabled(walletId, true);
    const [first] = addresses;
    if (first && addresses.every(({ hidden }) => hidden))
      repository.updateSameNetworkAddressesHidden(cardId, coinType, first.index, false);
  }
}
