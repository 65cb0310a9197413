/** A separate database, to test whether it is transferred to a new phone. */
export interface TestDatabase {
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
}
