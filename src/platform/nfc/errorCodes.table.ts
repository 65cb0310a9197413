/** Reasons for NFC errors. */
export enum NfcErrorCode {
  /** Closed by the user or the app. */
  UserCancel = 'userCancel',
  /** No card was held to the phone in time. */
  Timeout = 'timeout',
  /** The previous NFC session hasn't ended yet. */
  SystemBusy = 'systemBusy',
  /** NFC was turned off while a card was looked for, or held. */
  PoweredOff = 'poweredOff',
  /** The card was taken away. */
  CardLost = 'cardLost',
  Other = 'other',
}
