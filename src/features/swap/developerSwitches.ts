/**
 * What developers turn on to try the swap screen. Each is a true or false in the synchronous store, and off at
 * first.
 */

/** The button can always be pressed. */
export const SWAP_BUTTON_FORCE_ENABLED_KEY = 'swap.isButtonForceEnabled';
/** Routes can be asked for, and one of them chosen. */
export const SHOW_GET_ROUTE_BLOCK_KEY = 'swap.isRouteBlockShown';
/** Skips the validation of the payment transaction. */
export const SKIP_VALIDATE_TRANSACTION_KEY = 'swap.isValidationSkipped';
