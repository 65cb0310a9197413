/** What a connected card says of itself. */
export interface ConnectedCardInfo {
  cardId: string;
  /** Some application is paired with the card. */
  pairStatus: boolean;
  /** The card refuses new pairings. */
  freezeStatus: boolean;
  /** The card holds a wallet. */
  walletStatus: boolean;
  /** Pairing attempts left. */
  pairRemainTimes: number;
  accountDigest: string;
  accountDigest20: string;
  showFullAddress: boolean;
  hasCardanoSeed: boolean;
  /** The card knows this application. */
  isCardRecognized: boolean;
  SEVersion: number;
  /** "0" on a card without a microcontroller. */
  MCUVersion: string;
}
