/*
 * Copies the history entries of the persisted state into the transaction repository, guarded by a
 * flag so that it happens once. Entries that aren't whole are left out first, then those without
 * an address. The flag is set after the repository call has returned, so an error there is
 * reported and the next call tries again.
 */
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { historyActions } from '@/state/history';
import { leaveOutBroken } from '@/state/persistence';
import { getStore } from '@/state/store';
import { createFlag } from './flag';
import { reportMigration } from './tracking';

export const TRANSACTIONS_FLAG = 'transaction.hasMigrateWithOldHistory';

const flag = createFlag(TRANSACTIONS_FLAG);

/**
 * Tests for truthiness, so an empty `txId` or `coinType` counts as missing, just like null.
 */
const isWhole = ({ coinType, txId, amountInfo, feeInfo }: HistoryEntity) =>
  !!(coinType && txId && amountInfo && feeInfo);

/** Migrates the history of older versions. Entries without an address are dropped. */
export function migrateTransactionsIfNeeded(): void {
  if (flag.isMigrated()) return;
  const { dispatch, getState } = getStore();
  try {
    const { historyEntities } = getState().domain.history;
    const whole = leaveOutBroken<HistoryEntity>(historyEntities, isWhole, 'migrateTransactions');
    getTransactionRepository().createOrUpdateTxs(whole.filter(({ userAddress }) => userAddress));
    flag.markAsMigrated();
    dispatch(historyActions.historyMigrationCompleted());
  } catch (error) {
    reportMigration(error, 'migrateTransactions');
  }
}
