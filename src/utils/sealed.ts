/**
 * Carries a secret from one screen to the next. If it is logged, reported, stored or serialised by accident, the secret
 * isn't visible.
 */
export class Sealed {
  readonly #secret: string;

  constructor(secret: string) {
    this.#secret = secret;
  }

  open(): string {
    return this.#secret;
  }
}
