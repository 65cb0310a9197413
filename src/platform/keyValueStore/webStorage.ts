/**
 * localStorage with a prefix for each store. In tests, and in browsers that don't allow storage, the entries are kept
 * in memory.
 */
export class WebStorage {
  readonly #prefix: string;
  /**
   * Undefined if there is none or access is denied; each method then uses the memory instead.
   */
  readonly #storage: Storage | undefined;
  readonly #memory = new Map<string, string>();

  constructor(prefix: string) {
    this.#prefix = prefix;
    try {
      // Reading this property can itself throw where the browser blocks storage.
      this.#storage = globalThis.localStorage;
    } catch {
      console.warn('WebStorage >>> this browser keeps nothing: all data goes with the page');
    }
  }

  get(key: string): string | undefined {
    // `getItem` gives null for a missing key. `??` makes that undefined but keeps an empty text.
    return (this.#storage ? this.#storage.getItem(this.#prefix + key) : this.#memory.get(key)) ?? undefined;
  }

  set(key: string, value: string): void {
    // Throws when the storage is full. This isn't caught here, so that callers learn of it.
    if (this.#storage) this.#storage.setItem(this.#prefix + key, value);
    else this.#memory.set(key, value);
  }

  remove(key: string): void {
    if (this.#storage) this.#storage.removeItem(this.#prefix + key);
    else this.#memory.delete(key);
  }

  keys(): string[] {
    const storage = this.#storage;
    if (!storage) return [...this.#memory.keys()];
    // Other stores share localStorage, so their keys are left out: with the prefix `sync:`,
    // `sync:seen` is listed as `seen`.
    return Array.from({ length: storage.length }, (_, index) => storage.key(index) ?? '')
      .filter(key => key.startsWith(this.#prefix))
      .map(key => key.slice(this.#prefix.length));
  }
}
