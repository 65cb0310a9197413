import { steadyNow } from '@/platform/steadyClock';
import { SECOND } from '@/utils/time';

/**
 * After this many rejections in a row, requests are refused automatically for a while, so that the user can
 * leave.
 */
const PATIENCE = 5;
/** From the last rejection on, however long the user has taken to read. */
const REST_MS = 30 * SECOND;

export class Patience {
  #refusals = 0;
  #lastRefusal = 0;

  get isOver(): boolean {
    return this.#refusals >= PATIENCE && steadyNow() - this.#lastRefusal < REST_MS;
  }

  noteRefusal(): void {
    const isRested = this.#refusals >= PATIENCE && !this.isOver;
    this.#refusals = isRested ? 1 : this.#refusals + 1;
    this.#lastRefusal = steadyNow();
  }

  restore(): void {
    this.#refusals = 0;
  }
}
