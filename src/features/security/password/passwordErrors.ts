/*
 * Decides whether a text may become a password, and maps errors to text keys. The classes carry no
 * message, since `usePasswordErrorMessage` tells them apart by type alone.
 */
import { ValidatePasswordError } from '../authenticationErrors';
import { PasswordStrength, ratePassword } from './passwordStrength';

export class PasswordsNotMatchError extends Error {
  override name = 'PasswordsNotMatchError';
}

export class PasswordTooLongError extends Error {
  override name = 'PasswordTooLongError';
}

export class PasswordIsInvalidError extends Error {
  override name = 'PasswordIsInvalidError';
}

/**
 * Counted in UTF-16 units: 64 still pass, 65 don't.
 */
const LONGEST = 64;
const CONTROL_CHARACTER = /\p{Cc}/u;

/** Why a text can't be used as a password. */
export function findPasswordError(password: string): Error | undefined {
  // Length is checked first, so 65 letters without a digit are reported as too long, not as
  // invalid.
  if (password.length > LONGEST) return new PasswordTooLongError();
  // An unknown rating rules out the empty text, too.
  if (CONTROL_CHARACTER.test(password) || ratePassword(password) === PasswordStrength.UNKNOWN) {
    return new PasswordIsInvalidError();
  }
  return undefined;
}

/**
 * The first matching type wins, so a subclass would have to stand before its base.
 */
const MESSAGES: [new (message?: string) => Error, string][] = [
  [PasswordsNotMatchError, 'setPassword_error_notMatch'],
  [PasswordTooLongError, 'setPassword_error_too_long'],
  [PasswordIsInvalidError, 'setPassword_error_invalid'],
  [ValidatePasswordError, 'passwordValidation_error_notCorrect'],
];

/** The text key for an error. Undefined for errors that don't concern the password. */
export function usePasswordErrorMessage(error: Error | undefined): string | undefined {
  return MESSAGES.find(([type]) => error instanceof type)?.[1];
}
