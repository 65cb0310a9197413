import type { GenericSchema } from 'valibot';
import { getMmkv } from '@/platform/keyValueStore';
import { listOf } from '@/utils/schema';
import { readStoredJson } from '@/utils/storedJson';

/**
 * A list in the synchronous store, with a copy in memory: when the disk is full and nothing can be stored, what was written
 * since the start is still known, so that nobody pays twice.
 */
export class StoredList<Item> {
  #known: readonly Item[] | undefined;

  /**
   * @param name for the log
   * @param entry what the readers of an entry rely on
   */
  constructor(
    private readonly key: string,
    private readonly name: string,
    private readonly entry: GenericSchema,
  ) {}

  /** Without its unreadable entries. */
  read(): readonly Item[] {
    this.#known ??= readStoredJson<Item[]>(getMmkv().getString(this.key), [], listOf(this.name, this.entry));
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
