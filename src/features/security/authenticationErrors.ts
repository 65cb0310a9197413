/** The person pressed "Cancel". Nothing is wrong, and nothing is said. */
export class UserCancelOperationError extends Error {
  override name = 'UserCancelOperationError';
}

/** Thrown with the key of its text. */
export class ValidatePasswordError extends Error {
  override name = 'ValidatePasswordError';
}

/** Thrown with the platform's own words. */
export class BiometricAuthenticationError extends Error {
  override name = 'BiometricAuthenticationError';
}

/** The codes of the platform's prompt for its cancel button and for a cancellation by the person. */
const CANCEL_CODES = ['code: 13,', 'code: 10,'];

export function isUserCancelAuthentication(error: unknown): boolean {
  const message = (error as Partial<Error> | undefined)?.message;
  return !!message && CANCEL_CODES.some(code => message.includes(code));
}
