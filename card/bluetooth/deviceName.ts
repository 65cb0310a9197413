/*
 * Tells whether a Bluetooth name belongs to a card, and reads the card's ID from its second
 * space-separated word, which must start with QDM or QDU.
 */
import { readCardId } from '@/utils/cardId';

/** Cards advertise themselves as "Quendalion", their ID, and possibly more. */
const PRODUCT = 'Quendalion';

function cardIdIn(name: string): string | undefined {
  // A name without a space has no second word and gives undefined.
  const word = name.split(' ')[1];
  return word && /^QD[MU]/.test(word) ? readCardId(word) : undefined;
}

export const isQuendalionCardBleDeviceName = (name?: string | null): boolean =>
  !!name?.includes(PRODUCT) && cardIdIn(name) !== undefined;

export function parseCardIdFromBleDeviceName(name: string): string {
  const cardId = cardIdIn(name);
  if (!cardId) throw new Error(`Invalid card id from device name: ${name}`);
  return cardId;
}
