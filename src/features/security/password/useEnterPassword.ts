import { useCallback, useState } from 'react';

/** A password as it is typed to pass a check. */
export function useEnterPassword() {
  const [password, enterPassword] = useState('');
  const [isPasswordVisible, showPassword] = useState(false);
  const resetEnteredPassword = useCallback(() => {
    enterPassword('');
    showPassword(false);
  }, []);
  return { password, isPasswordVisible, enterPassword, showPassword, resetEnteredPassword };
}
