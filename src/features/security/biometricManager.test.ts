/*
 * Runs BiometricManager against a small imitation of the phone's keychain and checks when it asks
 * the user, gives up or creates its item again. The mocked package reads and writes the shared
 * "phone" object, where a test sets the finger, the failure and the stored item beforehand.
 * Afterwards the test looks at the item and at the titles of the prompts that were shown. All of
 * this is reset before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { asyncStore } from '@/platform/asyncStore';
import { isUserCancelAuthentication } from './authenticationErrors';
import { BiometricManager } from './biometricManager';

/** Android's keychain up to version 10, by the native code of its package: without a finger, it asks nobody. */
const phone = vi.hoisted(() => ({
  hasFinger: true,
  /** What the prompt ends with, if not with the owner's finger. */
  failure: undefined as { code: string; message: string } | undefined,
  item: undefined as { password: string; storage: string } | undefined,
  asked: [] as string[],
  // Stands for the system's prompt. Returning means that the owner was confirmed, or that the
  // storage needs no confirmation. In the second case nothing is added to "asked", which is how a
  // test can tell the two apart.
  ask(storage: string, { title }: { title: string }) {
    if (storage === 'KeystoreAESGCM_NoAuth') return;
    phone.asked.push(title);
    if (phone.failure) throw Object.assign(new Error(phone.failure.message), phone.failure);
  },
}));

vi.mock('react-native-keychain', () => ({
  ACCESS_CONTROL: {},
  ACCESSIBLE: {},
  STORAGE_TYPE: { AES_CBC: 'KeystoreAESCBC', AES_GCM_NO_AUTH: 'KeystoreAESGCM_NoAuth' },
  async getGenericPassword({ authenticationPrompt }: { authenticationPrompt: { title: string } }) {
    // The package reports a missing item as false and doesn't throw.
    if (!phone.item) return false;
    phone.ask(phone.item.storage, authenticationPrompt);
    return phone.item;
  },
  async setGenericPassword(
    _: string,
    password: string,
    { authenticationPrompt }: { authenticationPrompt: { title: string } },
  ) {
    // The kind of storage is fixed when the item is written. An item written without a finger
    // therefore still opens without a prompt after a finger was added.
    const storage = phone.hasFinger ? 'KeystoreAESGCM' : 'KeystoreAESGCM_NoAuth';
    // Asked before the item is stored, so a failed prompt leaves the old item in place.
    phone.ask(storage, authenticationPrompt);
    phone.item = { password, storage };
    return { storage };
  },
  async resetGenericPassword() {
    phone.item = undefined;
    return true;
  },
}));
vi.mock('expo-local-authentication', () => ({
  SecurityLevel: { NONE: 0 },
  // Differs from NONE, so the phone counts as having a screen lock.
  getEnrolledLevelAsync: async () => 1,
}));
// The phone's own part, and not that of browsers.
vi.mock('@/platform/biometrics', () => import('@/platform/biometrics/index.js'));

/**
 * The password must equal the marker in biometricManager.ts. With another value, authenticate
 * would take the item for a wrong one and write it again.
 */
const MARKER = { password: 'quendalion', storage: 'KeystoreAESGCM' };

beforeEach(async () => {
  // Says that the item was created earlier, so authenticate starts by reading it and doesn't write
  // first.
  await asyncStore.setItem('HAS_BIOMETRIC', 'true');
  Object.assign(phone, { hasFinger: true, failure: undefined, item: { ...MARKER }, asked: [] });
});

test.each([
  ['another application comes up', { code: 'E_CRYPTO_FAILED', message: 'code: 5, msg: Canceled' }, true],
  ['the person closes it', { code: 'E_CRYPTO_FAILED', message: 'code: 10, msg: Canceled by user' }, true],
  ['an iPhone’s prompt is closed', { code: '-128', message: 'User canceled the operation.' }, true],
  ['the system shows none', { code: '-25308', message: 'User interaction is not allowed.' }, true],
  ['all fingers were deleted', { code: 'E_CRYPTO_FAILED', message: 'code: 11, msg: None enrolled.' }, false],
  ['a wrong finger', { code: 'E_CRYPTO_FAILED', message: 'code: 7, msg: Too many attempts.' }, false],
  ['a wrong face', { code: '-25293', message: 'The passphrase you entered is not correct.' }, false],
])('%s: asks once, and keeps the item', async (_, failure, isCancel) => {
  phone.failure = failure;
  // If authenticate resolved, this would be undefined, and the next check would fail.
  const refusal = await BiometricManager.authenticate().catch(error => error);
  expect(refusal).toBeInstanceOf(Error);
  expect(isUserCancelAuthentication(refusal)).toBe(isCancel);
  // Exactly one title means that there was neither a second reading nor a rebuild, since both
  // would have prompted again.
  expect(phone).toMatchObject({ item: MARKER, asked: [expect.any(String)] });
});

test('a keychain item that opens without asking is refused and replaced', async () => {
  phone.hasFinger = false;
  phone.item = { ...MARKER, storage: 'KeystoreAESGCM_NoAuth' };
  await expect(BiometricManager.authenticate()).rejects.toThrow('without asking');
  expect(phone.item).toBeUndefined();

  // The item is gone at this point, so this call has to write a new one. Its storage now shows
  // that it asks for the owner.
  phone.hasFinger = true;
  await BiometricManager.authenticate();
  expect(phone.item).toEqual(MARKER);
  expect(phone.asked).not.toEqual([]);
});

test('a keychain item whose key is lost is created again, and its prompt is in the user’s language', async () => {
  phone.item = undefined;
  await BiometricManager.authenticate();
  // A rebuild prompts for writing and again for reading. The set merges equal titles, so the test
  // checks the language and not the number of prompts.
  expect(new Set(phone.asked)).toEqual(new Set(['Confirm it’s you']));
});
