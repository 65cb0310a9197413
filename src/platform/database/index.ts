/*
 * Runs SQL synchronously on a database file through expo-sqlite. Preparing and saving are empty
 * here, so callers can follow the same steps as on the web, where both do work.
 */
import { openDatabaseSync, type SQLiteStatement } from 'expo-sqlite';
import type { SqlDatabase, SqlValue } from './sqlDatabase';

/** Nothing to prepare: phones open the file directly. */
export async function prepareDatabase(): Promise<void> {}

/** Nothing to do: every write is already in the file. */
export async function saveDatabase(): Promise<void> {}

export function openDatabase(): SqlDatabase {
  const database = openDatabaseSync('quendalion.db');
  // Keyed by the exact SQL text and never emptied, so changing values belong in `args`, not in the
  // text.
  const statements = new Map<string, SQLiteStatement>();
  const prepare = (sql: string) => {
    const known = statements.get(sql);
    if (known) return known;
    const statement = database.prepareSync(sql);
    statements.set(sql, statement);
    return statement;
  };
  return {
    run(sql, args = []) {
      const result = prepare(sql).executeSync(args);
      // The statement is shared by later calls, so it is reset before the next use.
      result.resetSync();
      return result.changes;
    },
    all(sql, args = []) {
      const result = prepare(sql).executeForRawResultSync(args);
      const rows = result.getAllSync() as unknown as SqlValue[][];
      // Only after the rows are fetched, because a reset rewinds the statement.
      result.resetSync();
      return rows;
    },
  };
}
