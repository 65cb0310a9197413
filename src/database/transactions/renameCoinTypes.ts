import { getTokenAddress, getTokenType, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { Realm } from '../realm';
import { RealmTransaction } from '../records';
import { generateCompositeKey } from './transactionMapper';

/** What a coin or token is called once its network has this name. A token keeps its address. */
export const renameCoinType = (coinType: CoinType, network: CoinType): CoinType =>
  isToken(coinType) ? getTokenType(network, getTokenAddress(coinType)) : network;

/**
 * Gives the transactions of a network, its tokens' included, the network's new name, inside of a running write. Where
 * one is there under both names, the new one stays.
 */
export function renameTransactionsOfNetwork(realm: Realm, from: CoinType, to: CoinType): void {
  const transactions = realm.table(RealmTransaction);
  // Tokens are called like their network, ":" and an address. In the order of texts ";" follows on ":".
  const where = 'coinType = ? OR (coinType > ? AND coinType < ?)';
  for (const stored of transactions.select({ where, args: [from, `${from}:`, `${from};`] })) {
    const coinType = renameCoinType(stored.coinType, to);
    const compositeKey = generateCompositeKey(coinType, stored.userAddress, stored.txId, stored.txType);
    transactions.delete(stored.compositeKey);
    if (!transactions.find(compositeKey)) transactions.create({ ...stored, coinType, compositeKey });
  }
}
