/** What a person is told when a transaction can't be built. */

export class InvalidFeeError extends Error {
  override readonly name = 'InvalidFeeError';
}

/** Nodes wouldn't take the transaction for this fee. */
export class FeeTooLowError extends InvalidFeeError {}

/** The funds are there, but not all of them can be spent yet. */
export class UtxoPendingError extends Error {
  override readonly name = 'UtxoPendingError';

  constructor(
    message: string,
    /** In coin units. */
    readonly availableBalance?: string,
  ) {
    super(message);
  }
}

/** Too many small amounts for one transaction. */
export class MassTooLargeError extends Error {
  override readonly name = 'MassTooLargeError';
}

/** The network has tried the transaction: it would be refused, or cost its fee for nothing. */
export class TransactionWouldFailError extends Error {
  override readonly name = 'TransactionWouldFailError';

  constructor(
    message: string,
    /** The sender has less than the transaction moves. */
    readonly isBalanceTooLow = false,
  ) {
    super(message);
  }
}

export class FeeNotAvailableError extends Error {
  override readonly name = 'FeeNotAvailableError';
}

/** The person's currency has no rate for this coin. */
export class FiatNotAvailableError extends Error {
  override readonly name = 'FiatNotAvailableError';
}

export class BalanceNotAvailableError extends Error {
  override readonly name = 'BalanceNotAvailableError';
}

export class DecimalNotAvailableError extends Error {
  override readonly name = 'DecimalNotAvailableError';
}

export class SymbolNotAvailableError extends Error {
  override readonly name = 'SymbolNotAvailableError';
}
