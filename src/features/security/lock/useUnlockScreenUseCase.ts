import { useCallback, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { BiometricManager } from '../biometricManager';

function unlock(): void {
  Keyboard.dismiss();
  getStore().dispatch(settingActions.setScreenLockAuthorized(true));
}

export function useUnlockScreenUseCase() {
  const [passwordNotMatch, setPasswordNotMatch] = useState(false);
  const stored = useRef<{ password: string }>(undefined);

  const unlockWithBiometric = useCallback(async (): Promise<boolean> => {
    try {
      await BiometricManager.authenticate();
    } catch (error) {
      console.log('useUnlockScreenUseCase.unlockWithBiometric >>> error = ', error);
      return false;
    }
    unlock();
    return true;
  }, []);

  const unlockWithPassword = useCallback(async (password: string) => {
    stored.current ??= await SecureKeychainManager.getGenericPassword(true);
    if (stored.current?.password && stored.current.password === password) unlock();
    else setPasswordNotMatch(true);
  }, []);

  const resetPasswordError = useCallback(() => setPasswordNotMatch(false), []);

  return { unlockWithBiometric, unlockWithPassword, passwordNotMatch, resetPasswordError };
}
