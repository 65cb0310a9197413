import { delay } from '@/utils/delay';
import { keychain } from './index';

/** What the keychain says of an entry. */
export type KeychainAnswer =
  | { is: 'there'; secret: string }
  | { is: 'missing' }
  /** The entry can never be read again: it came from another phone, or its key is gone. */
  | { is: 'lost' }
  /** No answer: the phone is locked, or its key store has failed for a moment. Nothing follows from this. */
  | { is: 'unreadable'; error: unknown };

const TRIAL = 'trial';
/** Pauses before an entry that couldn't be read is read again. */
const PAUSES_MS = [0, 250];

let trial: Promise<boolean> | undefined;

/** Whether the keychain works at all: a new entry is written and read. Callers at the same time share it. */
function isWorking(): Promise<boolean> {
  trial ??= (async () => {
    await keychain.set(TRIAL, TRIAL);
    const isKept = (await keychain.get(TRIAL)) === TRIAL;
    await keychain.remove(TRIAL);
    return isKept;
  })()
    .catch(() => false)
    .finally(() => {
      trial = undefined;
    });
  return trial;
}

const read = (name: string): Promise<KeychainAnswer> =>
  keychain.get(name).then(
    secret => (secret ? { is: 'there', secret } : { is: 'missing' }),
    error => ({ is: 'unreadable', error }),
  );

/**
 * Reads an entry. Lost ones and those of a locked or busy keychain fail with the same error, so the entry only counts as
 * lost if others can be written and read, and it still can't.
 */
export async function askKeychain(name: string): Promise<KeychainAnswer> {
  let answer = await read(name);
  if (answer.is !== 'unreadable') return answer;
  const canBeLost = await isWorking();
  for (const pause of PAUSES_MS) {
    await delay(pause);
    answer = await read(name);
    if (answer.is !== 'unreadable') return answer;
  }
  return canBeLost ? { is: 'lost' } : answer;
}
