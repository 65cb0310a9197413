/**
 * The simulated cards near the phone in a browser. They keep their state over a reload of the page. A panel beside
 * the phone draws them; tests reach them as `globalThis.cardsAround`.
 */
import { createListeners } from '@/utils/listeners';
import { createSimulatedCard, type SimulatedCard } from './card';
import type { CardModel } from './profiles';
import type { CardState } from './state';

/** The phone's Bluetooth; "forbidden" without the application's permission, "unplaced" on an old Android without location. */
export type BluetoothState = 'on' | 'off' | 'forbidden' | 'unplaced';

/** The phone's NFC reader; "missing" on a phone without one. */
export type NfcState = 'on' | 'off' | 'missing';

const ENTRY = 'simulated-cards';

export class CardsAround {
  readonly #cards = new Map<string, SimulatedCard>();
  readonly #outOfReach = new Set<string>();
  readonly #listeners = createListeners();
  #bluetooth: BluetoothState = 'on';
  #nfc: NfcState = 'on';
  #heldCardId: string | undefined;

  /**
   * Notifies when a card is added or removed, and of every change of a card's stored state. Screens have listeners of
   * their own.
   */
  readonly subscribe = this.#listeners.subscribe;

  constructor() {
    const stored = globalThis.localStorage?.getItem(ENTRY);
    if (!stored) this.add('Uvo');
    for (const state of JSON.parse(stored ?? '[]') as CardState[]) this.add(state.model, state);
  }

  get all(): SimulatedCard[] {
    return [...this.#cards.values()];
  }

  get(cardId: string): SimulatedCard {
    const card = this.#cards.get(cardId);
    if (!card) throw new Error(`No card ${cardId} lies here`);
    return card;
  }

  /** Adds a card. It is new except for the given state. */
  add(model: CardModel, state: Partial<CardState> = {}): SimulatedCard {
    const card = createSimulatedCard(model, { state, save: () => this.#changed() });
    this.#cards.get(card.state.cardId)?.loseLink();
    this.#cards.set(card.state.cardId, card);
    this.#changed();
    return card;
  }

  remove(cardId: string): void {
    this.get(cardId).loseLink();
    this.#cards.delete(cardId);
    this.#changed();
  }

  isInReach = (cardId: string): boolean => this.#cards.has(cardId) && !this.#outOfReach.has(cardId);

  /** Carries a card away from the phone, or back. */
  setInReach(cardId: string, isInReach: boolean): void {
    if (isInReach) this.#outOfReach.delete(cardId);
    else this.#outOfReach.add(cardId);
    if (!isInReach) this.get(cardId).loseLink();
    this.#listeners.tell();
  }

  /** The card that is held to the phone's NFC reader. */
  get held(): SimulatedCard | undefined {
    return this.#heldCardId === undefined ? undefined : this.#cards.get(this.#heldCardId);
  }

  /** Holds a card to the phone, in place of any other. */
  hold(cardId: string): void {
    if (this.held !== this.get(cardId)) this.held?.loseLink();
    this.#heldCardId = cardId;
    this.#listeners.tell();
  }

  takeAway(): void {
    const card = this.held;
    this.#heldCardId = undefined;
    card?.loseLink();
    this.#listeners.tell();
  }

  get nfc(): NfcState {
    return this.#nfc;
  }

  set nfc(state: NfcState) {
    this.#nfc = state;
    if (state !== 'on') this.held?.loseLink();
    this.#listeners.tell();
  }

  get bluetooth(): BluetoothState {
    return this.#bluetooth;
  }

  set bluetooth(state: BluetoothState) {
    this.#bluetooth = state;
    if (state !== 'on') for (const card of this.all) card.loseLink();
    this.#listeners.tell();
  }

  #changed(): void {
    globalThis.localStorage?.setItem(ENTRY, JSON.stringify(this.all.map(({ state }) => state)));
    this.#listeners.tell();
  }
}

export const cardsAround = new CardsAround();
Object.assign(globalThis, { cardsAround });
