import type { RawData } from '@/chains/wallet/rawData';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { HistoryEntityMapper } from './historyEntityMapper';
import { listsOnlySent } from './settlePending';

/** For chains whose history the backend reports late or not at all, transactions are saved here. */
export function insertHistoryIfNeeded(rawData: RawData, txId: string): void {
  const { coinType } = rawData;
  if (!listsOnlySent(coinType)) return;
  getTransactionRepository().createOrUpdateTxs([
    HistoryEntityMapper.mapHistoryEntityFromRawData(rawData, txId),
  ]);
}
