/** iOS's error code for a prompt that the user closed. The keychain library puts it into the message. */
const IOS_USER_CANCELED = '-128';

/** Maps cancelled prompts to Android's error (code 10), by which callers recognise them. */
export function toPromptFailure(failure: unknown): unknown {
  const { code, message } = failure as { code?: unknown; message?: string };
  return code === IOS_USER_CANCELED ? new Error(`code: 10, msg: ${message}`) : failure;
}
