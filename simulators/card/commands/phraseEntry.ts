/**
 * Enters a recovery phrase on the card. The phone shows ten empty boxes and reports which one was pressed. Only the
 * card's screen shows their contents, and these change after every press. So neither the phone nor the connection
 * reveals a word.
 */
import { randomBytes } from '@noble/hashes/utils.js';
import { fromNumericWord, WORD_DIGITS } from '../phrase';
import type { CardScreen } from '../screen';
import { requireThat } from './handler';

const DIGITS = [...'0123456789'];

/** Random keys, sorted: every order is as likely as any other. */
const shuffled = (items: string[]): string[] =>
  items
    .map(item => ({ item, key: new DataView(randomBytes(4).buffer).getUint32(0) }))
    .sort((a, b) => a.key - b.key)
    .map(({ item }) => item);

/**
 * What the phone can ask for: whether the card awaits a button press, has accepted the last word, or doesn't know it.
 */
const status = { waiting: '7002', taken: '7003', wrong: '7004' } as const;

export class PhraseEntry {
  readonly #screen: CardScreen;
  readonly #count: number;
  readonly #words: string[] = [];
  #typed = '';
  #digits: string[] = [];
  #status: string = status.waiting;

  constructor(screen: CardScreen, count: number) {
    this.#screen = screen;
    this.#count = count;
    this.#showBoxes();
  }

  get status(): string {
    return this.#status;
  }

  /** The phrase, once all its words are in. */
  get phrase(): string | undefined {
    return this.#words.length === this.#count ? this.#words.join(' ') : undefined;
  }

  pressBox(position: number): void {
    const digit = this.#digits[position];
    requireThat(digit, '6b00');
    requireThat(!this.phrase && this.#typed.length < WORD_DIGITS, '6985');
    this.#typed += digit;
    this.#status = status.waiting;
    if (this.#typed.length < WORD_DIGITS) this.#showBoxes();
    else this.#finishWord();
  }

  forgetWord(): void {
    this.#typed = '';
    this.#status = status.waiting;
    this.#showBoxes();
  }

  #finishWord(): void {
    const word = fromNumericWord(this.#typed);
    if (word) {
      this.#screen.show({ kind: 'word', ...this.#progress() }, isConfirmed => {
        if (!isConfirmed) return this.forgetWord();
        this.#words.push(word);
        this.#typed = '';
        this.#status = status.taken;
        this.#showBoxes();
      });
    } else {
      this.#status = status.wrong;
      this.#screen.show({ kind: 'wrongWord', ...this.#progress() });
    }
  }

  #progress() {
    return { typed: this.#typed, number: Math.min(this.#words.length + 1, this.#count), count: this.#count };
  }

  #showBoxes(): void {
    this.#digits = shuffled(DIGITS);
    this.#screen.show({ kind: 'boxes', digits: this.#digits, ...this.#progress() });
  }
}
