const textOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** What a card objects to when a phone wants to pair. */
export const CardErrorUtils = {
  isPairDeviceFullError: (error: unknown): boolean => textOf(error).toLowerCase().includes('6a84'),
  isWrongPairPasswordError: (error: unknown): boolean => textOf(error).includes('6982'),
  isLockedError: (error: unknown): boolean => textOf(error).includes('6914'),
};
