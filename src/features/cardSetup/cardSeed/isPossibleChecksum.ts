/** The number of digits of a numeric word, as cards display it. */
export const NUMERIC_MNEMONIC_WORD_LENGTH = 5;

/** Word i of the list is 48 × i + 1. These are the last word and the step. */
const LARGEST_WORD = 98257;
const STEP = 48;

/** Whether a number can be the sum of that many numeric words. */
export const isPossibleChecksum = (sum: number, wordCount: number): boolean =>
  sum >= wordCount && sum <= wordCount * LARGEST_WORD && (sum - wordCount) % STEP === 0;
