/** Where the account keys of new coins come from. */
import { hasCardAccount } from '@/chains/wallet/hardwareAccounts';
import type { ExtendedKeyMap } from '@/chains/wallet/recoverWallets';
import { findSoftwareAccount } from '@/chains/wallet/softwareAccounts';
import { getMainCoin, isAddressSameAsEth } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { WalletMode } from '@/utils/cardId';

/** Whether a wallet of this kind can have addresses of the coin. */
export const hasAccount = (coinType: CoinType, walletMode: WalletMode): boolean =>
  !!findSoftwareAccount(coinType) && (walletMode === WalletMode.Software || hasCardAccount(coinType));

const keyOwner = (coinType: CoinType): CoinType =>
  isAddressSameAsEth(coinType) ? CoinType.ETH : getMainCoin(coinType);

/** The keys that the wallets of a card have already: for these, nobody has to look for the card. */
export function findStoredKeys(cardId: string, mainCoinTypes: readonly CoinType[]): ExtendedKeyMap {
  const keys = new Map(
    getWalletRepository()
      .queryWalletsByFilter({ cardId })
      .map(({ coinType, extendedKey }) => [keyOwner(coinType), extendedKey]),
  );
  const known: Record<CoinType, string> = {};
  for (const coinType of mainCoinTypes) {
    const key = keys.get(keyOwner(coinType));
    if (key) known[coinType] = key;
  }
  return known;
}
