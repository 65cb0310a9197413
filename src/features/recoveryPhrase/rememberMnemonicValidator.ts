/** A selected word and its index among the shuffled ones. */
export interface Pick {
  word: string;
  shuffledIndex: number;
}

export class ValidateMnemonicIncorrectOrderError extends Error {
  override name = 'ValidateMnemonicIncorrectOrderError';

  constructor() {
    super('varifyPhrase_des_incorrectInput');
  }
}

/** Checks that the user has written down the phrase, by selecting its shuffled words in order. */
export class RememberMnemonicValidator {
  readonly #words: readonly string[];
  readonly #shuffled: readonly string[];
  readonly #slots: (Pick | undefined)[];

  constructor(words: readonly string[], shuffled: readonly string[]) {
    this.#words = words;
    this.#shuffled = shuffled;
    this.#slots = words.map(() => undefined);
  }

  get getMnemonicArray(): readonly string[] {
    return this.#words;
  }

  get getShuffledArray(): readonly string[] {
    return this.#shuffled;
  }

  get getEditingArray(): readonly (Pick | undefined)[] {
    return this.#slots;
  }

  /** Fills the first empty slot. */
  select(shuffledIndex: number): void {
    const empty = this.#slots.indexOf(undefined);
    const word = this.#shuffled[shuffledIndex];
    if (empty >= 0 && word !== undefined) this.#slots[empty] = { word, shuffledIndex };
  }

  unselect(slot: number): void {
    this.#slots[slot] = undefined;
  }

  clear(): void {
    this.#slots.fill(undefined);
  }

  /** Whether all words so far are right. Compares the text, so identical words can be swapped. */
  editingVerify(): boolean {
    return this.findWrongSlot() === undefined;
  }

  findWrongSlot(): number | undefined {
    const slot = this.#slots.findIndex((pick, index) => !!pick && pick.word !== this.#words[index]);
    return slot < 0 ? undefined : slot;
  }

  verify(): boolean {
    return this.#slots.every((pick, index) => pick?.word === this.#words[index]);
  }
}

/** All orders are equally likely. */
export function shuffle<T>(items: readonly T[], random = randomBelow): T[] {
  const shuffled = [...items];
  for (let last = shuffled.length - 1; last > 0; last--) {
    const other = random(last + 1);
    [shuffled[last], shuffled[other]] = [shuffled[other] as T, shuffled[last] as T];
  }
  return shuffled;
}

function randomBelow(limit: number): number {
  const [value = 0] = crypto.getRandomValues(new Uint32Array(1));
  return value % limit;
}
