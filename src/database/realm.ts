import type { SqlDatabase, SqlValue } from '@/platform/database/sqlDatabase';
import { createListeners, type Listener, type Unsubscribe } from '@/utils/listeners';
import type { RecordClass, RecordOf, Schema } from './schema';

export interface Selection {
  /** An SQL condition, with a "?" for every value. */
  where?: string;
  args?: SqlValue[];
  orderBy?: string;
  limit?: number;
}

/** An SQL condition: the column has one of the texts in a JSON list, ignoring case. */
export const isAnyOf = (column: string): string =>
  `lower(${column}) IN (SELECT lower(value) FROM json_each(?))`;

const quoted = (name: string) => `"${name}"`;

/** The records of one kind. They can be read at any time, but only changed inside `Realm.write`. */
export class Table<Fields extends object> {
  readonly #sql: SqlDatabase;
  readonly #schema: Schema;
  readonly #change: (run: () => number) => void;
  readonly #columns: string[];
  readonly #selectAll: string;
  #version = 0;

  /** `change` runs a statement that returns the number of changed rows. */
  constructor(sql: SqlDatabase, schema: Schema, change: (run: () => number) => void) {
    this.#sql = sql;
    this.#schema = schema;
    this.#change = change;
    this.#columns = Object.keys(schema.properties);
    this.#selectAll = `SELECT ${this.#columns.map(quoted).join(', ')} FROM ${quoted(schema.name)}`;
  }

  /** Another number after each change, also one that was rolled back. */
  get version(): number {
    return this.#version;
  }

  outdate(): void {
    this.#version += 1;
  }

  select({ where, args, orderBy, limit }: Selection = {}): Fields[] {
    const sql = [
      this.#selectAll,
      where ? `WHERE ${where}` : '',
      // Without `orderBy`, records come in the order in which they were stored.
      `ORDER BY ${orderBy ? `${orderBy}, ` : ''}rowid`,
      limit === undefined ? '' : 'LIMIT ?',
    ];
    const values = limit === undefined ? args : [...(args ?? []), limit];
    return this.#sql.all(sql.join(' '), values).map(row => this.#fromRow(row));
  }

  find(key: SqlValue): Fields | undefined {
    return this.select({ where: `${this.#key()} = ?`, args: [key] })[0];
  }

  /** Throws if a record with the same key exists. */
  create(fields: Partial<Fields>): void {
    const values = this.#columns.map(column =>
      this.#toSql(column, (fields as Record<string, unknown>)[column]),
    );
    const places = this.#columns.map(() => '?').join(', ');
    const columns = this.#columns.map(quoted).join(', ');
    this.#run(`INSERT INTO ${quoted(this.#schema.name)} (${columns}) VALUES (${places})`, values);
  }

  /** Creates many records in one statement: a chart alone has thousands of points. */
  createMany(records: Partial<Fields>[]): void {
    this.#insertMany(records);
  }

  /** Creates many records in one statement, or replaces those that exist. */
  createOrReplaceMany(records: Fields[]): void {
    const replaced = this.#columns.map(column => `${quoted(column)} = excluded.${quoted(column)}`).join(', ');
    this.#insertMany(records, `WHERE 1 ON CONFLICT (${this.#key()}) DO UPDATE SET ${replaced}`);
  }

  #insertMany(records: Partial<Fields>[], orElse = ''): void {
    if (!records.length) return;
    const rows = records.map(fields =>
      this.#columns.map(column => this.#toSql(column, (fields as Record<string, unknown>)[column])),
    );
    const columns = this.#columns.map(quoted).join(', ');
    const values = this.#columns.map((_, index) => `value ->> ${index}`).join(', ');
    const table = quoted(this.#schema.name);
    this.#run(`INSERT INTO ${table} (${columns}) SELECT ${values} FROM json_each(?) ${orElse}`, [
      JSON.stringify(rows),
    ]);
  }

  /** Changes only the given fields of one record. */
  update(key: SqlValue, changes: Partial<Fields>): void {
    const entries = Object.entries(changes).filter(([, value]) => value !== undefined);
    if (!entries.length) return;
    const set = entries.map(([column]) => `${quoted(column)} = ?`).join(', ');
    const values = entries.map(([column, value]) => this.#toSql(column, value));
    this.#run(`UPDATE ${quoted(this.#schema.name)} SET ${set} WHERE ${this.#key()} = ?`, [...values, key]);
  }

  /** Updates the record with this key, or creates it. */
  createOrUpdate(fields: Partial<Fields>): void {
    const key = this.#toSql(this.#keyName(), (fields as Record<string, unknown>)[this.#keyName()]);
    if (this.#sql.all(`SELECT 1 FROM ${quoted(this.#schema.name)} WHERE ${this.#key()} = ?`, [key]).length) {
      this.update(key, fields);
    } else {
      this.create(fields);
    }
  }

  delete(key: SqlValue): void {
    this.deleteWhere(`${this.#key()} = ?`, [key]);
  }

  deleteWhere(where: string, args: SqlValue[] = []): void {
    this.#run(`DELETE FROM ${quoted(this.#schema.name)} WHERE ${where}`, args);
  }

  deleteAll(): void {
    this.deleteWhere('1');
  }

  #run(sql: string, args: SqlValue[]): void {
    this.outdate();
    this.#change(() => this.#sql.run(sql, args));
  }

  #keyName(): string {
    const { name, primaryKey } = this.#schema;
    if (!primaryKey) throw new Error(`Table >>> ${name} has no primary key`);
    return primaryKey;
  }

  #key(): string {
    return quoted(this.#keyName());
  }

  #toSql(column: string, value: unknown): SqlValue {
    const property = this.#schema.properties[column];
    if (!property) throw new Error(`Table >>> ${this.#schema.name} has no property ${column}`);
    return property.toSql(value === undefined ? property.missing : value);
  }

  #fromRow(row: SqlValue[]): Fields {
    const fields: Record<string, unknown> = {};
    for (let i = 0; i < this.#columns.length; i++) {
      const column = this.#columns[i] as string;
      const property = this.#schema.properties[column];
      const value = row[i] as SqlValue;
      fields[column] = value === null ? property?.missing : property?.fromSql(value);
    }
    return fields as Fields;
  }
}

/**
 * A database of records, with one table for each kind. After a transaction, the subscribers of every changed kind are
 * notified.
 */
export class Realm {
  readonly #sql: SqlDatabase;
  readonly #tables = new Map<string, Table<object>>();
  readonly #listeners = new Map<string, ReturnType<typeof createListeners>>();
  /** The kinds changed in the running transaction; absent outside of one. */
  #changed: Set<string> | undefined;

  constructor(sql: SqlDatabase) {
    this.#sql = sql;
  }

  table<C extends RecordClass>({ schema }: C): Table<RecordOf<C>> {
    let table = this.#tables.get(schema.name);
    if (!table) {
      table = new Table(this.#sql, schema, run => {
        if (!this.#changed) throw new Error(`Realm >>> ${schema.name} was changed outside of a write`);
        if (run()) this.#changed.add(schema.name);
      });
      this.#tables.set(schema.name, table);
    }
    return table as Table<RecordOf<C>>;
  }

  /**
   * Runs the action as one transaction. If it throws, nothing is changed. A nested write becomes part of the outer one.
   */
  write<T>(action: () => T): T {
    if (this.#changed) return action();
    // Before `#changed` is set, in case the transaction can't begin.
    this.#sql.run('BEGIN');
    const changed = new Set<string>();
    this.#changed = changed;
    let result: T;
    try {
      result = action();
      this.#sql.run('COMMIT');
    } catch (error) {
      this.#rollBack();
      for (const name of changed) this.#tables.get(name)?.outdate();
      throw error;
    } finally {
      this.#changed = undefined;
    }
    for (const name of changed) this.#listenersOf(name).tell();
    return result;
  }

  /** Deleted records stay readable in the file until their space is reused. This rewrites the file without them. */
  compact(): void {
    try {
      this.#sql.run('VACUUM');
    } catch (error) {
      console.warn('Realm >>> the file keeps what was deleted for now:', error);
    }
  }

  /** After some errors, such as a full disk, SQLite has already rolled back and rejects a second attempt. */
  #rollBack(): void {
    try {
      this.#sql.run('ROLLBACK');
    } catch (error) {
      console.warn('Realm >>> nothing was left to roll back:', error);
    }
  }

  subscribe({ schema }: RecordClass, listener: Listener): Unsubscribe {
    return this.#listenersOf(schema.name).subscribe(listener);
  }

  #listenersOf(name: string) {
    let listeners = this.#listeners.get(name);
    if (!listeners) {
      listeners = createListeners();
      this.#listeners.set(name, listeners);
    }
    return listeners;
  }
}

/** Writes one kind of record for a repository, and reports changes to it. */
export class RealmWriter {
  readonly #realm: Realm;
  readonly #record: RecordClass;

  constructor(realm: Realm, record: RecordClass) {
    this.#realm = realm;
    this.#record = record;
  }

  write = <T>(action: () => T): T => this.#realm.write(action);

  subscribe = (listener: Listener): Unsubscribe => this.#realm.subscribe(this.#record, listener);
}
