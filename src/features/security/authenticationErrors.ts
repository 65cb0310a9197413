/** The user cancelled. This isn't a failure, so no error is shown. */
export class UserCancelOperationError extends Error {
  override name = 'UserCancelOperationError';
}

/** The message is a text key. */
export class ValidatePasswordError extends Error {
  override name = 'ValidatePasswordError';
}

/** The phone has lost the password, so no entry can be right or wrong. A new one can be chosen. */
export class PasswordMissingError extends Error {
  override name = 'PasswordMissingError';

  constructor() {
    super('passwordValidation_error_missing');
  }
}

/**
 * The phone couldn't confirm its owner, for another reason. The message is a text of ours: those of the platforms are
 * partly English, and partly about user names.
 */
export class BiometricAuthenticationError extends Error {
  override name = 'BiometricAuthenticationError';
}

/** The prompt's error codes for its cancel button, for other cancellations by the user, and for those by the system. */
const CANCEL_CODES = ['code: 13,', 'code: 10,', 'code: 5,'];

export function isUserCancelAuthentication(error: unknown): boolean {
  const message = (error as Partial<Error> | undefined)?.message;
  return !!message && CANCEL_CODES.some(code => message.includes(code));
}
