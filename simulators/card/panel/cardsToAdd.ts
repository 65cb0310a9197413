import { cardsAround } from '../around';
import { pairedRegisters, walletRegisters } from '../prepared';
import type { CardState } from '../state';

/** The kinds of cards that somebody may bring. */
export const cardsToAdd: Readonly<Record<string, Partial<CardState>>> = {
  'A new card': {},
  'Somebody else’s card (password 12345678)': { main: walletRegisters },
  'A locked card': { main: { ...pairedRegisters, isLocked: true, triesLeft: 0 } },
  'A card with old firmware': { seVersion: 322 },
  'A card without firmware': { seVersion: 0 },
};

const ID_DIGITS = 7;

export function addCard(kind: string): void {
  const taken = new Set(cardsAround.all.map(({ state }) => state.cardId));
  let number = 1;
  const cardId = () => `QDU${String(number).padStart(ID_DIGITS, '0')}`;
  while (taken.has(cardId())) number++;
  cardsAround.add('Uvo', { ...cardsToAdd[kind], cardId: cardId() });
}
