/** New firmware for a card. */
export const firmware = {
  title_firmware_update: 'Card update',
  tv_firmware_update_message5: 'There is new firmware for your card.',
  btn_skip: 'Not now',
  firmwareUpdate_available_title: 'Update your card',
  firmwareUpdate_available_des: 'It takes a few minutes. Keep the card on, charged and close to this phone.',
  firmwareUpdate_available_des_noBackup:
    'From firmware this old, an update empties the card. Only your recovery phrase brings the wallet back.',
  firmwareUpdate_empties_title: 'This update empties your card',
  firmwareUpdate_empties_des:
    'Its firmware is too old to keep the wallet. Only your recovery phrase brings it back: go on only if you have it in front of you.',
  firmwareUpdate_empties_des_mute:
    'Its firmware doesn’t start any more, so the wallet can’t be saved first. Only your recovery phrase or another card with this wallet brings it back: go on only if you have one of them in front of you.',
  firmwareUpdate_empties_btn: 'Empty it',
  firmwareUpdate_empties_cutOff:
    'The card may be empty by now. Start the update again to finish it, then restore your wallet from its recovery phrase.',
  firmwareUpdate_emptied_des:
    'The card is updated, and empty. Restore your wallet from its recovery phrase now.',
  firmwareUpdate_emptied_btn: 'Restore your wallet',
  firmwareUpdate_progress_des: 'Don’t turn the card off, and stay on this page.',
  firmwareUpdate_des_seVersion: 'Version %{number}',
  firmwareUpdate_des_latestNoltSE: 'Your %{cardType} has the newest firmware.',
  dialog_setting_firmware_update_fail_str: 'The update was cut off',
  tv_firmware_update_message4: 'What the card holds is kept. Start the update again to finish it.',
  firmwareUpdate_alert_title_syncWalletDataFailed: 'Some wallets are not synced yet',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'The card is updated, and your coins are safe. These are still to be synced: %{coinSymbols}.',

  firmwareUpdate_available_des_ro:
    'It takes a minute. Lay the card flat on the back of this phone, and leave it there until the update is done.',
  firmwareUpdate_progress_des_ro: 'Leave the card where it is.',
  firmwareUpdate_progress_sheet: '%{percent}% done. Leave the card where it is.',
  firmwareUpdate_alert_updateFailed:
    'The update was cut off. What the card holds is kept. Hold it to the phone again to finish.',
  firmwareUpdate_alert_checkCardId: 'This is another card. Compare the number that is printed on it.',
  firmwareUpdate_title_cardId: 'Which card is it?',
  firmwareUpdate_des_cardId:
    'It can’t tell its number before it is updated. You find it printed on the card.',
  firmwareUpdate_inputLabel_cardId: 'Card number',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'Have a backup card at hand',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: 'Check it',
  firmwareUpdate_checkBackupCard_title: 'Check your backup',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'Take your backup card',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    'It must hold the same wallet as the card that you are about to update.',
} as const;
