/** What iOS says of a prompt that its reader closed; the keychain library passes the number on as a text. */
const IOS_USER_CANCELED = '-128';

/** In the words that Android's prompt has for it (10: cancelled by the person), by which callers know a cancellation. */
export function toPromptFailure(failure: unknown): unknown {
  const { code, message } = failure as { code?: unknown; message?: string };
  return code === IOS_USER_CANCELED ? new Error(`code: 10, msg: ${message}`) : failure;
}
