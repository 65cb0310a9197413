/** Why an NFC reader failed, as far as anybody tells the reasons apart. */
export enum NfcErrorCode {
  /** The person has closed the reader, or the application has. */
  UserCancel = 'userCancel',
  /** Nobody held a card to the phone for too long. */
  Timeout = 'timeout',
  /** The previous NFC session hasn't ended yet. */
  SystemBusy = 'systemBusy',
  /** The card was taken away. */
  CardLost = 'cardLost',
  Other = 'other',
}
