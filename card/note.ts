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
