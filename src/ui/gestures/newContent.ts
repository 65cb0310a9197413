/**
 * The second press of a double press must not fall on what has appeared in that place meanwhile. `PlaceShield` takes it;
 * this tells it when. A press on what has stayed is meant, however fast it comes.
 */
import type { Place } from './touchPlace';

/** The width of a finger, and of the way that it moves between two presses. */
export const PLACE_SIZE = 60;

let place: Place | undefined;
const listeners = new Set<(place: Place) => void>();

export function notePlace(touched: Place): void {
  place = touched;
}

/** What was pressed stays where it is, whatever else changes. */
export function forgetPlace(): void {
  place = undefined;
}

export const lastPlace = (): Place | undefined => place;

/** Whether the last touch was there, too. */
export function isLastPlace(other: Place | undefined): boolean {
  if (!place || !other) return false;
  return Math.max(Math.abs(place.x - other.x), Math.abs(place.y - other.y)) <= PLACE_SIZE / 2;
}

/** Another page, or other content, has taken the place of what was pressed. Called before it is drawn. */
export function noteNewContent(): void {
  if (place) for (const listener of listeners) listener(place);
}

export function subscribeToNewContent(listener: (place: Place) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
