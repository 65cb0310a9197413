/** How a person left the confirmation. None of these is a failure. */
export class UserCancelByDataConfirmingError extends Error {
  override name = 'UserCancelByDataConfirmingError';
}

export class UserCancelByRequiredFeeNotEnoughError extends Error {
  override name = 'UserCancelByRequiredFeeNotEnoughError';
}

export class UserCancelByBalanceNotEnoughError extends Error {
  override name = 'UserCancelByBalanceNotEnoughError';
}
