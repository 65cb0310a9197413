import { messageOf } from '@/utils/texts';

/** What a card objects to when a phone wants to pair. */
export const CardErrorUtils = {
  isPairDeviceFullError: (error: unknown): boolean => messageOf(error).toLowerCase().includes('6a84'),
  isWrongPairPasswordError: (error: unknown): boolean => messageOf(error).includes('6982'),
  isLockedError: (error: unknown): boolean => messageOf(error).includes('6914'),
};
