/*
 * Checks that a stored password counts only together with a sign of use: the flag in the settings
 * or a stored phrase. The steps build on one another's keychain and store.
 */
import { expect, test } from 'vitest';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { isPasswordSet } from './isPasswordSet';

test('a password from before the app was installed anew is only asked for if it opens a wallet', async () => {
  const { dispatch } = getStore();
  dispatch(settingActions.setHasPassword(true));
  // The flag alone isn't enough while the keychain has no password.
  expect(await isPasswordSet()).toBe(false);
  await SecureKeychainManager.setGenericPassword('Correct-horse-7');
  expect(await isPasswordSet()).toBe(true);
  dispatch(settingActions.setHasPassword(false));
  expect(await isPasswordSet()).toBe(false);
  // Now the phrase stands in for the flag, which is still false.
  await SecureKeychainManager.setGenericMnemonic(`${'test '.repeat(11)}junk`);
  expect(await isPasswordSet()).toBe(true);
});
