/** A new password for a set of cards. */
export const cardPassword = {
  changeRoPwd_title: 'Change the card password',
  changeRoPwd_des: 'It lets another phone use your cards. All the cards in a set share it.',
  changeRoPwd_step_1: 'Have all the cards in your set ready: the primary card and its backups.',
  changeRoPwd_step_2: 'Choose eight new digits and write them down.',
  changeRoPwd_step_3: 'Hold each card to the phone once more to give it the new password.',
  changeRoPwd_title_checkCards: 'Check your cards',
  changeRoPwd_des_checkCards:
    'Add every card in your set. Any card you leave out keeps the old password, so keep that too.',
  changeRoPwd_row_check: 'Tap here first',
  changeRoPwd_title_reset: 'Set the new password',
  changeRoPwd_des_reset: 'Start with the primary card. Each card drops the old password as you go.',
  changeRoPwd_leave_title: 'Some cards aren’t done yet',
  changeRoPwd_leave_des:
    'Some cards have the new password, others still have the old one. Keep both until you’ve finished.',
  changeRoPwd_leave_des_wiped:
    'These cards are empty now and no longer backups: %{cardIds}. Finish here, or add a backup card later.',
  changeRoPwd_leave_btn_stay: 'Stay',
  changeRoPwd_error_noWallet: 'There’s no wallet on this card.',
  changeRoPwd_error_notPaired: 'This card doesn’t know this phone. Pair it first.',
  changeRoPwd_error_notMainCard: 'This isn’t your primary card. Hold card %{cardId} to the phone.',
  changeRoPwd_error_mainCardOnBackupRow: 'This is your primary card. Use a backup card.',
  changeRoPwd_error_duplicateBackupCard: 'You’ve already checked this card. Use the other one.',
  changeRoPwd_error_notRowCard: 'This is a different card. Hold card %{cardId} to the phone.',
  changeRoPwd_error_privateKeyMismatch: 'This card has a different wallet from your primary card %{cardId}.',
  changeRoPwd_error_firmwareUpdateRequired: 'This card needs an update before you can change its password.',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'This card needs an update and isn’t paired with this phone. Reset it, update it, then add it as a backup card again.',
  changeRoPwd_error_registerBackupPending:
    'An earlier update of this card wasn’t finished. Update it again, then change its password.',
} as const;
