/** A card from its box to its wallet. */
export const cardSetup = {
  cardSearch_title: 'Find your card',
  cardSearch_des: 'Turn it on and hold it next to this phone.',
  cardSearch_des_choose: 'Choose the number printed on your card.',
  cardSearch_des_late: 'No card found yet. Is it charged, turned on and not in use by another phone?',
  cardSearch_error_forbidden: 'Allow Bluetooth so this phone can reach your card.',
  cardSearch_error_locationOff: 'Turn on location: this version of Android needs it to search for cards.',
  cardSearch_btn_again: 'Search again',
  cardSearch_btn_reset: 'Reset %{cardId}',
  blePairingHint_des_enterCardNumber:
    'Your phone may ask to pair with the card. Allow it, and enter the number the card shows.',
  blePairingHint_btn_startPairing: 'Start pairing',

  uncheckedSeed_title: 'Did you copy the numbers from the card?',
  uncheckedSeed_des:
    'This card created a recovery phrase, but the copy was never checked. Enter the sum of its numbers, or reset the card and start again.',
  occupiedCard_title: 'There’s already a wallet on this card',
  occupiedCard_des:
    'If you reset the card, only this wallet’s recovery phrase can bring it back. Open the wallet, or reset the card to create a new one.',
  occupiedCard_btn_open: 'Open the wallet',
  uncheckedSeed_btn_sum: 'Enter the sum',
  uncheckedSeed_btn_reset: 'Reset the card',
  dialog_setting_confirm_reset_title: 'Reset this card?',
  dialog_setting_remove_account_content1:
    'This erases its wallet and its pairings. Only the recovery phrase brings the wallet back.',
  'Reset successful': 'The card is empty',
  snackbar_reset_cancel_successful_str: 'The card wasn’t reset',

  ble_dialog_duplicate_title: 'You already have this wallet',
  ble_dialog_duplicate_msg: 'It’s on this phone, with card %{cardNumber}.',

  tv_input_password_title: 'Pair with your card',
  tv_input_password_des:
    'It’s paired with another phone. There, switch to this card: the pairing password is in the settings, under “Card settings”.',
  tv_input_password_lost:
    'If you no longer have that phone, but have the card’s recovery phrase: go back, reset the card, and restore its wallet.',
  tv_input_password_label: 'Pairing password',
  tv_input_password_confirm: 'Pair',
  tv_input_password_remainingTime: 'Wrong password. Attempts left: %{remainingTime}.',
  tv_input_password_lastTry: 'One attempt left. If it’s wrong, even the right password won’t work any more.',
  tv_input_password_unfit: 'The card didn’t accept this password. It has 6 to 8 digits.',
  tv_input_password_tutorial_video: 'Watch how it works',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: 'I can’t find the password',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    'This card can’t be paired with any more phones. Remove one in its settings, on a phone that’s paired.',
  dialog_btn_ok: 'Got it',
  tv_lock_qd_message1_str: 'This card isn’t accepting new phones',
  tv_lock_qd_message4_str: 'Its owner locked it, or someone entered a wrong password too often.',
  tv_lock_qd_message2_str:
    'On a phone that’s paired with it, open its “Card settings”, and allow it under “New phones”.',
  tv_lock_qd_message3_str:
    'Don’t have that phone any more? Reset the card and restore its wallet from the recovery phrase.',

  activateSoftwareWallet_btn_createWallet: 'Create a new wallet',
  bt_empty_wallet_recover_wallet_str: 'Restore a wallet',
  setupCard_title: 'Your card is paired',
  setupCard_des: 'Now it needs a wallet.',
  produceSeed_title: 'What should create your recovery phrase?',
  produceSeed_des: 'It’s the only way back to your coins. You’ll write it down.',
  produceSeed_con_title_1_cardProduce: 'The card',
  produceSeed_con_des_1_mUvo: 'It shows numbers on its own screen. They never reach this phone.',
  cmm_moreSafe: 'Safest',
  produceSeed_con_title_2_appProduce: 'This phone',
  produceSeed_con_des_2_mUvo: 'It shows words, and passes them to the card.',
  basicRecovery_des: 'Where do you want to enter your recovery phrase?',
  basicRecovery_con_title_1_simpleRecovery: 'On this phone',
  basicRecovery_con_des_1: 'Words or numbers, typed or pasted.',
  basicRecovery_con_title_2_advanceRecovery: 'On the card',
  basicRecovery_con_des_2: 'Numbers only, digit by digit. The phone never sees them.',
  secure_recovery_tutorial_1: 'Get the sheet with your recovery phrase. You’ll need it as numbers.',
  battery_title: 'Charge your card first',
  battery: 'Entering the phrase takes a few minutes, and starts over if the card runs out of power.',
  tv_create_wallet_select_seed_length1_str: 'How long is the recovery phrase?',
  tv_create_wallet_select_seed_message_str: 'Twelve words are safe. More take longer to write down.',
  setupCard_words: '%{count|# word|# words}',
  btn_generate: 'Create the phrase',

  copyFromCard_title: 'Copy the numbers from your card',
  copyFromCard_step_1:
    'The card shows %{count|# number|# numbers} of five digits each. Write them down in order.',
  copyFromCard_step_2:
    'Keep the sheet where only you can find it. Anyone who has the numbers has your coins.',
  copyFromCard_step_3:
    'Add up all %{count|# number|# numbers} on paper, not on a phone or computer. The card uses the sum to check your copy.',
  copyFromCard_btn: 'I’ve copied them',
  dialog_press_back_alert_str:
    'You’ll have to show that you have a copy before you can use this wallet. Leave without one?',
  tv_number_seed_verify_message1_str: 'Enter the sum',
  tv_number_seed_verify_message2_str:
    'Add up all the numbers you copied from the card. Do it on paper: a phone’s calculator may keep them.',
  tv_number_seed_verify_label: 'Sum',
  tv_number_seed_verify_impossible: 'That can’t be the sum. Check your copy and add it up again.',
  tv_number_seed_verify_refused: 'The card got a different sum. Check your copy and add it up again.',
  btn_verify: 'Check',
  cardSeed_loading: 'Your card is creating its phrase',
  cardSetup_loading: 'Setting up your wallet',

  activateSoftwareWallet_btn_importPhrase: 'Enter your recovery phrase',
  importPhrase_des_2:
    'This phone passes it to the card, then forgets it. If anyone else has seen it, they could still take your coins: move them to a new wallet instead.',
  importPhrase_des_3:
    'If your wallet on this phone has the same phrase, it can still spend your coins without the card. Only delete it once the card’s wallet shows all your coins.',
  phraseToCard_title: 'Not finished yet',
  phraseToCard_des:
    'Keep the sheet you’ve just written: your card may already have this phrase. Turn the card on and try again.',

  secureRecovery_tutorial_title: 'Enter the phrase on your card',
  secureRecovery_tutorial_step_1:
    'The card shows ten digits in boxes. This phone shows the same boxes <span>without digits</span>.',
  secureRecovery_tutorial_step_2:
    'Find your next digit on the card, then tap <span>the box in the same place</span> here. The digits move each time.',
  secureRecovery_tutorial_step_3:
    'After five digits, check the number on the card and <span>press its button</span>.',
  secureRecovery_tutorial_label: 'Step %{number}',
  secureRecovery_help:
    'No numbers on your sheet? [See how words become numbers](https://quendalion.example/help/numbers).',
  secureRecovery_title: 'Number %{number} of %{count}',
  secureRecovery_digits: '%{count} of 5 digits',
  secureRecovery_btn_again: 'Enter this number again',
  secureRecovery_box: 'Box %{number}',
  cmm_gridKeyboard: 'Tap the box where the card shows your digit',
  check_seed_title: 'Is the number on the card right?',
  check_seed_des: 'Press the card’s button to accept it.',
  ok: 'Start',
  invalid: 'Can’t reach the card',
  dialog_msg_reconnect: 'Turn it on, and keep it close to continue.',
  secureRecovery_forgotten_title: 'The card lost the numbers',
  secureRecovery_forgotten_des: 'It was off for a moment. Enter the phrase again from the first number.',
  secureRecovery_falseSeedPhrase_alert_title: 'That isn’t right',
  secureRecovery_falseSeedPhrase_alert_des: 'Compare it with your sheet and enter it again.',
  btn_retry: 'Try again',
  btn_leave: 'Leave',
} as const;
