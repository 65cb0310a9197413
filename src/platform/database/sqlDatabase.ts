export type SqlValue = string | number | null;

/** A synchronous SQLite database. Statements are prepared once and kept. */
export interface SqlDatabase {
  /** Runs one statement without a result, and answers how many rows it changed. */
  run(sql: string, args?: SqlValue[]): number;
  /** All rows of a query, each as the list of its columns. */
  all(sql: string, args?: SqlValue[]): SqlValue[][];
}
