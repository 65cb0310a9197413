/*
 * Checks that the software wallet's two secrets survive storing, interruption and lost keys.
 * SecureKeychain is tried alone first, then the manager on top of the keychain, whose methods are
 * spied on or made to fail. The main distinction is between secrets that are gone for good, which
 * may be replaced, and a keychain that can't be read now, where nothing may be overwritten.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { asyncStore } from '@/platform/asyncStore';
import { keychain } from '@/platform/keychain';
import { SecureKeychain } from './secureKeychain';
import {
  AUTHENTICATION_TYPE,
  MNEMONIC_SEED,
  SecretUnreadableError,
  SecureKeychainManager,
} from './secureKeychainManager';

const PHRASE = `${'abandon '.repeat(11)}about`;

// This takes back the spies but doesn't empty the keychain, so tests that need an empty one call
// eraseAll.
afterEach(() => vi.restoreAllMocks());

test('a secret can only be decrypted with its own code and suffix', () => {
  const safe = new SecureKeychain('code');
  const sealed = safe.encryptMnemonic('a', PHRASE);
  expect(safe.decryptMnemonic('a', sealed)).toEqual({ mnemonic: PHRASE });
  // The suffix is part of the passphrase, so another one gives another key, and AES-GCM refuses
  // the text instead of returning garbage.
  expect(() => safe.decryptMnemonic('b', sealed)).toThrow();
  expect(() => new SecureKeychain('other').decryptMnemonic('a', sealed)).toThrow();
  // The code is in a # field, which JSON.stringify leaves out.
  expect(JSON.stringify(safe)).not.toContain('code');
});

test('a secret stored by an older version can be decrypted', () => {
  // There is no full stop in this text, so decrypt falls back to 1000 rounds. Changing that number
  // or the order of salt, nonce and ciphertext would lock people out of what they have stored.
  const stored =
    '0101010101010101010101010101010102020202020202020202020257bd602eb21f7d28bd3fde1d3453b39064bc417bf15df2505f1265e4dcc49cd5bf3ed3c2f8c7a3b6122976db';
  expect(new SecureKeychain('code').decryptPassword(stored)).toEqual({ password: 'correct horse' });
});

test('phrase and password come back, are never stored in the clear, and can be cleared', async () => {
  const stored = vi.spyOn(keychain, 'set');
  const plain = vi.spyOn(asyncStore, 'setItem');
  await SecureKeychainManager.setGenericMnemonic(PHRASE);
  await SecureKeychainManager.setGenericPassword('correct horse');
  expect(await SecureKeychainManager.getGenericMnemonic()).toBe(PHRASE);
  expect(await SecureKeychainManager.askForPassword()).toEqual({ is: 'there', secret: 'correct horse' });
  // Both stores are searched, because setting a password also writes a flag to asyncStore.
  const written = JSON.stringify([stored.mock.calls, plain.mock.calls]);
  expect(written).not.toMatch(/abandon|about|horse/);
  await SecureKeychainManager.clearSoftwareMnemonicSeed();
  await SecureKeychainManager.clearGenericPassword();
  expect(await SecureKeychainManager.getGenericMnemonic()).toBe('');
  expect(await SecureKeychainManager.askForPassword()).toEqual({ is: 'missing', hasRemains: false });
});

test('a keychain that loses what was written is reported at once', async () => {
  // The write seems to succeed but stores nothing. Only reading the entry back reveals it.
  vi.spyOn(keychain, 'set').mockResolvedValue();
  await expect(SecureKeychainManager.setGenericMnemonic(PHRASE)).rejects.toThrow('lost an entry');
});

test('changing how payments are confirmed rewrites no secret', async () => {
  await SecureKeychainManager.setGenericMnemonic(PHRASE);
  // The spies come after the phrase is stored, so that its own writes aren't counted.
  const touched = [vi.spyOn(keychain, 'set'), vi.spyOn(keychain, 'remove')];
  for (const type of Object.values(AUTHENTICATION_TYPE))
    await SecureKeychainManager.changeAuthenticationType(type);
  for (const spy of touched) expect(spy).not.toHaveBeenCalled();
});

test('every phone makes a code of its own, before it stores a secret, and a new one after all was erased', async () => {
  const codes = [];
  for (let phone = 0; phone < 2; phone++) {
    await SecureKeychainManager.eraseAll();
    const stored = vi.spyOn(keychain, 'set');
    await SecureKeychainManager.setGenericMnemonic(PHRASE);
    // After erasing, the first write is the code, because a secret can't be encrypted without it.
    // Its 32 random bytes make 64 hexadecimal digits.
    codes.push(stored.mock.calls[0]?.[1]);
    stored.mockRestore();
  }
  expect(codes).toEqual([expect.stringMatching(/^[\da-f]{64}$/), expect.stringMatching(/^[\da-f]{64}$/)]);
  expect(codes[0]).not.toBe(codes[1]);
});

/** The keychain refuses to read these entries until they are written again. */
function loseKeysOf(...names: string[]): void {
  // The real methods are taken before the spies replace them, or the mocks would call themselves.
  const { get, set, remove } = keychain;
  const lost = new Set(names);
  vi.spyOn(keychain, 'get').mockImplementation(name =>
    lost.has(name) ? Promise.reject(new Error('E_CRYPTO_FAILED')) : get(name),
  );
  for (const [method, act] of [
    ['set', set],
    ['remove', remove],
  ] as const)
    vi.spyOn(keychain, method).mockImplementation(async (name: string, secret = '') => {
      // Writing or removing an entry makes it readable again, which lets the manager recover by
      // replacing it.
      lost.delete(name);
      await act(name, secret);
    });
}

/**
 * The manager doesn't export these two names, so they are repeated here and have to stay the same
 * as there.
 */
const [CODE, PASSWORD] = ['@Quendalion:keychainCode', '@Quendalion:password'];

// In the first three rows the code can't be had any more. In the last one it is intact, but the
// stored texts aren't in the format of Encryptor, so decrypting throws.
test.each<[string, () => unknown]>([
  ['the code is gone', () => keychain.remove(CODE)],
  ['the key of the code is gone', () => loseKeysOf(CODE)],
  ['all keys stayed on another phone', () => loseKeysOf(CODE, PASSWORD, MNEMONIC_SEED)],
  [
    'another release wrote them',
    () => Promise.all([MNEMONIC_SEED, PASSWORD].map(name => keychain.set(name, '{"cipher":"x"}'))),
  ],
])('secrets that can never be decrypted again aren’t there, and can be replaced: %s', async (_, lose) => {
  await SecureKeychainManager.setGenericMnemonic(PHRASE);
  await SecureKeychainManager.setGenericPassword('old horse');
  await lose();
  // hasRemains tells this from a phone that never had a secret: something is still stored, and the
  // user is to be asked before it is replaced.
  const lost = { is: 'missing', hasRemains: true };
  expect(await SecureKeychainManager.askForPhrase()).toEqual(lost);
  expect(await SecureKeychainManager.askForPassword()).toEqual(lost);
  // If the code was lost, this creates a new one. The old phrase stays unreadable until the
  // prepared one is adopted below.
  await SecureKeychainManager.setGenericPassword('first horse');
  expect(await SecureKeychainManager.askForPassword()).toEqual({ is: 'there', secret: 'first horse' });
  await SecureKeychainManager.prepareSecrets(PHRASE, 'correct horse');
  await SecureKeychainManager.adoptPreparedSecrets();
  expect(await SecureKeychainManager.getGenericMnemonic()).toBe(PHRASE);
  expect(await SecureKeychainManager.askForPassword()).toEqual({ is: 'there', secret: 'correct horse' });
});

test('a keychain that can’t be read for a moment costs nothing', async () => {
  await SecureKeychainManager.setGenericMnemonic(PHRASE);
  const locked = (['get', 'set'] as const).map(name =>
    vi.spyOn(keychain, name).mockRejectedValue(new Error('User interaction is not allowed.')),
  );
  // The answer isn't missing, since a caller could take that as leave to replace the phrase.
  expect(await SecureKeychainManager.askForPhrase()).toEqual({ is: 'unreadable' });
  await expect(SecureKeychainManager.getGenericMnemonic()).rejects.toThrow(SecretUnreadableError);
  // Storing stops at reading the code. A new code in its place would make the stored phrase
  // impossible to decrypt.
  await expect(SecureKeychainManager.setGenericPassword('new horse')).rejects.toThrow(SecretUnreadableError);
  for (const spy of locked) spy.mockRestore();

  // Android's key store sometimes fails once.
  vi.spyOn(keychain, 'get').mockRejectedValueOnce(new Error('E_CRYPTO_FAILED'));
  // The manager asks for an entry once, so the second attempt has to happen inside askKeychain.
  expect(await SecureKeychainManager.askForPhrase()).toEqual({ is: 'there', secret: PHRASE });
});

test('reading stores nothing', async () => {
  // Without a code in the keychain, this would notice if reading created one.
  await SecureKeychainManager.eraseAll();
  const stored = vi.spyOn(keychain, 'set');
  await SecureKeychainManager.askForPhrase();
  await SecureKeychainManager.askForPassword();
  expect(stored).not.toHaveBeenCalled();
});
