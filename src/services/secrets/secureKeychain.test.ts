import { afterEach, expect, test, vi } from 'vitest';
import { asyncStore } from '@/platform/asyncStore';
import { keychain } from '@/platform/keychain';
import { SecureKeychain } from './secureKeychain';
import { SecureKeychainManager } from './secureKeychainManager';

const PHRASE = `${'abandon '.repeat(11)}about`;

afterEach(() => vi.restoreAllMocks());

test('a secret opens under its own code and suffix only', () => {
  const safe = new SecureKeychain('code');
  const sealed = safe.encryptMnemonic('a', PHRASE);
  expect(safe.decryptMnemonic('a', sealed)).toEqual({ mnemonic: PHRASE });
  expect(() => safe.decryptMnemonic('b', sealed)).toThrow();
  expect(() => new SecureKeychain('other').decryptMnemonic('a', sealed)).toThrow();
  expect(JSON.stringify(safe)).not.toContain('code');
});

test('phrase and password come back, are never stored in the clear, and can be cleared', async () => {
  const stored = vi.spyOn(keychain, 'set');
  const plain = vi.spyOn(asyncStore, 'setItem');
  await SecureKeychainManager.setGenericMnemonic(PHRASE);
  await SecureKeychainManager.setGenericPassword('correct horse');
  expect(await SecureKeychainManager.getGenericMnemonic()).toBe(PHRASE);
  expect(await SecureKeychainManager.getGenericPassword(true)).toEqual({ password: 'correct horse' });
  const written = JSON.stringify([stored.mock.calls, plain.mock.calls]);
  expect(written).not.toMatch(/abandon|about|horse/);
  await SecureKeychainManager.clearSoftwareMnemonicSeed();
  await SecureKeychainManager.clearGenericPassword();
  expect(await SecureKeychainManager.getGenericMnemonic()).toBe('');
  expect(await SecureKeychainManager.getGenericPassword(true)).toBeUndefined();
});

test('a keychain that loses what it took is told at once', async () => {
  vi.spyOn(keychain, 'set').mockResolvedValue();
  await expect(SecureKeychainManager.setGenericMnemonic(PHRASE)).rejects.toThrow('lost an entry');
});
