/**
 * Describes records and how they are stored in SQLite. Record classes carry their schema; tables, columns and field
 * types are derived from it.
 */
import type { SqlValue } from '@/platform/database/sqlDatabase';
import { readStoredJson } from '@/utils/storedJson';

interface PropertyKind<T> {
  sqlType: 'TEXT' | 'INTEGER' | 'REAL';
  toSql(value: T): SqlValue;
  fromSql(value: SqlValue): T;
  /** The value of a required property if an older version didn't have that column. */
  missing: T;
}

export interface Property<T> extends PropertyKind<T> {
  optional?: boolean;
  indexed?: boolean;
}

const plain = <T extends SqlValue>(sqlType: PropertyKind<T>['sqlType'], missing: T): Property<T> => ({
  sqlType,
  toSql: value => value,
  fromSql: value => value as T,
  missing,
});

export const text = plain<string>('TEXT', '');
export const integer = plain<number>('INTEGER', 0);
export const real = plain<number>('REAL', 0);

export const boolean: Property<boolean> = {
  sqlType: 'INTEGER',
  toSql: value => (value ? 1 : 0),
  fromSql: value => value === 1,
  missing: false,
};

/** Stored as whole milliseconds, so that queries can sort and compare times. */
export const date: Property<Date> = {
  sqlType: 'INTEGER',
  toSql: value => value.getTime(),
  fromSql: value => new Date(value as number),
  missing: new Date(0),
};

/** Lists and embedded records are stored as JSON in their owner's row. */
const embedded = <T>(missing: T): Property<T> => ({
  sqlType: 'TEXT',
  toSql: value => JSON.stringify(value),
  fromSql: value => readStoredJson(value as string, missing),
  missing,
});

/** A list without its broken entries. */
export const listOf = <T>(
  isWhole: (entry: T | null) => boolean = entry => entry !== null,
): Property<T[]> => ({
  ...embedded<T[]>([]),
  fromSql: value =>
    readStoredJson<(T | null)[]>(value as string, []).filter((entry): entry is T => isWhole(entry)),
});
export const record = <T>(missing: T) => embedded<T>(missing);

export const optional = <T>(property: Property<T>): Property<T | null> => ({
  ...property,
  optional: true,
  toSql: value => (value === null ? null : property.toSql(value)),
  fromSql: value => (value === null ? null : property.fromSql(value)),
  missing: null,
});

export const indexed = <T>(property: Property<T>): Property<T> => ({ ...property, indexed: true });

// biome-ignore lint/suspicious/noExplicitAny: a schema holds properties of every type
export type Properties = Record<string, Property<any>>;

export interface Schema<P extends Properties = Properties> {
  name: string;
  primaryKey?: string;
  properties: P;
}

export type FieldsOf<P extends Properties> = { [K in keyof P]: P[K] extends Property<infer T> ? T : never };

export interface RecordClass<Fields extends object = object> {
  readonly schema: Schema;
  /** Never set: it only tells the compiler the record's fields. */
  readonly fields?: Fields;
}

/** A base class that carries the schema, for `class RealmCard extends recordOf({…}) {}`. */
export function recordOf<P extends Properties>(schema: Schema<P>): RecordBase<P> {
  return class {
    static readonly schema: Schema = schema;
  };
}

interface RecordBase<P extends Properties> extends RecordClass<FieldsOf<P>> {
  new (): object;
}

export type RecordOf<C extends RecordClass> = NonNullable<C['fields']>;
