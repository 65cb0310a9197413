/**
 * IDs of controls for automated tests. If a key ends with "prefix", callers add "_" and a suffix to the
 * value.
 */
export const CommonTestIds = {
  cmm_close_modal_btn: 'common_modal_close_btn',
  cmm_modal_header_prefix: 'cmm_modal_header',
  cmm_gotIt_btn: 'cmm_gotIt',
  cmm_btn_completed: 'cmm_btn_completed',
  cmm_btn_prefix: 'cmm_btn',
  cmm_close_alert_btn: 'cmm_close_alert_btn',
  cmm_help_btn_prefix: 'cmm_help_btn',
  modal_btn_got_it: 'modal_btn_got_it',
  cmm_btn_next_step: 'cmm_btn_next_step',
  cmm_btn_confirm: 'cmm_btn_confirm',
  cmm_loading_view: 'cmm_loading_view',
  release_note_ok_btn: 'release-note-ok-button',
  privacy_policy_confirm_btn: 'privacy-policy-confirm-button',
} as const;

/**
 * Tests must look for the values, which can differ from their keys: `mnemonic_text_field` is
 * "mnemonic-input", and `add_coin_or_token` ends with "_action_sheet". Renaming a key only affects
 * the code that uses it, but changing a value breaks each test that searches for the old string.
 * `as const` keeps the exact strings as types.
 */
export const SetupInputTestIds = {
  import_wallet_with_mnemonic_btn: 'import_wallet_with_mnemonic_btn',
  create_new_wallet_btn: 'create_new_wallet_btn',
  open_kept_wallet_btn: 'open_kept_wallet_btn',
  mnemonic_text_field: 'mnemonic-input',
  password_text_field: 'password_text_field',
  confirm_password_text_field: 'confirm_password_text_field',
  agreement_checkbox: 'agreement_checkbox',
  manage_back_btn: 'manage_back_btn',
  add_coin_btn: 'add_coin_btn',
  add_coin_or_token: 'add_coin_or_token_action_sheet',
  add_custom_token: 'add_custom_token_action_sheet',
  search_input: 'search_input',
  add_coin_item: 'add_coin_item',
  add_coin_checkbox_prefix: 'add_coin_checkbox',
  send_select_coin_item_prefix: 'send_select_coin_item',
  amount_text_input: 'amount_text_input',
  address_text_input: 'address_text_input',
} as const;

/** Returns the props that set a test ID: `{...getTestId(CommonTestIds.cmm_btn_confirm)}`. */
export function getTestId(testId: string | undefined): { testID?: string } {
  // The key is present even if the ID is undefined. Spread after another `testID` in the same
  // element, it therefore replaces that one with undefined.
  return { testID: testId };
}
