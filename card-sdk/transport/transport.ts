/** The card models that this SDK serves. Some callers compare with the plain texts. */
export enum CardType {
  /** Bluetooth LE, with a screen and buttons. */
  Uvo = 'Uvo',
  /** NFC. */
  Ro = 'Ro',
}

/** Everything that the SDK needs to reach a card. A transport knows nothing about commands. */
export interface Transport {
  readonly cardType: CardType;
  /**
   * Carries one command frame and its data ('' for none) to the card. Resolves with the card's whole reply in
   * lower-case hex, status word last; rejects only when the exchange itself fails.
   */
  request(command: string, data: string): Promise<string>;
  /** Rejects once the card is out of reach for good, to stop everything that waits for it. */
  readonly closed?: Promise<never> | undefined;
  /** The secure element's version as last read through this transport. */
  seVersion?: number | undefined;
}
