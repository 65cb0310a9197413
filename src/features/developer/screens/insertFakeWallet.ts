/*
 * Builds a wallet with a single address from the given values and stores it for the card, in place
 * of one it already has for the coin.
 */
import { AddressEntityFactory } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { getRealm } from '@/database/getRealm';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { WalletEntityFactory } from '@/services/wallets/walletEntityFactory';
import type { WalletMode } from '@/utils/cardId';

/** Replaces the card's wallet for this coin. */
export function insertFakeWallet(
  cardId: string,
  walletType: WalletMode,
  coinType: CoinType,
  address: string,
  extendedKey: string,
): void {
  const entity = AddressEntityFactory.createAddressEntity(coinType, 0, address);
  const wallet = WalletEntityFactory.createWalletEntity(walletType, coinType, [entity], extendedKey);
  const wallets = getWalletRepository();
  // May find nothing; then the deletion is skipped and the wallet is simply added.
  const old = wallets.findOneByFilter({ cardId, coinType });
  // One transaction for both steps: if creating fails, the deletion is rolled back too.
  getRealm().write(() => {
    if (old?.walletId) wallets.deleteWallet(old.walletId);
    wallets.createWallets(cardId, [wallet]);
  });
}
