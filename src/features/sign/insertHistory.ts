import type { RawData } from '@/chains/wallet/rawData';
import { isCustomEvm, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { HistoryEntityMapper } from '@/services/history/historyEntityMapper';

/** For chains whose history the backend reports late or not at all, transactions are saved here. */
export function insertHistoryIfNeeded(rawData: RawData, txId: string): void {
  const { coinType } = rawData;
  if (!isCustomEvm(coinType) && coinType !== CoinType.ZEC && !isXrpToken(coinType)) return;
  getTransactionRepository().createOrUpdateTxs([
    HistoryEntityMapper.mapHistoryEntityFromRawData(rawData, txId),
  ]);
}
