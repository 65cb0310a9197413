const MAX_ENTRIES = 50;

interface Hearing {
  /** A node that hasn't come that far knows nothing of the hash. */
  slot: number;
  /** By this phone's clock: nobody else can make that time run faster. */
  at: number;
}

/** When the application has heard of a block hash. */
export class BlockhashSlotCache {
  readonly #slots = new Map<string, Hearing>();

  record(blockhash: string, slot: number, at = Date.now()): void {
    this.#slots.delete(blockhash);
    this.#slots.set(blockhash, { slot, at });
    for (const oldest of this.#slots.keys()) {
      if (this.#slots.size <= MAX_ENTRIES) break;
      this.#slots.delete(oldest);
    }
  }

  find = (blockhash: string): Hearing | undefined => this.#slots.get(blockhash);

  /** One that somebody else has asked for is as old as its first mention here. */
  meet(blockhash: string): Hearing {
    if (!this.find(blockhash)) this.record(blockhash, 0);
    return this.find(blockhash) as Hearing;
  }
}

export const blockhashSlotCache = new BlockhashSlotCache();
