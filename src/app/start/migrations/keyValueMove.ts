import { asyncStore } from '@/platform/asyncStore';
import { getMmkv } from '@/platform/keyValueStore';
import { createFlag } from './flag';
import { trackAppMigrateMmkvFailedEvent, trackAppMigrateMmkvSuccessfulEvent } from './tracking';
import { TRANSACTIONS_FLAG } from './transactions';

const KEYS_TO_MOVE = ['persist:history'];

const flag = createFlag('hasMigratedFromAsyncStorage');

export const getHasMigratedFromAsyncStorage = flag.isMigrated;

/** Moves the saved state to the synchronous store. Tries again at every start until it succeeds. */
export async function migrateFromAsyncStorage(): Promise<void> {
  console.log('migrateFromAsyncStorage >> migrate start');
  const started = Date.now();
  try {
    for (const key of KEYS_TO_MOVE) await moveKey(key);
    const spent = Date.now() - started;
    console.log(`migrateFromAsyncStorage >> migrate end, spent ${spent} ms`);
    flag.markAsMigrated();
    trackAppMigrateMmkvSuccessfulEvent(spent);
  } catch (error) {
    trackAppMigrateMmkvFailedEvent(error);
  }
}

async function moveKey(key: string): Promise<void> {
  try {
    const value = await asyncStore.getItem(key);
    if (value === null) return;
    getMmkv().set(key, value);
    // If the move failed at an earlier start, no history was found, and its migration was marked as done.
    getMmkv().remove(TRANSACTIONS_FLAG);
    asyncStore
      .removeItem(key)
      .catch(error => console.warn('migrateFromAsyncStorage >> old copy stays: ', error));
  } catch (error) {
    const stores = 'from the asynchronous to the synchronous store';
    console.error(`migrateFromAsyncStorage >> Failed to migrate key "${key}" ${stores}:`, error);
    throw error;
  }
}
