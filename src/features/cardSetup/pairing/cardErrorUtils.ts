/*
 * Looks for the card's status words in the text of an error.
 */
import { messageOf } from '@/utils/texts';

/** Recognises a card's errors during pairing. */
export const CardErrorUtils = {
  // This code has a letter, which may come as 6A84 or 6a84. The other two consist of digits.
  isPairDeviceFullError: (error: unknown): boolean => messageOf(error).toLowerCase().includes('6a84'),
  isWrongPairPasswordError: (error: unknown): boolean => messageOf(error).includes('6982'),
  isLockedError: (error: unknown): boolean => messageOf(error).includes('6914'),
};
