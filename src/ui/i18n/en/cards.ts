/** Cards: connecting one, what can be wrong with it, and what to do then. */
export const cards = {
  cmm_connectCardRequest: 'Turn your card on',
  cmm_cardSerial: 'Card number',
  cmm_connectRequest: 'Keep it close to this phone until the connection stands.',
  hintPressingCard_pleasePressText: 'Press the button on your card',
  title_confirm: 'Confirm on your card',
  cancel: 'Cancel',

  bleConnect_title_failed: 'Your card did not answer',
  bleConnect_des_failed: 'Check that it is on, charged and close to this phone. Then try again.',

  bleConnect_title_refused: 'Your card refused',
  bleConnect_des_refused: 'It answered with code %{code}. Turn it off and on again, then try once more.',

  nfc_title_connecting: 'Hold your card to the phone',
  nfc_des_connecting: 'Lay it flat on the back, and leave it there.',
  nfc_des_connecting_named: 'Take card %{cardId}, and lay it flat on the back.',
  nfc_title_waiting: 'One moment',
  nfc_des_preparing: 'The network is asked first. Then your card signs.',
  nfc_des_waiting: 'The reader is still closing the last tap.',
  nfc_des_connecting_set: 'Take card %{cardId} or another one of its set, and lay it flat on the back.',
  tappingCard_des: 'Keep it there',
  nfc_title_off: 'NFC is off',
  nfc_des_off: 'Your phone needs it to reach the card. Switch it on in the settings.',
  nfc_title_failed: 'That didn’t work',
  nfc_errorSessionBusy: 'This phone is still busy with another card. Try again in a moment.',
  cardError_title_senseInterrupted: 'The card was gone too soon',
  cardError_senseInterrupted: 'Hold it to the phone again, and leave it there until the sheet closes.',
  cardError_des_senseInterruptedWithProgress:
    'The card was gone too soon: %{signedCount} of %{totalCount|# signature|# signatures} are there. Hold it to the phone again for the rest.',

  cmm_softwareWallet: 'Software wallet',
  lostPairing_title: 'Not paired with this phone',
  lostPairing_des: 'Your coins are safe. To use them, pair again: %{cards}.',
  lostPairing_des_set: 'Card %{cards} doesn’t know this phone. Take another card of your set.',
  emptyCard_title: 'This card is empty',
  emptyCard_btn: 'Restore it',
  emptyCard_des_set:
    '%{cardId} holds no wallet. Take another card of your set, or restore the wallet on this one from its recovery phrase.',
  emptyCard_des: '%{cardId} holds no wallet. Your coins are safe: restore the wallet on it to use them.',
  badWallet_title: 'This wallet can’t be used',
  badWallet_des:
    'An early firmware made it badly. First restore your recovery phrase in another wallet, and look for your coins there. Then reset this card.',
  otherWallet_title: 'This card holds another wallet now',
  otherWallet_des:
    '%{cardId} was set up anew. The coins that you see here come back with their own recovery phrase. They leave this phone when you open the new wallet.',
  otherWallet_btn: 'Open it',
  takePlace_title: 'Card %{newCardId} opens this wallet',
  takePlace_des:
    'On this phone, the wallet belongs to card %{knownCardId}. If that card is lost, let this one take its place. Names and addresses stay.',
  takePlace_btn_keep: 'It isn’t lost',
  takePlace_btn_replace: 'Replace it',
  tv_warning_firmware_update_required: 'Your card needs an update',
  dialog_msg_firmware_update_required: 'Its firmware is too old for this. The update takes a few minutes.',
  pls_update_firmware: 'It can do nothing before that. Have your recovery phrase at hand, if you have one.',
  pls_update_firmware_kept:
    'Its last update was cut off. What the card holds is kept, and comes back with the update.',

  cardErrorCreateWallet_des: 'This card is paired with another phone already.',
  cardErrorCreateWallet_title: 'This card is in use',
  cardErrorCreateWallet_des_choices: 'Open the wallet that it holds, or reset it for a new one.',
  cardErrorCreateWallet_des_reset: 'Take an empty card, or reset this one.',
  cardErrorCreateWallet_des_copy: 'It holds a copy of the wallet of card %{cardId}, which is on this phone.',
  cardErrorCreateWallet_con_desc_resetCard:
    'This erases its wallet and its pairings. Only the recovery phrase or another card of its set brings the wallet back.',
  cardErrorCreateWallet_con_title_resetCard: 'Reset this card?',
  enableCard_error_cardIdWrong: 'This is another card. Hold card %{cardId} to the phone.',
  enableCard_error_empty: 'This card holds no wallet yet.',
  enableCard_error_unknown: 'This is no Quendalion Ro card, or one that is too old for this application.',
  enableCard_error_duplicate: 'You have just added this card. Take the next one.',
  enterSeed_error_invalid: 'Wrong card password. Tries used: %{amount} of 5.',
  change_card_failed_freeze:
    'This card takes no new phones: it got five wrong passwords. Give it a new one on a phone that it knows, or open your wallet with another card of your set or the recovery phrase.',
  changeCard_error_cardIsUnsuitable:
    'This card holds another wallet. Take one of the set that this wallet is on.',
  cardOfOtherSet_error: 'This card holds another wallet. Take card %{cardId}, or another one of its set.',
  changeCard_error_isMainCard: 'This is your primary card already.',
  addBackupCard_error_isMainCard: 'This is your primary card. Take a backup card.',
  addBackupCard_error_isBackup: 'This card is a backup of this wallet already. Take an empty card.',
} as const;
