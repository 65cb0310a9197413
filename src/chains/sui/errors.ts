/** A fee that is paid without coins needs a time in which it counts: else the same transaction could be sent again. */
export class SuiMissingValidDuringError extends Error {
  override readonly name = 'SuiMissingValidDuringError';
}

export class SuiNoCoinSourceError extends Error {
  override readonly name = 'SuiNoCoinSourceError';
}

export class SuiFallbackFeeNotSignableError extends Error {
  override readonly name = 'SuiFallbackFeeNotSignableError';
}

export class SuiInvalidGasError extends Error {
  override readonly name = 'SuiInvalidGasError';
}

export class SuiInvalidToAddressError extends Error {
  override readonly name = 'SuiInvalidToAddressError';
}

export class SuiInvalidAmountError extends Error {
  override readonly name = 'SuiInvalidAmountError';
}
