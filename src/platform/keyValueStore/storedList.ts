import type { GenericSchema } from 'valibot';
import { getMmkv } from '@/platform/keyValueStore';
import { listOf } from '@/utils/schema';
import { readStoredJson } from '@/utils/storedJson';

/** A list in the synchronous store, with a copy in memory. */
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
    getMmkv().set(this.key, JSON.stringify(items));
  }

  erase(): void {
    this.#known = undefined;
    getMmkv().remove(this.key);
  }
}
