/** Cards that are held to the phone: from their box to the wallet of a set. */
export const roSetup = {
  chooseCard_title: 'Which card do you have?',
  chooseCard_des_phoneTaken:
    'Without a card, a phone can only hold one wallet. For another one, use a second phone.',
  chooseCard_con_des_1_nolt: 'You hold it to your phone. Up to three cards share one wallet.',
  chooseCard_con_des_2_uvo: 'It has a screen and a button, and connects by Bluetooth.',
  chooseCard_con_des_3_m: 'Our first card. It connects by Bluetooth.',
  chooseCard_con_noCards: 'This version of the app can’t use cards.',
  chooseCard_des: 'Not sure?',
  chooseCard_btn_goToWebsite: '<a>Compare the cards</a>',
  chooseCard_btn_goToWebsite_url: 'https://quendalion.example/cards',
  tapCard_alertMessage_nfcUnsupported: 'This card needs NFC, which this phone doesn’t have.',

  setupRo_title: 'Set up your cards',
  setupRo_des: 'Create a new wallet, or restore one you already have.',
  nfcTutorial_android_des_closeToThePhone: 'You’ll hold each card to the back of your phone',
  nfcTutorial_des_sensingPosition:
    'Use the upper half of the back, and don’t move the card until your phone says it’s done.',
  nfcTutorial_button_activityCard: 'Add the first card',

  enableCard_title: 'Add your cards',
  enableCard_des: 'One is enough. With backup cards, you won’t lose your coins if you lose a card.',
  enableCard_primary: 'Primary card',
  enableCard_primary_des: 'For everyday use',
  enableCard_backup1: 'First backup card',
  enableCard_backup2: 'Second backup card',
  enableCard_backup_des: 'Keep it somewhere else',
  enableCard_hint_noBackup: 'You can also add backup cards later.',
  enableCard_hint_noPrimary: 'Only have one card? Go back, and add it as the primary card.',

  setupRoFwUpdate_title: 'Update these cards first',
  setupRoFwUpdate_des: 'A new wallet needs the latest firmware. It takes a few minutes per card.',
  setupRoFwUpdate_btn_update: 'Update',
  setupRoFwUpdate_alert_title_noNetwork: 'You’re offline',
  setupRoFwUpdate_alert_des_noNetwork:
    'The update has to be downloaded. Connect to the internet and try again.',

  setSeed_title: 'Choose a card password',
  setSeed_des: 'Eight digits, the same for all the cards in your set.',
  setSeed_con_title_createPasswordHint: 'What it is for',
  setSeed_con_des_createPasswordHint:
    'It lets ~~another phone~~ use your cards. Avoid dates and sequences: after five wrong attempts, a card no longer accepts new phones.',
  setSeed_con_des_backupCardHint:
    'Write it down, and keep it away from your cards. Without it, a new phone can’t use them.',
  confirmSeed_title: 'Enter it once more',
  confirmSeed_des: 'Read it from your note if you can. Then you’ll know you wrote it down correctly.',
  confirmSeed_checkbox_writtenDown: 'I’ve written down the card password.',
  confirmSeed_checkbox_agreement: 'I know that no one can recover it for me.',
  enterSeed_title: 'Enter the card password',
  enterSeed_des: 'The eight digits you chose when you set up the cards.',
  enterSeed_label_enterSeed: 'Card password',

  produceSeed_title_ro: 'What should create your keys?',
  produceSeed_des_ro: 'Your keys are what moves your coins.',
  produceSeed_con_title_1_cardProduce_ro: 'The card',
  produceSeed_con_des_1_noPhrase: 'No phrase',
  produceSeed_con_des_1: 'Your keys never leave your cards.',
  produceSeed_con_keep_1:
    'Only a card and the card password bring your coins back. Keep one card somewhere else.',
  produceSeed_con_title_2_appProduce_ro: 'This phone',
  produceSeed_con_des_2_writePhrase: 'With a phrase',
  produceSeed_con_des_2: 'It shows twelve words to write down, and passes them to the cards.',
  produceSeed_con_keep_2: 'Anyone who finds the words has your coins.',
  produceSeed_hint_chooseBest: 'You can’t change this later.',

  btn_startSetting: 'Start',
  cardSetting_title: 'Set up your cards',
  cardSetting_title_primaryCard: 'Have your primary card ready',
  cardSetting_des_primaryCard: 'Now it gets its wallet. This takes a few seconds.',
  cardSetting_title_backupCard: 'Have your backup card ready',
  cardSetting_des_backupCard_first: 'Your primary card is ready. This one gets the same wallet.',
  cardSetting_des_backupCard_second: 'One backup card is ready. This is the last one.',
  cardSetting_title_withoutBackup: 'Continue without this card?',
  cardSetting_des_withoutBackup:
    'Hold card %{cardId} to the phone once more to open your wallet. You can add backup cards later in its settings.',
  cardSetting_btn_withoutBackup: 'Continue',
  cardSetting_title_recoverCard: 'Have a card from your set ready',
  cardSetting_des_recoverCard: 'Either the primary card or a backup will open your wallet.',
  cardSetting_error_notStored:
    'Your card is ready, but this phone couldn’t save the wallet. Free up some space on it, then try again.',
  cardSetting_error_phoneFull:
    'This phone couldn’t save what it needs for your card. Free up some space on it, then try again.',

  recoveryMethod_title: 'What do you have?',
  recoveryMethod_con_title_password: 'A card with the wallet',
  recoveryMethod_con_des_password: 'And its card password. You don’t need a phrase.',
  recoveryMethod_con_title_mnemonic: 'The recovery phrase',
  recoveryMethod_con_des_mnemonic: 'And new cards, or cards that have been reset.',
} as const;
