const MAX_ENTRIES = 50;

/** At which slot the application has heard of a block hash. Later, a node that hasn't come that far knows nothing of it. */
export class BlockhashSlotCache {
  readonly #slots = new Map<string, number>();

  record(blockhash: string, slot: number): void {
    this.#slots.delete(blockhash);
    this.#slots.set(blockhash, slot);
    for (const oldest of this.#slots.keys()) {
      if (this.#slots.size <= MAX_ENTRIES) break;
      this.#slots.delete(oldest);
    }
  }

  getFetchedAtSlot = (blockhash: string): number | undefined => this.#slots.get(blockhash);
}

export const blockhashSlotCache = new BlockhashSlotCache();
