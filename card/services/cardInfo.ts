/** The state of a connected card. */
export interface ConnectedCardInfo {
  cardId: string;
  /** The card is paired with an app. */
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
  /** The card is paired with this app. */
  isCardRecognized: boolean;
  SEVersion: number;
  /** "0" on a card without a microcontroller. */
  MCUVersion: string;
}
