/**
 * iOS's error codes for a prompt that the user closed, and one that the system doesn't show, with Android's code for the
 * same. The keychain library puts them beside the message.
 */
const ANDROID_CODES: Record<string, string> = { '-128': '10', '-25308': '5' };
/** iOS: the face, finger or passcode was refused. */
const REFUSED = '-25293';

/** Gives failures of the prompt Android's form "code: 10, msg: …", by which callers recognise them. */
export function toPromptFailure(failure: unknown): unknown {
  const { code, message } = failure as { code?: unknown; message?: string };
  const promptCode = code === REFUSED ? REFUSED : ANDROID_CODES[String(code)];
  return promptCode ? new Error(`code: ${promptCode}, msg: ${message}`) : failure;
}

/** Whether the prompt failed, and not the keychain item. */
export const isPromptFailure = (failure: unknown): boolean =>
  /code: -?\d+, msg:/.test(String((failure as Partial<Error> | undefined)?.message));
