import { getMmkv } from '@/platform/keyValueStore';

/**
 * Whether a one-time migration is done. It is only set after success and never cleared, so failed migrations run again.
 */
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
