/** The errors of a payment. Their classes decide which message is shown. */
import type { PaymentStatus } from '@/services/walletConnect/walletConnectPayClient';
import { messageOf } from '@/utils/texts';

/** The service won't take this payment any more. */
export const ENDED: readonly PaymentStatus[] = ['failed', 'expired', 'cancelled'];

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
/** The service doesn't know the link. */
export class WcPayUnknownLinkError extends Error {
  override readonly name = 'WcPayUnknownLinkError';
}
/** The service doesn't serve this wallet. */
export class WcPayNotAllowedError extends Error {
  override readonly name = 'WcPayNotAllowedError';
}
/** Everything is signed, but the service hasn't confirmed it. */
export class WcPayUnconfirmedError extends Error {
  override readonly name = 'WcPayUnconfirmedError';
}
/** An error on the page for personal data. Its text isn't shown: it would look like the wallet's own. */
export class InformationPageError extends Error {
  override readonly name = 'InformationPageError';
}

/** The library passes on the service's refusals in words, without their code. */
const REFUSALS: readonly [words: RegExp, error: new (message: string) => Error][] = [
  // 409: no action is awaited, for example because somebody else has paid.
  [/payment[ _]expired|^Fetch error: 409/i, WcPayPaymentTerminatedError],
  [/quote[ _]expired/i, WcPayQuoteExpiredError],
  [/payment[ _]not[ _]found/i, WcPayUnknownLinkError],
  [/^HTTP error: 40[13]/, WcPayNotAllowedError],
];

/** Whether the service takes no report of a payment any more. */
export const isOver = (cause: unknown): boolean => /(payment|quote)[ _]expired/i.test(messageOf(cause));

/** For the `catch` of a question to the service. */
export function readRefusal(cause: unknown): never {
  const message = messageOf(cause);
  const [, Refusal] = REFUSALS.find(([words]) => words.test(message)) ?? [];
  throw Refusal ? new Refusal(message) : cause;
}
