/** Beside the application's own: whether such a file comes along to another phone. */
export interface TestDatabase {
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
}
