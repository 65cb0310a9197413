/** Digits of one numeric word, as cards show and take it. */
export const NUMERIC_MNEMONIC_WORD_LENGTH = 5;

/** Word i of the list is 48 × i + 1: these are the last one, and the step. */
const LARGEST_WORD = 98257;
const STEP = 48;

/** Whether so many numeric words can add up to this. */
export const isPossibleChecksum = (sum: number, wordCount: number): boolean =>
  sum >= wordCount && sum <= wordCount * LARGEST_WORD && (sum - wordCount) % STEP === 0;
