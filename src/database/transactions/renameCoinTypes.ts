import { getTokenAddress, getTokenType, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { Realm } from '../realm';
import { RealmTransaction } from '../records';
import { compositeKeyOfRecord } from './transactionMapper';

/** The coin type after its network was renamed. Tokens keep their address. */
export const renameCoinType = (coinType: CoinType, network: CoinType): CoinType =>
  isToken(coinType) ? getTokenType(network, getTokenAddress(coinType)) : network;

/**
 * Renames the network of stored transactions, including those of its tokens. Must run inside a write. If a transaction
 * exists under both names, the new one stays.
 */
export function renameTransactionsOfNetwork(realm: Realm, from: CoinType, to: CoinType): void {
  const transactions = realm.table(RealmTransaction);
  // A token's coin type is its network's, a ":" and an address. ";" is the character after ":".
  const where = 'coinType = ? OR (coinType > ? AND coinType < ?)';
  for (const stored of transactions.select({ where, args: [from, `${from}:`, `${from};`] })) {
    const renamed = { ...stored, coinType: renameCoinType(stored.coinType, to) };
    const compositeKey = compositeKeyOfRecord(renamed);
    transactions.delete(stored.compositeKey);
    if (!transactions.find(compositeKey)) transactions.create({ ...renamed, compositeKey });
  }
}
