import { readEntry, writeEntry } from '@/platform/indexedDb';
import type { TestDatabase } from './testData';

const nameOf = (key: string) => `testDeviceChanged/${key}`;

/** Where the browser keeps the application's own database, too. */
export const getRealmInstance = (): TestDatabase | undefined => ({
  read: key => readEntry<string>(nameOf(key)),
  write: (key, value) => writeEntry(nameOf(key), value),
});
