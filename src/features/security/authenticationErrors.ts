/** The user cancelled. This isn't a failure, so no error is shown. */
export class UserCancelOperationError extends Error {
  override name = 'UserCancelOperationError';
}

/** The message is a text key. */
export class ValidatePasswordError extends Error {
  override name = 'ValidatePasswordError';
}

/** The message is the platform's own text. */
export class BiometricAuthenticationError extends Error {
  override name = 'BiometricAuthenticationError';
}

/** The prompt's error codes for its cancel button and for other cancellations by the user. */
const CANCEL_CODES = ['code: 13,', 'code: 10,'];

export function isUserCancelAuthentication(error: unknown): boolean {
  const message = (error as Partial<Error> | undefined)?.message;
  return !!message && CANCEL_CODES.some(code => message.includes(code));
}
