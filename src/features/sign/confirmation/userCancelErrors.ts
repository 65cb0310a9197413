/** The ways in which a user leaves the confirmation. None of them is a failure. */
export class UserCancelByDataConfirmingError extends Error {
  override name = 'UserCancelByDataConfirmingError';
}

export class UserCancelByRequiredFeeNotEnoughError extends Error {
  override name = 'UserCancelByRequiredFeeNotEnoughError';
}

export class UserCancelByBalanceNotEnoughError extends Error {
  override name = 'UserCancelByBalanceNotEnoughError';
}

interface Shortage {
  isAmountInsufficientForUi: boolean;
  isFeeFundInsufficientForUi: boolean;
}

/** The error also tells the caller whether funds were missing. */
export function createUserCancelError({
  isAmountInsufficientForUi,
  isFeeFundInsufficientForUi,
}: Shortage): Error {
  if (isFeeFundInsufficientForUi)
    return new UserCancelByRequiredFeeNotEnoughError('Insufficient fee to pay transaction fee.');
  if (isAmountInsufficientForUi)
    return new UserCancelByBalanceNotEnoughError('Insufficient balance to pay amount.');
  return new UserCancelByDataConfirmingError('Reject confirming transaction data.');
}
