/**
 * A secret on its way from one screen to the next. Whoever logs, reports, stores or serialises what it travels with
 * finds nothing in it.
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
