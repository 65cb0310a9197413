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

const LONGEST = 64;
const CONTROL_CHARACTER = /\p{Cc}/u;

/** What keeps a text from being a password. */
export function findPasswordError(password: string): Error | undefined {
  if (password.length > LONGEST) return new PasswordTooLongError();
  if (CONTROL_CHARACTER.test(password) || ratePassword(password) === PasswordStrength.UNKNOWN) {
    return new PasswordIsInvalidError();
  }
  return undefined;
}

const MESSAGES: [new (message?: string) => Error, string][] = [
  [PasswordsNotMatchError, 'setPassword_error_notMatch'],
  [PasswordTooLongError, 'setPassword_error_too_long'],
  [PasswordIsInvalidError, 'setPassword_error_invalid'],
  [ValidatePasswordError, 'passwordValidation_error_notCorrect'],
];

/** The key of what is said about an error; other errors say nothing here. */
export function usePasswordErrorMessage(error: Error | undefined): string | undefined {
  return MESSAGES.find(([type]) => error instanceof type)?.[1];
}
