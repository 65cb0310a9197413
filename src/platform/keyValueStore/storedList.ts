import { getMmkv } from '@/platform/keyValueStore';

/**
 * A list in the synchronous store, with a copy in memory: when the disk is full and nothing can be stored, what was written
 * since the start is still known, so that nobody pays twice.
 */
export class StoredList<Item> {
  #known: readonly Item[] | undefined;

  /** @param name for the log */
  constructor(
    private readonly key: string,
    private readonly name: string,
  ) {}

  /** An unreadable list counts as empty. */
  read(): readonly Item[] {
    if (this.#known) return this.#known;
    let stored: unknown;
    try {
      stored = JSON.parse(getMmkv().getString(this.key) ?? '[]');
    } catch (error) {
      console.error(`${this.name} >>> unreadable:`, error);
    }
    this.#known = Array.isArray(stored) ? stored : [];
    return this.#known;
  }

  write(items: readonly Item[]): void {
    this.#known = items;
    try {
      getMmkv().set(this.key, JSON.stringify(items));
    } catch (error) {
      console.error(`${this.name} >>> not stored:`, error);
    }
  }

  erase(): void {
    this.#known = undefined;
    getMmkv().remove(this.key);
  }
}
