import { getRealm } from '@/database/getRealm';
import { RealmWallet } from '@/database/records';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { createFlag } from './flag';
import { reportMigration } from './tracking';
import { TRANSACTIONS_FLAG } from './transactions';
import { WALLETS_FLAG } from './wallets';

/** The number goes up with each new form, so that phones with the one before get it, too. */
const flag = createFlag('hasTodaysForm3');
/** Their records are still to come if they have failed. */
const earlier = [WALLETS_FLAG, TRANSACTIONS_FLAG].map(createFlag);

/**
 * Writes today's form into what earlier versions stored. No other code knows their forms. Also looks for lists of
 * addresses that were cut off since.
 */
export async function writeTodaysFormIfNeeded(): Promise<void> {
  try {
    if (flag.isMigrated() && !getWalletRepository().lacksAddresses()) return;
    if (getRealm().table(RealmWallet).select({ limit: 1 }).length) {
      // Imported here, because nearly every start has already returned above.
      const { convertRecords, restoreAddresses } = await import('./convertRecords');
      const { convertPayments } = await import('./convertPayments');
      convertRecords();
      convertPayments();
      await restoreAddresses();
    }
    if (earlier.every(migration => migration.isMigrated())) flag.markAsMigrated();
  } catch (error) {
    reportMigration(error, 'writeTodaysForm');
  }
}
