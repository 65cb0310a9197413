const MAX_ENTRIES = 50;

interface FirstSeen {
  /** Nodes before this slot don't know the block hash. */
  slot: number;
  /** Time by this phone's clock, which a dishonest node can't influence. */
  at: number;
}

/** Remembers when the app first saw each block hash. */
export class BlockhashSlotCache {
  readonly #slots = new Map<string, FirstSeen>();

  record(blockhash: string, slot: number, at = Date.now()): void {
    this.#slots.delete(blockhash);
    this.#slots.set(blockhash, { slot, at });
    for (const oldest of this.#slots.keys()) {
      if (this.#slots.size <= MAX_ENTRIES) break;
      this.#slots.delete(oldest);
    }
  }

  find = (blockhash: string): FirstSeen | undefined => this.#slots.get(blockhash);

  /** For block hashes from outside: their age counts from the first call. */
  getOrAdd(blockhash: string): FirstSeen {
    if (!this.find(blockhash)) this.record(blockhash, 0);
    return this.find(blockhash) as FirstSeen;
  }
}

export const blockhashSlotCache = new BlockhashSlotCache();
