/*
 * Opens a SQLite key-value table on first use and keeps the connection in a module variable, so
 * later calls wrap the same connection in a new object.
 */
import { openDatabaseSync, type SQLiteDatabase } from 'expo-sqlite';
import type { TestDatabase } from './testData';

let opened: SQLiteDatabase | undefined;

/** Uses its own file. Undefined if it can't be opened; the next call tries again. */
export function getRealmInstance(): TestDatabase | undefined {
  try {
    if (!opened) {
      const database = openDatabaseSync('testDeviceChanged.db');
      database.execSync('CREATE TABLE IF NOT EXISTS TestData (key TEXT PRIMARY KEY NOT NULL, value TEXT)');
      // Assigned last: if creating the table throws, `opened` stays undefined and no caller gets a
      // database without the table.
      opened = database;
    }
  } catch (error) {
    console.log('Error opening realm:', error);
    return undefined;
  }
  const database = opened;
  return {
    read: async key =>
      database.getFirstSync<{ value: string }>('SELECT value FROM TestData WHERE key = ?', [key])?.value,
    async write(key, value) {
      database.runSync('INSERT OR REPLACE INTO TestData (key, value) VALUES (?, ?)', [key, value]);
    },
  };
}
