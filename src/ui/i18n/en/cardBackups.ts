/** Backup cards that come later, and a backup card that becomes the primary one. */
export const cardBackups = {
  addBackupCard_title: 'Add a backup card',
  addBackupCard_title_tapCard: 'Have a new card ready',
  addBackupCard_des_tapCard: 'It will get a copy of your wallet. Keep it somewhere else.',
  addBackupCard_con_title_backupCard: 'Backup card',
  addBackupCard_con_des_backupCard: 'Tap here first',
  addBackupCard_des_primaryCard: 'It sends a copy of your wallet that only the new card can read.',
  cardSetting_des_backupCard: 'Your primary card has made the copy. Now this card gets it.',
  cmm_backup_success: 'Your backup card is ready',

  changePrimaryCard_title: 'Replace the primary card',
  changePrimaryCard_des: 'If it’s lost or broken, a backup card from the same set can take its place.',
  changePrimaryCard_step_1: 'Have your card password ready.',
  changePrimaryCard_step_2:
    'Hold a backup card to the phone. Your wallets, names and addresses stay the same.',
  changePrimaryCard_des_firmware:
    'Primary card %{cardId} has old firmware. If you still have the card, update it first.',
  changePrimaryCard_btn_firmware: 'Update it',
  changePrimaryCard_des_inputPassword: 'The eight digits that all cards in your set share.',
  tapCard_title: 'Have a backup card ready',
  changePrimaryCard_des_tapBackupCard: 'It will become your new primary card.',
  btn_startScan: 'Start',
  cmm_change_success: 'Changed',
  changePrimaryCard_title_changed: '%{cardId} is now your primary card',
  changePrimaryCard_des_changed:
    'The old card still opens your wallet. If you have it, keep it as a backup. If it’s lost, add a new card. If it was stolen, move your coins to a new wallet.',

  resetCard_title_checkCard: 'Which card do you want to reset?',
  btn_check: 'Start',
  resetCard_title_checkList: 'Before you reset %{cardId}',
  resetCard_con_des_makeSureHaveBackup:
    'Make sure you have this wallet’s recovery phrase, or another card with it. Without one, all it holds is lost, and so is anything sent to its addresses later. Not sure? Move everything to another wallet first.',
  resetCard_con_des_bankAccount:
    'If you won’t restore this wallet, change where your bank deposits go before the next one.',
  resetCard_con_des_seedWillClear: 'The card will forget its wallet and all paired phones.',
  resetCard_con_des_appWillClear: 'This phone will forget the wallet too, with its history and names.',
  resetCardAlert_des_resetCardDes: 'Everything on the card will be erased for good.',
} as const;
