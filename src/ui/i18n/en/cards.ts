/** Cards: connecting one, what can be wrong with it, and what to do then. */
export const cards = {
  cmm_connectCardRequest: 'Turn your card on',
  cmm_connectCard_inUse: 'If it’s on already, another phone may be using it.',
  cmm_connectCard_copy: 'To use card %{cardId} instead, cancel, and choose it in the list of your wallets.',
  cmm_cardSerial: 'Card number',
  cmm_connectRequest: 'Keep it close to this phone until it’s connected.',
  hintPressingCard_pleasePressText: 'Press the button on your card',
  title_confirm: 'Confirm on your card',
  cancel: 'Cancel',

  bleConnect_des_waiting: 'Your card is finishing something else first. Then this goes on by itself.',
  bleConnect_title_failed: 'Your card didn’t answer',
  bleConnect_des_failed:
    'Make sure it’s on, charged, close to this phone and not in use by another one. Then try again.',

  bleConnect_title_refused: 'Your card refused',
  bleConnect_des_refused: 'Error code: %{code}. Turn the card off and on again, then try once more.',

  nfc_title_connecting: 'Hold your card to the phone',
  nfc_des_connecting:
    'Hold it flat against the upper half of the back. If nothing happens, try a little higher or lower.',
  nfc_des_connecting_named:
    'Hold card %{cardId} flat against the upper half of the back. If nothing happens, try a little higher or lower.',
  nfc_title_waiting: 'One moment',
  nfc_des_preparing: 'Checking with the network first. Then your card signs.',
  nfc_des_waiting: 'Just finishing the last scan.',
  nfc_des_connecting_set:
    'Hold card %{cardId}, or another one from its set, flat against the upper half of the back.',
  tappingCard_des: 'Don’t move it',
  nfc_des_otherCard: 'That wasn’t your card, or it was moved too soon. Hold only your card against the back.',
  nfc_title_noCard: 'No card found',
  nfc_title_off: 'NFC is off',
  nfc_des_off: 'Your phone needs it to reach the card. Turn it on in the settings.',
  nfc_title_failed: 'That didn’t work',
  nfc_errorSessionBusy: 'This phone is still busy with a card. Try again in a moment.',
  cardError_title_senseInterrupted: 'The card was moved too soon',
  cardError_senseInterrupted: 'Try again, and don’t move the card until your phone is done.',
  cardError_des_senseInterruptedWithProgress:
    'The card was moved too soon. %{signedCount} of %{totalCount|# signature|# signatures} are done. Hold it to the phone again for the rest.',

  cmm_softwareWallet: 'Software wallet',
  lostPairing_title: 'Not paired with this phone',
  lostPairing_des: 'To use your coins, pair again: %{cards}.',
  lostPairing_des_set:
    'Card %{cards} isn’t paired with this phone. Use another card from your set, or pair this one under “Add a wallet”.',
  emptyCard_title: 'This card is empty',
  emptyCard_btn: 'Restore wallet',
  emptyCard_des_set:
    'There’s no wallet on %{cardId}. Use another card from your set, or restore the wallet on this one from its recovery phrase.',
  emptyCard_des:
    'There’s no wallet on %{cardId}. To use your coins again, restore the wallet on it from its recovery phrase.',
  newWallet_des:
    'This phone still shows the coins of the card’s earlier wallet. Only the earlier wallet’s recovery phrase brings them back. They’ll disappear from here when you open the new wallet.',
  emptyCard_des_known:
    'This phone still shows the earlier wallet of %{cardId}. Remove that one first to use the card for another wallet.',
  badWallet_title: 'This wallet can’t be used',
  badWallet_des:
    'A fault in early firmware damaged it. First enter your recovery phrase in another wallet, and make sure your coins are there. Then reset this card.',
  otherWallet_title: 'This card has a different wallet now',
  otherWallet_des:
    '%{cardId} was set up again. Only the earlier wallet’s recovery phrase brings back the coins you see here. They’ll disappear from this phone when you open the new wallet.',
  otherWallet_des_set:
    '%{cardId} was set up again. For the coins you see here, use another card from your set, or the earlier wallet’s recovery phrase.',
  otherWallet_btn: 'Open new wallet',
  takePlace_title: 'Card %{newCardId} opens this wallet',
  takePlace_des:
    'On this phone, the wallet belongs to card %{knownCardId}. If you’ve lost that card, this one can take its place. Names and addresses stay the same.',
  takePlace_btn_keep: 'I still have it',
  takePlace_btn_replace: 'Replace it',
  tv_warning_firmware_update_required: 'Your card needs an update',
  dialog_msg_firmware_update_required: 'Its firmware is too old for this. Updating takes a few minutes.',
  pls_update_firmware:
    'If its last update was interrupted, this one brings back what the card has saved. Have your recovery phrase ready too, if you have one.',
  pls_update_firmware_kept:
    'Its last update was interrupted. Nothing on the card is lost, and it comes back with the update.',

  cardErrorCreateWallet_des: 'This card is already paired with another phone.',
  cardErrorCreateWallet_title: 'This card is in use',
  cardErrorCreateWallet_des_choices: 'Open the wallet that’s on it, or reset the card to create a new one.',
  card_des_whoseWallet:
    'Didn’t create the wallet on this card yourself? Whoever did can take everything you put in. Move out what’s yours, then reset the card.',
  cardErrorCreateWallet_des_reset: 'Use an empty card, or reset this one.',
  cardErrorCreateWallet_des_copy: 'It has a copy of the wallet from card %{cardId}, which is on this phone.',
  cardErrorCreateWallet_con_desc_resetCard:
    'This erases its wallet and its pairings. If no other card still has this wallet, only its recovery phrase brings it back.',
  cardErrorCreateWallet_con_title_resetCard: 'Reset this card?',
  enableCard_error_cardIdWrong: 'This is a different card. Hold card %{cardId} to the phone.',
  enableCard_error_empty: 'There’s no wallet on this card yet.',
  enableCard_error_unknown: 'This isn’t a Quendalion Ro card, or it’s too old for this app.',
  enableCard_error_duplicate: 'You’ve just added this card. Use the next one.',
  enterSeed_error_invalid:
    'Wrong card password. Attempts used: %{amount} of 5. Forgotten it? A phone that has this wallet can change it.',
  change_card_failed_freeze:
    'After five wrong passwords, this card no longer accepts new phones. Change its password on a phone it’s paired with, or open your wallet with another card from your set or the recovery phrase.',
  changeCard_error_cardIsUnsuitable:
    'This card has a different wallet. Use one from the set this wallet is on.',
  cardOfOtherSet_error: 'This card has a different wallet. Use card %{cardId}, or another one from its set.',
  checkCard_error_primaryUnknown:
    'This phone doesn’t know your primary card’s wallet yet. Check your primary card first.',
  changeCard_error_lostCardUnknown:
    'This phone knows too little about the lost card. Tap “Add a wallet” and use your backup card there.',
  changeCard_error_isMainCard: 'This is already your primary card.',
  addBackupCard_error_isMainCard: 'This is your primary card. Use a backup card.',
  addBackupCard_error_isBackup: 'This card is already a backup of this wallet. Use an empty card.',
} as const;
