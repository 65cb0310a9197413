export type SqlValue = string | number | null;

/** A synchronous SQLite database. Statements are prepared once and kept. */
export interface SqlDatabase {
  /** Runs a statement and returns the number of changed rows. */
  run(sql: string, args?: SqlValue[]): number;
  /** All rows of a query, each as a list of its columns. */
  all(sql: string, args?: SqlValue[]): SqlValue[][];
}
