/**
 * Transfers that are signed, and wait for their energy. If the application ends meanwhile, they never leave, and the history would
 * only show what the energy has cost. So they are listed as failed until they are sent.
 */
import type { RawData } from '@/chains/wallet/rawData';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { tryBeside } from '@/features/sign/tryBeside';
import type { Rental } from '@/services/energyRental/keptRentals';
import { HistoryEntityMapper } from '@/services/history/historyEntityMapper';
import { NOT_RECORDED } from '@/services/history/settlePending';
import { signedPayments } from '@/services/payments/signedPayments';
import { isDeepEqual } from '@/utils/objects';
import { getTxId } from './rental';

const toEntity = (transfer: RawData, txId: string): HistoryEntity => {
  const entity = HistoryEntityMapper.mapHistoryEntityFromRawData(transfer, txId);
  // Nothing was paid.
  return {
    ...entity,
    feeInfo: { symbol: entity.feeInfo.symbol },
    confirmations: 1,
    errorMessage: NOT_RECORDED,
  };
};

function unlist(transfer: RawData): void {
  const repository = getTransactionRepository();
  const { coinType, fromAddress } = transfer;
  const unsent = toEntity(transfer, '');
  for (const entity of repository.queryTxsByFilter({ wallets: [{ coinType, addresses: [fromAddress] }] })) {
    const isSame = (['receivers', 'amountInfo', 'errorMessage'] as const).every(name =>
      isDeepEqual(entity[name], unsent[name]),
    );
    // What was broadcast has a record.
    if (isSame && !signedPayments.find(entity.txId)) repository.deleteTx(entity.txId);
  }
}

/** Not over an entry that is there: an earlier try may be on its way. */
function list({ rawData, signedData }: NonNullable<Rental['tx2']>): void {
  const repository = getTransactionRepository();
  const txId = getTxId(signedData);
  if (repository.queryTxsByFilter({ txId }).length) return;
  unlist(rawData);
  repository.createOrUpdateTxs([toEntity(rawData, txId)]);
}

/** What can't be listed is sent all the same. */
export const listUnsent = (transfer: NonNullable<Rental['tx2']>): void =>
  tryBeside('listUnsent', () => list(transfer));

/** Once the same transfer is made, also with another signature. */
export const unlistUnsent = (transfer: RawData): void => tryBeside('unlistUnsent', () => unlist(transfer));
