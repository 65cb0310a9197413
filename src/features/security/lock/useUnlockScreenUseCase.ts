/*
 * Unlocks the app by biometrics or by password, and keeps the last failure for display. Both ways
 * end in `unlock`; a failure stays in `passwordError` until `resetPasswordError` clears it or
 * another one replaces it.
 */
import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { forgetLostPassword } from '@/services/identity/installId';
import { settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { PasswordMissingError } from '../authenticationErrors';
import { authenticateWithoutPassword } from '../password/authenticateWithoutPassword';
import { checkPassword } from '../password/checkPassword';

function unlock(): void {
  Keyboard.dismiss();
  getStore().dispatch(settingActions.setScreenLockAuthorized(true));
}

export function useUnlockScreenUseCase() {
  const [passwordError, setPasswordError] = useState<Error>();

  const unlockWithBiometric = useCallback(async (): Promise<boolean> => {
    try {
      const isOwner = await authenticateWithoutPassword();
      // A cancelled prompt gives false without a message, while a phone that couldn't confirm its
      // owner throws and lands below.
      if (isOwner) unlock();
      return isOwner;
    } catch (failure) {
      setPasswordError(failure as Error);
      return false;
    }
  }, []);

  const unlockWithPassword = useCallback(async (password: string) => {
    try {
      await checkPassword(password);
      unlock();
    } catch (failure) {
      setPasswordError(failure as Error);
      // A wrong entry doesn't get here. The message is set first, and a failure to forget is just
      // logged, so the caller's promise still resolves.
      if (failure instanceof PasswordMissingError)
        await forgetLostPassword().catch(error => console.warn('unlockWithPassword >>>', error));
    }
  }, []);

  const resetPasswordError = useCallback(() => setPasswordError(undefined), []);

  return { unlockWithBiometric, unlockWithPassword, passwordError, resetPasswordError };
}
