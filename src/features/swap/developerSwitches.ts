/**
 * Settings for developers who test the swap page. Each is a boolean in the synchronous store, and off by
 * default.
 */

/** Keeps the button enabled. */
export const SWAP_BUTTON_FORCE_ENABLED_KEY = 'swap.isButtonForceEnabled';
/** Shows a field for requesting a specific route. */
export const SHOW_GET_ROUTE_BLOCK_KEY = 'swap.isRouteBlockShown';
/** Skips the validation of the payment transaction. */
export const SKIP_VALIDATE_TRANSACTION_KEY = 'swap.isValidationSkipped';
