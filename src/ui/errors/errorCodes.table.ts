/** The messages of numbered errors. Codes are compared as strings. */
const MESSAGE_KEYS: Readonly<Record<string, readonly string[]>> = {
  get_card_info_failed: ['00000'],
  general_error: ['32100'],
  bluetooth_is_not_activated: ['80910'],
  sign_order_failed: ['89001', '89303'],
  fill_order_failed: ['89002', '89304'],
  cancel_order_failed: ['89003', '89305'],
  save_qr_code_failed: ['89004'],
  import_files_failed: ['89005'],
  export_files_failed: ['89006'],
  pls_retry: ['89007', '89009'],
  read_balance_failed: ['89008'],
  pls_recovery_wallet_new: ['89101', '89102', '89103', '89104', '89105', '89106'],
  ple_open_card: ['89107'],
  bluetooth_exception: ['89108'],
  database_error: ['89201', '89202', '89203', '89204', '89205', '89206'],
  get_balance_failed: ['89301'],
  get_exchange_failed: ['89302'],
  get_order_infos_failed: ['89306'],
  estimate_fail: ['89307'],
  setup_account_failed: ['89308'],
  request_permission_failed: ['89401', '89402'],
  authenticate_lockout: ['89411'],
  authenticate_unknown_error: ['89412', '89413'],
  read_write_files_failed: ['89421', '89422', '89423', '89424'],
};

/**
 * Turns the table round for lookups by code: the row of `sign_order_failed` becomes the two
 * entries 89001 and 89303 with that key. A code must stand in one row only, because a later entry
 * would replace an earlier one.
 */
const KEY_BY_CODE = new Map(
  Object.entries(MESSAGE_KEYS).flatMap(([key, codes]) => codes.map(code => [code, key] as const)),
);

/** The message key of an error code. Unknown codes ask the user to try again. */
export function getErrorMessageKey(code: string | number): string {
  // The number 89001 and the text "89001" find the same key. Leading zeros count, however: the
  // number 0 becomes "0", which isn't "00000", and so gives `pls_retry`.
  return KEY_BY_CODE.get(String(code)) ?? 'pls_retry';
}
