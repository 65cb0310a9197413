import { readEntry, writeEntry } from '@/platform/indexedDb';
import type { TestDatabase } from './testData';

const nameOf = (key: string) => `testDeviceChanged/${key}`;

/** In the same place as the application's own database. */
export const getRealmInstance = (): TestDatabase | undefined => ({
  read: key => readEntry<string>(nameOf(key)),
  write: (key, value) => writeEntry(nameOf(key), value),
});
