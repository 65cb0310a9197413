/** Errors that are shown to the user if a transaction can't be created. */
import { foreignReason } from '@/utils/foreignText';

export class InvalidFeeError extends Error {
  override readonly name = 'InvalidFeeError';
}

/** Nodes would refuse the transaction because of its low fee. */
export class FeeTooLowError extends InvalidFeeError {}

/** The balance is high enough, but part of it can't be spent yet. */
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

/** The transaction would need too many small inputs. */
export class MassTooLargeError extends Error {
  override readonly name: string = 'MassTooLargeError';
}

/** A simulation has shown that the transaction would be refused, or fail and still cost its fee. */
export class TransactionWouldFailError extends Error {
  override readonly name = 'TransactionWouldFailError';

  constructor(
    /** Contracts choose what is told. */
    message: string,
    /** Whether the sender's balance is too low. */
    readonly isBalanceTooLow = false,
  ) {
    super(foreignReason(message));
  }
}

export class FeeNotAvailableError extends Error {
  override readonly name = 'FeeNotAvailableError';
}

/** There is no exchange rate for this coin in the user's currency. */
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
