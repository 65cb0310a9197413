/** For setting up cards. Keys that end in "prefix" are followed by more text. */
export const SetupRoTestIds = {
  setup_hardware_card_type_prefix: 'setup_hardware_card_type',
  setup_ro_recovery_btn: 'setup_ro_recovery_btn',
  setup_ro_recovery_method_mnemonic: 'setup_ro_recovery_method_mnemonic',
  setup_ro_recovery_method_confirm_btn: 'setup_ro_recovery_method_confirm_btn',
  setup_ro_nfc_tutorial_start_btn: 'setup_ro_nfc_tutorial_start_btn',
  setup_ro_activate_card_prefix: 'setup_ro_activate_card',
  setup_ro_activate_confirm_btn: 'setup_ro_activate_confirm_btn',
  setup_ro_create_password_confirm_btn: 'setup_ro_create_password_confirm_btn',
  setup_ro_confirm_password_written_down_checkbox: 'setup_ro_confirm_password_written_down_checkbox',
  setup_ro_confirm_password_agreement_checkbox: 'setup_ro_confirm_password_agreement_checkbox',
  setup_ro_confirm_password_confirm_btn: 'setup_ro_confirm_password_confirm_btn',
  setup_ro_mnemonic_input: 'setup_ro_mnemonic_input',
  setup_ro_mnemonic_confirm_btn: 'setup_ro_mnemonic_confirm_btn',
  setup_ro_set_card_start_btn: 'setup_ro_set_card_start_btn',
} as const;
