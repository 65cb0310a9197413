import type { RawData } from '@/chains/wallet/rawData';
import { isCustomEvm, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { HistoryEntityMapper } from '@/services/history/historyEntityMapper';

/** Chains whose history the backend doesn't report, or reports late: their transactions are noted here. */
export function insertHistoryIfNeeded(rawData: RawData, txId: string): void {
  const { coinType } = rawData;
  if (!isCustomEvm(coinType) && coinType !== CoinType.ZEC && !isXrpToken(coinType)) return;
  getTransactionRepository().createOrUpdateTxs([
    HistoryEntityMapper.mapHistoryEntityFromRawData(rawData, txId),
  ]);
}
