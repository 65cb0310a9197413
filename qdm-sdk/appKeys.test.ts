/*
 * Checks how the app's key pair is stored, joined again and replaced, going through the stores
 * themselves and spying on the keychain only to make it fail. `storeAppKeyFlow` writes the pad and
 * then the covered keys, `getValueFromKey` joins the two, and `keyChainModifyFlow` decides whether
 * the pair may stay. The tests share three stored entries, so these are cleared before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { asyncStore } from '@/platform/asyncStore';
import { keychain } from '@/platform/keychain';
import { generateKeyPair, getValueFromKey, keyChainModifyFlow, storeAppKeyFlow } from './appKeys';

const makeKeys = async () => {
  const { privateKey, publicKey } = await generateKeyPair();
  return { appPrivKey: privateKey, appPubKey: publicKey };
};

beforeEach(async () => {
  await asyncStore.removeItem('appId');
  await asyncStore.removeItem('bleKeyFile');
  await keychain.remove('appKey');
});

afterEach(() => vi.restoreAllMocks());

test('the key pair is split between two stores, and neither one alone holds it', async () => {
  const keys = await makeKeys();
  await storeAppKeyFlow(keys);
  expect(await getValueFromKey('appPrivKey')).toBe(keys.appPrivKey);
  expect(await getValueFromKey('appPubKey')).toBe(keys.appPubKey);
  expect(await asyncStore.getItem('bleKeyFile')).not.toContain(keys.appPrivKey);
  expect(await keychain.get('appKey')).not.toContain(keys.appPrivKey);
});

test('a key pair known to a card is kept; if one of its parts is lost, a new pair replaces it', async () => {
  await storeAppKeyFlow(await makeKeys());
  expect(await keyChainModifyFlow()).toBe(true);
  // Without an ID even a sound pair is replaced, hence the `true` above. That call also removes
  // the ID entry, so it can only be set after it.
  await asyncStore.setItem('appId', 'known');
  const kept = await getValueFromKey('appPrivKey');
  expect(await keyChainModifyFlow()).toBe(false);
  expect(await getValueFromKey('appPrivKey')).toBe(kept);
  await asyncStore.removeItem('bleKeyFile');
  expect(await keyChainModifyFlow()).toBe(true);
  expect(await getValueFromKey('appPrivKey')).not.toBe(kept);
});

test('a key under the pad of another one is no key pair', async () => {
  await asyncStore.setItem('appId', 'known');
  await storeAppKeyFlow(await makeKeys());
  const old = (await keychain.get('appKey')) ?? '';
  await storeAppKeyFlow(await makeKeys());
  await keychain.set('appKey', old);
  expect(await keyChainModifyFlow()).toBe(true);
  expect(await getValueFromKey('appPubKey')).toMatch(/^04/);
});

test('a keychain that fails to write leaves the old key pair', async () => {
  const keys = await makeKeys();
  await storeAppKeyFlow(keys);
  // The new pad is already written when this call fails. Unless the former pad is put back, the
  // old entry would be opened with the wrong one.
  vi.spyOn(keychain, 'set').mockRejectedValueOnce(new Error('locked'));
  await expect(storeAppKeyFlow(await makeKeys())).rejects.toThrow('locked');
  expect(await getValueFromKey('appPrivKey')).toBe(keys.appPrivKey);
});

test('a pair whose entry came from another phone is replaced', async () => {
  await asyncStore.setItem('appId', 'known');
  await storeAppKeyFlow(await makeKeys());
  const read = keychain.get;
  vi.spyOn(keychain, 'get').mockImplementation(name =>
    name === 'appKey' ? Promise.reject(new Error('E_CRYPTO_FAILED')) : read(name),
  );
  expect(await keyChainModifyFlow()).toBe(true);
  // The spy would still reject reads of `appKey`, so it has to go before the new pair is read.
  vi.restoreAllMocks();
  expect(await getValueFromKey('appPubKey')).toMatch(/^04/);
});

test('a keychain that can’t be read doesn’t cause a new key pair', async () => {
  await asyncStore.setItem('appId', 'known');
  await storeAppKeyFlow(await makeKeys());
  vi.spyOn(keychain, 'get').mockRejectedValue(new Error('no permission'));
  // 00105 is not the code for a missing key, so the error is passed on before the ID is removed or
  // a pair is made.
  await expect(keyChainModifyFlow()).rejects.toMatchObject({ code: '00105' });
});
