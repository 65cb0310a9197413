/** Finds the account keys that a wallet already has. */
import type { ExtendedKeyMap } from '@/chains/accounts';
import { findChain } from '@/chains/chains';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';

/** Chains with the same path have the same key. */
const keyOwner = (coinType: CoinType): string => findChain(coinType)?.account?.path ?? getMainCoin(coinType);

/** The stored keys of a card's wallets. For these, the card isn't needed. */
export function findStoredKeys(cardId: string, mainCoinTypes: readonly CoinType[]): ExtendedKeyMap {
  const keys = new Map(
    getWalletRepository()
      .queryWalletsByFilter({ cardId })
      .filter(({ lacksAddresses }) => !lacksAddresses)
      .map(({ coinType, extendedKey }) => [keyOwner(coinType), extendedKey]),
  );
  const known: Record<CoinType, string> = {};
  for (const coinType of mainCoinTypes) {
    const key = keys.get(keyOwner(coinType));
    // Chains without account keys store an empty one. Their addresses are read from the card one by one.
    if (key || (key === '' && !findChain(coinType)?.account)) known[coinType] = key;
  }
  return known;
}
