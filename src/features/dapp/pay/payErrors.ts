/** What can end a payment. The person is told by the class. */

export class AtLeastOneEvmWalletRequiredError extends Error {
  override readonly name = 'AtLeastOneEvmWalletRequiredError';
}
export class WcPayQuoteExpiredError extends Error {
  override readonly name = 'WcPayQuoteExpiredError';
}
export class WcPayIcDataRequiredError extends Error {
  override readonly name = 'WcPayIcDataRequiredError';
}
export class InvalidPaymentOptionError extends Error {
  override readonly name = 'InvalidPaymentOptionError';
}
export class NoPaymentActionsAvailableError extends Error {
  override readonly name = 'NoPaymentActionsAvailableError';
}
/** Neither reported nor shown. */
export class UserCanceledSigningTransactionError extends Error {
  override readonly name = 'UserCanceledSigningTransactionError';
}
export class SolanaPayAmountMismatchError extends Error {
  override readonly name = 'SolanaPayAmountMismatchError';
}
export class WcPayPaymentNotSettledError extends Error {
  override readonly name = 'WcPayPaymentNotSettledError';
}
export class WcPayPaymentTerminatedError extends Error {
  override readonly name = 'WcPayPaymentTerminatedError';
}
/** All is signed, and the service hasn't said that it knows. */
export class WcPayUnconfirmedError extends Error {
  override readonly name = 'WcPayUnconfirmedError';
}
/** The page that asks who pays reports it. Its own words stay there: the wallet doesn't say them in its name. */
export class InformationPageError extends Error {
  override readonly name = 'InformationPageError';
}
