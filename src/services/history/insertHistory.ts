import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import type { RawData } from '@/chains/wallet/rawData';
import { isEvm, isEvmToken, isTRC20 } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { ONLY_LISTED_HERE } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { HistoryEntityMapper } from './historyEntityMapper';
import { listsOnlySent } from './settlePending';

const isPlain = ({ data }: RawData): boolean => !data || data === '0x';

/**
 * Backends know what a token's payment moves from its block alone, and never of one that has failed. A coin's payment that no
 * block takes is known to nobody else.
 */
function isPayment(rawData: RawData): boolean {
  const { coinType, dataType, data } = rawData;
  if (isTRC20(coinType)) return dataType === 'trc20Transfer';
  if (isEvmToken(coinType)) return isErc20Transfer(data);
  const isTransfer = dataType === 'Transfer' && isPlain(rawData);
  return coinType === CoinType.XRP || ((coinType === CoinType.TRX || isEvm(coinType)) && isTransfer);
}

/** For what the backend reports late or not at all, transactions are saved here. */
export function insertHistoryIfNeeded(rawData: RawData, txId: string): void {
  const isListed = !listsOnlySent(rawData.coinType);
  if (isListed && !isPayment(rawData)) return;
  const entity = {
    ...HistoryEntityMapper.mapHistoryEntityFromRawData(rawData, txId),
    confirmations: ONLY_LISTED_HERE,
  };
  const { symbol } = entity.feeInfo;
  // Its real fee is told with its block.
  getTransactionRepository().createOrUpdateTxs([isListed ? { ...entity, feeInfo: { symbol } } : entity]);
}
