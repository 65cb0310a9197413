import type { SqlDatabase, SqlValue } from '@/platform/database/sqlDatabase';
import { createListeners, type Listener, type Unsubscribe } from '@/utils/listeners';
import type { RecordClass, RecordOf, Schema } from './schema';

export interface Selection {
  /** A condition with a "?" for every value; values never stand in the text itself. */
  where?: string;
  args?: SqlValue[];
  orderBy?: string;
  limit?: number;
}

/** A condition: the column has one of the texts of a JSON list, whatever their case. */
export const isAnyOf = (column: string): string =>
  `lower(${column}) IN (SELECT lower(value) FROM json_each(?))`;

const quoted = (name: string) => `"${name}"`;

/** The records of one kind. Reads may happen at any time, changes only inside of `Realm.write`. */
export class Table<Fields extends object> {
  readonly #sql: SqlDatabase;
  readonly #schema: Schema;
  readonly #change: (run: () => number) => void;
  readonly #columns: string[];
  readonly #selectAll: string;

  /** `change` runs a statement that answers how many rows it changed. */
  constructor(sql: SqlDatabase, schema: Schema, change: (run: () => number) => void) {
    this.#sql = sql;
    this.#schema = schema;
    this.#change = change;
    this.#columns = Object.keys(schema.properties);
    this.#selectAll = `SELECT ${this.#columns.map(quoted).join(', ')} FROM ${quoted(schema.name)}`;
  }

  select({ where, args, orderBy, limit }: Selection = {}): Fields[] {
    const sql = [
      this.#selectAll,
      where ? `WHERE ${where}` : '',
      // Without an order of their own, records come in the order in which they were stored.
      `ORDER BY ${orderBy ? `${orderBy}, ` : ''}rowid`,
      limit === undefined ? '' : 'LIMIT ?',
    ];
    const values = limit === undefined ? args : [...(args ?? []), limit];
    return this.#sql.all(sql.join(' '), values).map(row => this.#fromRow(row));
  }

  find(key: SqlValue): Fields | undefined {
    return this.select({ where: `${this.#key()} = ?`, args: [key] })[0];
  }

  /** Stores a new record. One with the same key makes it throw. */
  create(fields: Partial<Fields>): void {
    const values = this.#columns.map(column =>
      this.#toSql(column, (fields as Record<string, unknown>)[column]),
    );
    const places = this.#columns.map(() => '?').join(', ');
    const columns = this.#columns.map(quoted).join(', ');
    this.#run(`INSERT INTO ${quoted(this.#schema.name)} (${columns}) VALUES (${places})`, values);
  }

  /** Stores many new records in one statement: a chart alone has thousands of points. */
  createMany(records: Partial<Fields>[]): void {
    this.#insertMany(records);
  }

  /** The same for records that may be there already: they take all of the new fields. */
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

  /** Replaces the given fields of one record and leaves the others. */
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
 * The object database: a table for each kind of record, and transactions. After a commit, the listeners of every
 * changed kind are called.
 */
export class Realm {
  readonly #sql: SqlDatabase;
  readonly #tables = new Map<string, Table<object>>();
  readonly #listeners = new Map<string, ReturnType<typeof createListeners>>();
  /** The kinds that the running write has changed; absent while none runs. */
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

  /** Runs the action as one transaction. An action that throws leaves nothing behind; a write inside joins it. */
  write<T>(action: () => T): T {
    if (this.#changed) return action();
    // Before the flag is set: a write counts as running only once its transaction has begun.
    this.#sql.run('BEGIN');
    const changed = new Set<string>();
    this.#changed = changed;
    let result: T;
    try {
      result = action();
      this.#sql.run('COMMIT');
    } catch (error) {
      this.#rollBack();
      throw error;
    } finally {
      this.#changed = undefined;
    }
    for (const name of changed) this.#listenersOf(name).tell();
    return result;
  }

  /** Deleted records stay readable in the file until their place is used again. This writes the file without them. */
  compact(): void {
    try {
      this.#sql.run('VACUUM');
    } catch (error) {
      console.warn('Realm >>> the file keeps what was deleted for now:', error);
    }
  }

  /** After some failures, such as a full disk, the engine has rolled back already and refuses to do it twice. */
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

/** A repository's access for writes to its kind of record, and for subscribing to their changes. */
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
