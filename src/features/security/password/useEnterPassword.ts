import { useCallback, useState } from 'react';

/** The state of a field that asks for the existing password. */
export function useEnterPassword() {
  const [password, enterPassword] = useState('');
  const [isPasswordVisible, showPassword] = useState(false);
  const resetEnteredPassword = useCallback(() => {
    enterPassword('');
    showPassword(false);
  }, []);
  return { password, isPasswordVisible, enterPassword, showPassword, resetEnteredPassword };
}
