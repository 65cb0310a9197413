/** Gas that is paid from the address balance needs a validity period, or the transaction could be replayed. */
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
