/** What a person is told when a transaction can't be built. */

export class InvalidFeeError extends Error {
  override readonly name = 'InvalidFeeError';
}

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
