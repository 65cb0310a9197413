/*
 * Checks that a keychain that fails, a wrong entry and a lost password each give their own
 * message, and that only the right entry validates.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { keychain } from '@/platform/keychain';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { useValidatePasswordUseCase } from './useValidatePasswordUseCase';

// Keeps a failing keychain from outliving a test that stops halfway.
afterEach(() => vi.restoreAllMocks());

test('a password that can’t be read, or is lost, isn’t a wrong one', async () => {
  await SecureKeychainManager.setGenericPassword('Correct-horse-7');
  const onValidated = vi.fn();
  const { result, rerender } = renderHook(entry => useValidatePasswordUseCase(entry, onValidated), {
    initialProps: 'Correct-horse-7',
  });
  const press = async () => {
    await act(() => result.current.validate());
    // Read after `act`, because `result.current` is replaced with each render.
    return result.current.error?.message;
  };
  for (const name of ['get', 'set'] as const)
    vi.spyOn(keychain, name).mockRejectedValue(new Error('User interaction is not allowed.'));
  expect(await press()).toBe('secret_error_unreadable');
  vi.restoreAllMocks();
  // The same entry passes once the keychain answers again, so the earlier failure wasn't held
  // against it.
  await press();
  expect(onValidated).toHaveBeenCalledOnce();

  rerender('wrong');
  expect(await press()).toBe('passwordValidation_error_notCorrect');
  await keychain.remove('@Quendalion:keychainCode');
  expect(await press()).toBe('passwordValidation_error_missing');
  // Still the one call from before: neither the wrong entry nor the lost password validated.
  expect(onValidated).toHaveBeenCalledOnce();
});
