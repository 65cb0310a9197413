/**
 * The screen and the two buttons of a Uvo card, without drawing them. The panel draws them with `display`, `subscribe`,
 * `press` and `refuse`; tests use the same functions.
 */
export type Display =
  /** Lists the user's balances, on cards that display them. */
  | { kind: 'ready'; lines?: string[] }
  /** The phrase that the card has made, for its user to copy: words of five digits. */
  | { kind: 'phrase'; words: string[] }
  /** Waits for either button. */
  | { kind: 'question'; title: string; lines: string[] }
  /** The contents of the ten boxes, which the phone shows empty, and the letters typed so far of word `number`. */
  | { kind: 'boxes'; digits: string[]; typed: string; number: number; count: number }
  /** A complete word: `press` accepts it. */
  | { kind: 'word'; typed: string; number: number; count: number }
  /** A word that no phrase has. */
  | { kind: 'wrongWord'; typed: string; number: number; count: number }
  | { kind: 'updating' };

type Answer = (isConfirmed: boolean) => void;

export class CardScreen {
  #shown: { display: Display; answer?: Answer | undefined } = { display: { kind: 'ready' } };
  readonly #listeners = new Set<() => void>();
  /** Presses the button whenever there is something to confirm, for tests of other things. */
  autoConfirm = false;

  get display(): Display {
    return this.#shown.display;
  }

  subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  press = (): void => this.#shown.answer?.(true);

  refuse = (): void => this.#shown.answer?.(false);

  show(display: Display, answer?: Answer): void {
    this.#shown = { display, answer };
    for (const listener of this.#listeners) listener();
    if (this.autoConfirm) answer?.(true);
  }

  /** Waits for a button, without a timeout. The former content is restored afterwards. */
  ask(title: string, lines: string[]): Promise<boolean> {
    const { display, answer } = this.#shown;
    return new Promise(resolve => {
      this.show({ kind: 'question', title, lines }, isConfirmed => {
        this.show(display, answer);
        resolve(isConfirmed);
      });
    });
  }

  /** Cancels a question once nobody awaits its answer. */
  withdraw(): void {
    if (this.display.kind === 'question') this.refuse();
    if (this.display.kind === 'updating') this.show({ kind: 'ready' });
  }
}
