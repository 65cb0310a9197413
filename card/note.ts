import { NotStoredError } from '@/platform/asyncStore/asyncStore';

/**
 * For what the phone only notes of a card, so that it needn't ask again. A full disk refuses all writes, and mustn't keep a
 * card from signing.
 */
export function note(write: () => void): void {
  try {
    write();
  } catch (error) {
    console.warn('note >>> the state of a card isn’t stored:', error);
  }
}

/** For what must be stored before or after something is done on a card. A full disk is told as one. */
export function keep(write: () => void): void {
  try {
    write();
  } catch (cause) {
    throw new NotStoredError(`The state of a card isn’t stored: ${cause}`, { cause });
  }
}
