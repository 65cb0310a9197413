/** Recovery phrases in the words that cards show: word i of the English list is 48 × i + 1, in five digits. */
import { wordlist } from '@scure/bip39/wordlists/english.js';

export const WORD_DIGITS = 5;
const STEP = 48;

const numberOf = (word: string): number => wordlist.indexOf(word) * STEP + 1;

export const toNumericWords = (phrase: string): string[] =>
  phrase.split(' ').map(word => String(numberOf(word)).padStart(WORD_DIGITS, '0'));

/** The English word behind five digits, or nothing. */
export const fromNumericWord = (digits: string): string | undefined => wordlist[(Number(digits) - 1) / STEP];

/** The sum that users of a card calculate to prove that they have copied the phrase. */
export const sumOf = (phrase: string): number =>
  phrase.split(' ').reduce((sum, word) => sum + numberOf(word), 0);
