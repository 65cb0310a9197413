/** A new password for a set of cards. */
export const cardPassword = {
  changeRoPwd_title: 'Change the card password',
  changeRoPwd_des: 'It lets another phone use your cards. All cards of a set have the same one.',
  changeRoPwd_step_1: 'Take all cards of your set: the primary card and its backups.',
  changeRoPwd_step_2: 'Choose eight new digits, and write them down.',
  changeRoPwd_step_3: 'Hold each card to the phone once more. Then it has the new password.',
  changeRoPwd_title_checkCards: 'Check your cards',
  changeRoPwd_des_checkCards: 'Add every card of your set. One that you leave out keeps the old password.',
  changeRoPwd_row_check: 'Tap here first',
  changeRoPwd_title_reset: 'Give them the new password',
  changeRoPwd_des_reset: 'Begin with the primary card. The old password ends with each card.',
  changeRoPwd_leave_title: 'Not all cards are done',
  changeRoPwd_leave_des:
    'Some have the new password, others still the old one. Keep both until you have finished.',
  changeRoPwd_leave_des_wiped:
    'Empty now, and no backup any more: %{cardIds}. Finish here, or add a backup card later.',
  changeRoPwd_leave_btn_stay: 'Go on',
  changeRoPwd_error_noWallet: 'This card holds no wallet.',
  changeRoPwd_error_notPaired: 'This card doesn’t know this phone. Pair it first.',
  changeRoPwd_error_notMainCard: 'This is not your primary card. Hold card %{cardId} to the phone.',
  changeRoPwd_error_mainCardOnBackupRow: 'This is your primary card. Take a backup card.',
  changeRoPwd_error_duplicateBackupCard: 'You have already checked this card. Take the other one.',
  changeRoPwd_error_notRowCard: 'This is another card. Hold card %{cardId} to the phone.',
  changeRoPwd_error_privateKeyMismatch: 'This card holds another wallet than your primary card %{cardId}.',
  changeRoPwd_error_firmwareUpdateRequired: 'This card needs an update before it takes a new password.',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'This card needs an update, and doesn’t know this phone. Reset it, update it, and add it as a backup card again.',
  changeRoPwd_error_registerBackupPending:
    'An earlier update of this card was not finished. Update it again, then change its password.',
} as const;
