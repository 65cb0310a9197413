import type { CoinType } from '@/coins/coinType.table';
import type { Realm } from '../realm';
import { RealmTransaction } from '../records';
import { generateCompositeKey } from './transactionMapper';

/** Gives a coin's transactions its new name, inside of a running write. Where both exist, the new one stays. */
export function renameTransactionsOfCoin(realm: Realm, from: CoinType, to: CoinType): void {
  const transactions = realm.table(RealmTransaction);
  for (const stored of transactions.select({ where: 'coinType = ?', args: [from] })) {
    const compositeKey = generateCompositeKey(to, stored.userAddress, stored.txId, stored.txType);
    transactions.delete(stored.compositeKey);
    if (!transactions.find(compositeKey)) transactions.create({ ...stored, coinType: to, compositeKey });
  }
}
