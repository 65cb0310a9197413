import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import type { RawData } from '@/chains/wallet/rawData';
import { isEvmToken, isTRC20 } from '@/coins/coinType';
import { ONLY_LISTED_HERE } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { HistoryEntityMapper } from './historyEntityMapper';
import { listsOnlySent } from './settlePending';

/** Backends know what a token's payment moves from its block alone, and never of one that has failed. */
const paysWithToken = ({ coinType, dataType, data }: RawData): boolean =>
  isTRC20(coinType) ? dataType === 'trc20Transfer' : isEvmToken(coinType) && isErc20Transfer(data);

/** For what the backend reports late or not at all, transactions are saved here. */
export function insertHistoryIfNeeded(rawData: RawData, txId: string): void {
  const isListed = !listsOnlySent(rawData.coinType);
  if (isListed && !paysWithToken(rawData)) return;
  const entity = {
    ...HistoryEntityMapper.mapHistoryEntityFromRawData(rawData, txId),
    confirmations: ONLY_LISTED_HERE,
  };
  const { symbol } = entity.feeInfo;
  // Its real fee is told with its block.
  getTransactionRepository().createOrUpdateTxs([isListed ? { ...entity, feeInfo: { symbol } } : entity]);
}
