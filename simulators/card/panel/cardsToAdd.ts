import { cardsAround } from '../around';
import { pairedRegisters, walletRegisters } from '../prepared';
import { type CardModel, profiles } from '../profiles';
import type { CardState } from '../state';

interface Kind extends Partial<CardState> {
  model: CardModel;
}

const locked = { ...pairedRegisters, isLocked: true, triesLeft: 0 };

/** The kinds of cards that can be added: those with a screen, and those that are held to the phone. */
export const cardsToAdd: Readonly<Record<string, Kind>> = {
  'A new card': { model: 'Uvo' },
  'Somebody else’s card (password 12345678)': { model: 'Uvo', main: walletRegisters },
  'A locked card': { model: 'Uvo', main: locked },
  'A card with old firmware': { model: 'Uvo', seVersion: 322 },
  'A card without firmware': { model: 'Uvo', seVersion: 0 },
  'A new M card': { model: 'M' },
  'Somebody else’s M card (password 12345678)': { model: 'M', main: walletRegisters },
  'An M card with old firmware': { model: 'M', seVersion: 99 },
  'A new NFC card': { model: 'Ro' },
  'Somebody else’s NFC card (password 12345678)': { model: 'Ro', main: walletRegisters },
  'A locked NFC card': { model: 'Ro', main: locked },
  'An NFC card with old firmware': { model: 'Ro', seVersion: 16 },
  'An NFC card without firmware': { model: 'Ro', seVersion: 0 },
};

/** A card without a screen has its number printed on it, and people type it. */
const digitsOf = (model: CardModel): number => (profiles[model].hasScreen ? 7 : 6);

export function addCard(kind: string): void {
  const { model, ...state } = cardsToAdd[kind] ?? { model: 'Uvo' };
  const taken = new Set(cardsAround.all.map(card => card.state.cardId));
  let number = 1;
  const cardId = () => `${profiles[model].idPrefix}${String(number).padStart(digitsOf(model), '0')}`;
  while (taken.has(cardId())) number++;
  cardsAround.add(model, { ...state, cardId: cardId() });
}
