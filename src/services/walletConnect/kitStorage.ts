import { keychain } from '@/platform/keychain';
import { askKeychain } from '@/platform/keychain/askKeychain';
import { delay } from '@/utils/delay';

const ENTRY = 'walletConnect';

/** Debounces writes: the library makes many for each message. */
const GATHER_MS = 200;

type Entries = Record<string, string>;

/** The library's list of sessions. */
const SESSIONS = /\/\/session$/;

const topicsIn = (entries: Entries): string[] =>
  Object.entries(entries)
    .filter(([key]) => SESSIONS.test(key))
    .flatMap(([, value]) => JSON.parse(value) as { topic: string }[])
    .map(({ topic }) => topic);

/** Of all sessions that were stored while the application runs, also of those that have ended. */
const knownTopics = new Set<string>();

function noteSessions(entries: Entries): Entries {
  for (const topic of topicsIn(entries)) knownTopics.add(topic);
  return entries;
}

/** Throws if the keychain can't be read now: the sessions may be whole, and the next write would replace them. */
async function read(): Promise<Entries> {
  const answer = await askKeychain(ENTRY);
  if (answer.is === 'unreadable') throw answer.error;
  try {
    return answer.is === 'there' ? noteSessions(JSON.parse(answer.secret) as Entries) : {};
  } catch (error) {
    // Without its keys, a session can't be continued.
    console.warn('kitStorage >>> begins anew:', error);
    return {};
  }
}

/** The library's storage. It contains the keys of pairings and sessions, so everything is stored in the keychain. */
export class KitStorage {
  #entries: Entries;
  #writing = Promise.resolve();
  #isDue = false;
  #isClosed = false;

  private constructor(entries: Entries) {
    this.#entries = entries;
  }

  static open = async (): Promise<KitStorage> => new KitStorage(await read());

  static isEmpty = (): Promise<boolean> =>
    read().then(
      entries => !Object.keys(entries).length,
      () => false,
    );

  static hasSessions = async (): Promise<boolean> => topicsIn(await read()).length > 0;

  /** Whether this phone has stored a session, which may have ended since. */
  static async hadSession(topic: string): Promise<boolean> {
    if (!knownTopics.has(topic)) await read();
    return knownTopics.has(topic);
  }

  getKeys = async (): Promise<string[]> => Object.keys(this.#entries);

  getEntries = async <T>(): Promise<[string, T][]> =>
    Object.entries(this.#entries).map(([key, value]) => [key, JSON.parse(value) as T]);

  async getItem<T>(key: string): Promise<T | undefined> {
    const value = this.#entries[key];
    return value === undefined ? undefined : (JSON.parse(value) as T);
  }

  async setItem<T>(key: string, value: T): Promise<void> {
    this.#entries = { ...this.#entries, [key]: JSON.stringify(value) };
    this.#save();
  }

  async removeItem(key: string): Promise<void> {
    const { [key]: _, ...rest } = this.#entries;
    this.#entries = rest;
    this.#save();
  }

  /** After this, writes of the library are ignored. */
  async close(): Promise<void> {
    this.#isClosed = true;
    await this.#writing;
  }

  static erase(): Promise<void> {
    knownTopics.clear();
    return keychain.remove(ENTRY);
  }

  #save(): void {
    if (this.#isDue) return;
    this.#isDue = true;
    this.#writing = this.#writing
      .then(() => delay(GATHER_MS))
      .then(async () => {
        this.#isDue = false;
        if (!this.#isClosed) await keychain.set(ENTRY, JSON.stringify(noteSessions(this.#entries)));
      })
      .catch(error => console.warn('kitStorage >>> not written:', error));
  }
}
