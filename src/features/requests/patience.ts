import { now, SECOND } from '@/utils/time';

/**
 * After this many rejections in a row, requests are refused automatically for a while, so that the user can
 * leave.
 */
const PATIENCE = 5;
const REST_MS = 30 * SECOND;

export class Patience {
  #refusals: readonly number[] = [];

  get isOver(): boolean {
    return this.#refusals.length === PATIENCE && now() - (this.#refusals[0] ?? 0) < REST_MS;
  }

  noteRefusal(): void {
    this.#refusals = [...this.#refusals, now()].slice(-PATIENCE);
  }

  restore(): void {
    this.#refusals = [];
  }
}
