import { getMmkv } from '@/platform/keyValueStore';

/** Whether a one-time migration is done. Set after success alone: nothing takes it back, and what failed runs again. */
export interface MigrationFlag {
  isMigrated(): boolean;
  markAsMigrated(): void;
}

export function createFlag(key: string): MigrationFlag {
  return {
    isMigrated: () => getMmkv().getBoolean(key) === true,
    markAsMigrated: () => getMmkv().set(key, true),
  };
}
