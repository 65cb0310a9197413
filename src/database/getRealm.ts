import { openDatabase } from '@/platform/database';
import type { SqlDatabase } from '@/platform/database/sqlDatabase';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import { lazy } from '@/utils/singleton';
import { messageOf } from '@/utils/texts';
import { dedupeDuplicateWallets } from './dedupeWallets';
import { Realm } from './realm';
import { RECORDS, SCHEMA_VERSION } from './records';
import type { Schema } from './schema';

/** The file was written by a newer release, and isn't touched. */
export class NewerDatabaseError extends Error {
  override readonly name = 'NewerDatabaseError';
}

/** Once in a run: after a payment, its owner has to know why the balance stays. */
const tellFull = lazy(() =>
  // Not at once: a page may be drawn just now.
  Promise.resolve().then(() => getStore().dispatch(flowActions.storageFullAlertShown())),
);

/** A full disk refuses some writes and takes others. Rewriting the file needs as much room again, and can wait. */
const tellingWhenFull = (sql: SqlDatabase): SqlDatabase => ({
  all: (statement, args) => sql.all(statement, args),
  run(statement, args) {
    try {
      return sql.run(statement, args);
    } catch (error) {
      if (statement !== 'VACUUM' && messageOf(error).includes('disk is full')) void tellFull();
      throw error;
    }
  },
});

const opened = lazy((): { realm: Realm } | { error: unknown } => {
  try {
    return { realm: openRealm(openDatabase()) };
  } catch (error) {
    return { error };
  }
});

/**
 * The database, opened by its first caller and never closed. If opening fails, it isn't tried again: in a browser, a
 * second try would start with an empty file and save that over the old one.
 */
export function getRealm(): Realm {
  const result = opened();
  if ('error' in result) throw result.error;
  return result.realm;
}

/** Opens a file of this version or an older one. Throws for a newer one, which could be misread. */
export function openRealm(sql: SqlDatabase): Realm {
  const version = Number(sql.all('PRAGMA user_version')[0]?.[0]);
  const isNew = sql.all("SELECT 1 FROM sqlite_master WHERE type = 'table' LIMIT 1").length === 0;
  if (version > SCHEMA_VERSION) {
    throw new NewerDatabaseError(
      `openRealm >>> the database has version ${version}, this application knows ${SCHEMA_VERSION}`,
    );
  }
  const realm = new Realm(tellingWhenFull(sql));
  if (!isNew && version === SCHEMA_VERSION) {
    // A new property doesn't raise the version number.
    for (const { schema } of RECORDS) applySchema(sql, schema);
    try {
      addMissingIndexes(sql);
    } catch (error) {
      // Fails on a full phone. Records can be read without indexes.
      console.warn('openRealm >>> indexes are missing: ', error);
    }
    return realm;
  }
  realm.write(() => {
    for (const { schema } of RECORDS) applySchema(sql, schema);
    addMissingIndexes(sql);
    if (!isNew) migrateRealm(version, realm);
    sql.run(`PRAGMA user_version = ${SCHEMA_VERSION}`);
  });
  return realm;
}

const findIndexed = ({ name, properties }: Schema): [index: string, table: string, column: string][] =>
  Object.entries(properties).flatMap(([column, { indexed }]) =>
    indexed ? [[`${name}_${column}`, name, column]] : [],
  );

/** A new index doesn't raise the version number either. */
function addMissingIndexes(sql: SqlDatabase): void {
  const known = new Set(sql.all("SELECT name FROM sqlite_master WHERE type = 'index'").map(([name]) => name));
  for (const [index, table, column] of RECORDS.flatMap(({ schema }) => findIndexed(schema)))
    if (!known.has(index)) sql.run(`CREATE INDEX "${index}" ON "${table}" ("${column}")`);
}

/** Only files up to version 4 need more than new columns: they may contain a card's wallet twice. */
function migrateRealm(oldVersion: number, realm: Realm): void {
  if (oldVersion <= 4) dedupeDuplicateWallets(realm);
}

/** Creates the table, or adds missing columns. Stored values stay. */
function applySchema(sql: SqlDatabase, { name, primaryKey, properties }: Schema): void {
  const known = new Set(sql.all(`SELECT name FROM pragma_table_info('${name}')`).map(([column]) => column));
  const columns = Object.entries(properties).map(([column, property]) => ({
    column,
    definition: `"${column}" ${property.sqlType}${column === primaryKey ? ' PRIMARY KEY NOT NULL' : ''}`,
  }));
  if (!known.size) {
    sql.run(`CREATE TABLE "${name}" (${columns.map(({ definition }) => definition).join(', ')})`);
  }
  for (const { column, definition } of columns)
    if (known.size && !known.has(column)) sql.run(`ALTER TABLE "${name}" ADD COLUMN ${definition}`);
}
