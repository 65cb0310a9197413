/*
 * Gives the errors of sending and checking a code a message for the user. The error is first
 * mapped to a known class, whose text comes from the table. Outside the table, the mapped error is
 * returned as it is.
 */
import {
  EmailOtpCd24HoursError,
  EmailOtpCd60SecondsError,
  EmailOtpErrorMapper,
  EmailOtpInvalidError,
  EmailOtpMaxAttemptsExceededError,
  EmailOtpNotFoundError,
} from '@/services/bankRamp/emailOtp';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';

/**
 * The first match wins, so a subclass would have to stand before its base class.
 */
const TEXTS: readonly [new (message: string) => Error, TextKey][] = [
  [EmailOtpCd24HoursError, 'bridgeXyz_verifyEmailPage_error_reachRetryMax'],
  [EmailOtpCd60SecondsError, 'bridgeXyz_verifyEmailPage_error_cooldown'],
  [EmailOtpNotFoundError, 'bridgeXyz_verifyEmailPage_error_expiredCode'],
  [EmailOtpInvalidError, 'bridgeXyz_verifyEmailPage_error_invalidCode'],
  [EmailOtpMaxAttemptsExceededError, 'bridgeXyz_verifyEmailPage_error_reachErrorMax'],
];

/** The message if a code couldn't be sent or was wrong. */
export function mapOtpUseCaseDisplayError(error: Error): Error {
  const mapped = EmailOtpErrorMapper.fromError(error);
  const found = TEXTS.find(([ErrorClass]) => mapped instanceof ErrorClass);
  // `cause` has to stay: the code screen reads its class to decide whether the wait for a new code
  // applies.
  return found ? new Error(i18n.t(found[1]), { cause: mapped }) : mapped;
}
