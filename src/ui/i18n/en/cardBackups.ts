/** Backup cards that come later, and a backup card that becomes the primary one. */
export const cardBackups = {
  addBackupCard_title: 'Add a backup card',
  addBackupCard_title_tapCard: 'Take a new card',
  addBackupCard_des_tapCard: 'It gets a copy of your wallet. Keep it somewhere else.',
  addBackupCard_con_title_backupCard: 'Backup card',
  addBackupCard_con_des_backupCard: 'Tap here first',
  addBackupCard_des_primaryCard: 'It hands a copy of your wallet to the new card, which no other can read.',
  cardSetting_des_backupCard: 'Your primary card has given the copy. This card takes it now.',
  cmm_backup_success: 'Your backup card is ready',

  changePrimaryCard_title: 'Change the primary card',
  changePrimaryCard_des: 'For when it is lost or broken: a backup card of the same set takes its place.',
  changePrimaryCard_step_1: 'Have the card password at hand.',
  changePrimaryCard_step_2:
    'Hold a backup card to the phone. Your wallets, names and addresses stay as they are.',
  changePrimaryCard_des_firmware:
    'Primary card %{cardId} has old firmware. If you still have it, update it first.',
  changePrimaryCard_btn_firmware: 'Update it',
  changePrimaryCard_des_inputPassword: 'The eight digits that all cards of your set share.',
  tapCard_title: 'Take a backup card',
  changePrimaryCard_des_tapBackupCard: 'It becomes your new primary card.',
  btn_startScan: 'Start',
  cmm_change_success: 'Changed',
  changePrimaryCard_title_changed: '%{cardId} is your primary card now',
  changePrimaryCard_des_changed:
    'The old card still opens your wallet. If you have it, keep it as a backup card; if it is lost, add a new one. If it was stolen, move your coins to a new wallet.',

  resetCard_title_checkCard: 'Which card do you want to reset?',
  btn_check: 'Start',
  resetCard_title_checkList: 'Before you reset %{cardId}',
  resetCard_con_des_makeSureHaveBackup:
    'Make sure that you have the recovery phrase, or another card with this wallet. Nothing else brings it back.',
  resetCard_con_des_seedWillClear: 'The card forgets its wallet and all phones.',
  resetCard_con_des_appWillClear: 'This phone forgets the wallet too, with its history and names.',
  resetCardAlert_des_resetCardDes: 'What is on the card is erased for good.',
} as const;
