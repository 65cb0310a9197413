/** New firmware for a card. */
export const firmware = {
  title_firmware_update: 'Card update',
  tv_firmware_update_message5: 'New firmware is available for your card.',
  btn_skip: 'Not now',
  firmwareUpdate_available_title: 'Update your card',
  firmwareUpdate_available_des: 'It takes a few minutes. Keep the card on, charged and close to this phone.',
  firmwareUpdate_available_des_noBackup:
    'This firmware is so old that updating erases the card. Only your recovery phrase brings the wallet back.',
  firmwareUpdate_empties_title: 'This update erases %{cardId}',
  firmwareUpdate_empties_des:
    'Its firmware is too old to keep the wallet. Only your recovery phrase brings it back. Continue only if you have it in front of you.',
  firmwareUpdate_empties_des_unsaved:
    'Its wallet can’t be saved first. Only your recovery phrase or another card with this wallet brings it back. Continue only if you have one of them in front of you.',
  firmwareUpdate_empties_btn: 'Erase and update',
  firmwareUpdate_empties_cutOff:
    'The card may be empty now. Start the update again to finish it, then restore your wallet from its recovery phrase.',
  firmwareUpdate_emptied_des:
    'The card is updated, and empty. Restore your wallet from its recovery phrase now.',
  firmwareUpdate_emptied_btn: 'Restore your wallet',
  firmwareUpdate_progress_des: 'Don’t turn the card off, and stay on this page.',
  firmwareUpdate_des_seVersion: 'Version %{number}',
  firmwareUpdate_des_latestNoltSE: 'Your %{cardType} has the latest firmware.',
  dialog_setting_firmware_update_fail_str: 'The update was interrupted',
  tv_firmware_update_message4: 'Nothing on the card is lost. Start the update again to finish it.',
  firmwareUpdate_alert_title_syncWalletDataFailed: 'Some wallets aren’t synced yet',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'The card is updated, and your coins are safe. Still to sync: %{coinSymbols}.',

  firmwareUpdate_available_des_ro:
    'It takes a minute. Lay the card flat on the back of this phone, and leave it there until the update is done.',
  firmwareUpdate_progress_des_ro: 'Don’t move the card.',
  firmwareUpdate_progress_sheet: '%{percent}% done. Don’t move the card.',
  firmwareUpdate_alert_updateFailed:
    'The update was interrupted. Nothing on the card is lost. Hold it to the phone again to finish.',
  firmwareUpdate_alert_checkCardId: 'This is a different card. Check the number printed on it.',
  firmwareUpdate_title_cardId: 'Which card is it?',
  firmwareUpdate_des_cardId:
    'The app can’t read its number until it’s updated. You’ll find it printed on the card.',
  firmwareUpdate_inputLabel_cardId: 'Card number',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'Have a backup card ready',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: 'Check it',
  firmwareUpdate_checkBackupCard_title: 'Check your backup',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'Have your backup card ready',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    'It must have the same wallet as the card you’re about to update.',
} as const;
