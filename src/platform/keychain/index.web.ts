/**
 * Browsers have no keychain. Instead, entries are stored in IndexedDB, encrypted with a key that no script can read,
 * not even ours.
 */
import { readEntry, removeEntry, writeEntry } from '@/platform/indexedDb';
import { lazyPromise } from '@/utils/singleton';
import type { Keychain } from './keychain';

/**
 * Lies in the same object store as the entries. Their prefix ends in a slash, so no entry's name
 * can collide with it.
 */
const KEY = 'keychain-key';
const ENTRY = 'keychain/';

interface Sealed {
  /**
   * Not secret, but decryption needs the same one again, so it is stored beside the data.
   */
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const key = lazyPromise(async () => (await readEntry<CryptoKey>(KEY)) ?? (await makeKey()));

async function makeKey(): Promise<CryptoKey> {
  // `false` makes the key non-extractable: IndexedDB can store the key object, but scripts can't
  // export its bytes.
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Stored before it encrypts anything: an entry sealed with a key that wasn't kept could not be
  // opened after a reload.
  await writeEntry(KEY, made);
  return made;
}

export const keychain: Keychain = {
  async get(name) {
    const sealed = await readEntry<Sealed>(ENTRY + name);
    if (!sealed) return undefined;
    // Doesn't use `key.get()`, which would make a new key if none is stored. That one can't open
    // the entry, and would hide that the old one is gone.
    const known = await readEntry<CryptoKey>(KEY);
    if (!known) throw new Error(`keychain >>> the key of ${name} is gone`);
    const opened = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, known, sealed.data);
    return new TextDecoder().decode(opened);
  },
  async set(name, secret) {
    // AES-GCM must not use an IV twice with the same key, so each write draws 12 new random bytes.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await key.get(),
      new TextEncoder().encode(secret),
    );
    await writeEntry(ENTRY + name, { iv, data } satisfies Sealed);
  },
  remove: name => removeEntry(ENTRY + name),
};
