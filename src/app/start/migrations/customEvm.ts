/*
 * Copies user-added networks from the saved state into the database through the custom EVM
 * service. The flag guards the whole run, and an error leaves it unset and is reported.
 */
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { type CustomEvm, customEvmActions } from '@/state/customEvm';
import { leaveOutBroken } from '@/state/persistence';
import { getStore } from '@/state/store';
import { maskUrl } from '@/utils/maskUrl';
import { createFlag } from './flag';
import { reportMigration } from './tracking';

const flag = createFlag('customEvm.hasMigrated');

/** Migrates the networks that users added in older versions. Tries again at every start until all are stored. */
export function migrateCustomEvmIfNeeded(): void {
  console.log('migrateCustomEvmIfNeeded >> called');
  if (flag.isMigrated()) {
    console.log('migrateCustomEvmIfNeeded >> already migrated');
    return;
  }
  try {
    const { dispatch, getState } = getStore();
    // Drops entries that can't be used, so they don't block the rest. A chainId of "56" passes as
    // 56, while "abc" gives NaN and is left out.
    const customEvms = leaveOutBroken<CustomEvm>(
      Object.values(getState().domain.customEvm.customEvmMap ?? {}),
      ({ chainId, rpcUrl }) => Number.isSafeInteger(Number(chainId)) && typeof rpcUrl === 'string',
      'migrateCustomEvmIfNeeded',
    );
    // Only the log gets masked URLs. The service below receives the full ones.
    const masked = customEvms.map(customEvm => ({ ...customEvm, rpcUrl: maskUrl(customEvm.rpcUrl) }));
    console.log('migrateCustomEvmIfNeeded >> customEvms:', JSON.stringify(masked));
    getCustomEvmService().createMultiple(customEvms);
    // Set once the networks are stored, before the state hears of it, so a failing dispatch
    // doesn't store them again.
    flag.markAsMigrated();
    dispatch(customEvmActions.migrateToRealmDbCompleted());
    console.log('migrateCustomEvmIfNeeded >> successfully');
  } catch (error) {
    console.error('migrateCustomEvmIfNeeded >> failed:', error);
    reportMigration(error, 'migrateCustomEvmIfNeeded');
  }
}
