/**
 * Verifies an e-mail address with a code. The resulting token is valid for one request, and is never stored or logged.
 */
import { type ApiReply, BridgeApiError } from './apiRecords';
import { BridgeXyzErrorMapper, errorToLog } from './apiReplies';
import { getBridgeXyzApi } from './bridgeXyzApi';

/**
 * For an OTP_COOLDOWN whose message gives the wait in hours.
 */
export class EmailOtpCd24HoursError extends Error {
  override readonly name = 'EmailOtpCd24HoursError';
}
/**
 * Same service code as the class above; the message, which gives the wait in seconds, tells them
 * apart.
 */
export class EmailOtpCd60SecondsError extends Error {
  override readonly name = 'EmailOtpCd60SecondsError';
}
export class EmailOtpNotFoundError extends Error {
  override readonly name = 'EmailOtpNotFoundError';
}
export class EmailOtpInvalidError extends Error {
  override readonly name = 'EmailOtpInvalidError';
}
export class EmailOtpMaxAttemptsExceededError extends Error {
  override readonly name = 'EmailOtpMaxAttemptsExceededError';
}

/**
 * Without a message pattern, the code alone decides.
 */
interface Case {
  code: BridgeApiError;
  message?: RegExp;
  ErrorClass: new (message: string) => Error;
}

/** The first match wins. */
const CASES: readonly Case[] = [
  {
    code: BridgeApiError.OTP_COOLDOWN,
    message: /^Too many resend attempts\. Please try again after.*hours\.$/s,
    ErrorClass: EmailOtpCd24HoursError,
  },
  {
    code: BridgeApiError.OTP_COOLDOWN,
    message: /^Please wait.*second\(s\) before requesting another OTP\.$/s,
    ErrorClass: EmailOtpCd60SecondsError,
  },
  { code: BridgeApiError.OTP_NOT_FOUND, ErrorClass: EmailOtpNotFoundError },
  { code: BridgeApiError.OTP_INVALID, ErrorClass: EmailOtpInvalidError },
  { code: BridgeApiError.OTP_MAX_ATTEMPTS_EXCEEDED, ErrorClass: EmailOtpMaxAttemptsExceededError },
];

export const EmailOtpErrorMapper = {
  getErrorCode: BridgeXyzErrorMapper.getErrorCode,
  getErrorMessage: BridgeXyzErrorMapper.getErrorMessage,

  // Gives callers a class they can test for. An error that fits no case is returned as it came, so
  // its type and stack survive.
  fromError(error: Error): Error {
    const code = EmailOtpErrorMapper.getErrorCode(error);
    const text = EmailOtpErrorMapper.getErrorMessage(error) ?? error.message;
    // The pattern is tested against the service's own message if there is one, otherwise against
    // the error's text. With OTP_COOLDOWN, "Please wait 42 second(s) before requesting another
    // OTP." skips the first case and gives EmailOtpCd60SecondsError. A cooldown worded in neither
    // way stays unmapped.
    const found = CASES.find(one => one.code === code && (one.message?.test(text) ?? true));
    return found ? new found.ErrorClass(text) : error;
  },
};

type OtpResult = { success: true } | { success: false; errorText: string };

/**
 * Built once for each request: the one known code gets a fixed text for the user, and other codes
 * show the service's message and code.
 */
const toResult =
  (known: BridgeApiError, knownText: string) =>
  ({ success, data, error }: ApiReply<unknown>): OtpResult => {
    // Success without data isn't accepted; it goes on to the error branches below.
    if (success && data) return { success };
    if (!error) return { success: false, errorText: 'Unexpected error happened.' };
    const errorText = error.code === known ? knownText : `message: ${error.message}, code: ${error.code}`;
    return { success: false, errorText };
  };

export const EmailOtpResultMapper = {
  fromVerifyEmail: toResult(
    BridgeApiError.OTP_COOLDOWN,
    'You have reached the maximum number of verification code requests. Please try again after 24 hours.',
  ),
  fromConfirmEmail: toResult(
    BridgeApiError.OTP_CONFIRMATION_ERROR,
    'The OTP you entered is incorrect. Please verify and enter it again.',
  ),
};

/** Sends a code to the address. */
export async function verifyEmail(email: string): Promise<void> {
  // A refusal inside a normal reply is thrown within the try, so it is logged and mapped just like
  // a failed request.
  try {
    console.log('useVerifyEmail >> verifyEmail requesting');
    const result = EmailOtpResultMapper.fromVerifyEmail(await getBridgeXyzApi().verifyEmail({ email }));
    console.log('useVerifyEmail >> verifyEmail responded');
    if (!result.success) throw new Error(result.errorText);
  } catch (error) {
    console.log(`useVerifyEmail >> verifyEmail error=${errorToLog(error)}`);
    throw EmailOtpErrorMapper.fromError(error as Error);
  }
}

/** Returns the token for the next request. */
export async function confirmEmail(email: string, otp: string): Promise<string> {
  const name = 'useBridgeComfirmEmailUseCase';
  try {
    console.log(`${name} >> confirmEmail requesting`);
    const reply = await getBridgeXyzApi().confirmEmail({ email, otp });
    const result = EmailOtpResultMapper.fromConfirmEmail(reply);
    if (!result.success) throw new Error(result.errorText);
    // The result mapper checks that there is data, not what it holds, so the token needs its own
    // check. An empty token fails too.
    if (!reply.data?.token) throw new Error(`${name}.confirmEmail >>> token is not defined.`);
    console.log(`${name} >> confirmEmail emailOtpResult.success`);
    return reply.data.token;
  } catch (error) {
    // The error's details stay out of this log line; the caller gets them from the thrown error.
    console.log(`${name} >> confirmEmail error`);
    throw EmailOtpErrorMapper.fromError(error as Error);
  }
}
