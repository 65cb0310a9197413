/*
 * Offers a password screen two ways to succeed that share one failure. Typed passwords go through
 * validate and checkPassword, while biometricAuthentication asks the phone. The failure is stored
 * with the entry it arose from, so the returned error disappears once the text differs, without
 * anyone calling resetValidation.
 */
import { useCallback, useRef, useState } from 'react';
import { useIsMountedRef } from '@/utils/hooks/lifecycle';
import { authenticateWithoutPassword } from './authenticateWithoutPassword';
import { checkPassword } from './checkPassword';

/** Checks the entered password, or authenticates the user through the phone instead. */
export function useValidatePasswordUseCase(
  enteredPassword: string,
  onValidated?: () => void,
  onCanceled?: () => void,
) {
  const [failure, setFailure] = useState<{ error: Error; entry: string }>();
  const isMounted = useIsMountedRef();
  // A ref changes at once, so a second tap before the next render is already ignored. State would
  // still show the old value there.
  const isChecking = useRef(false);
  const fail = (error: unknown) => setFailure({ error: error as Error, entry: enteredPassword });

  const validate = async () => {
    if (isChecking.current) return;
    isChecking.current = true;
    try {
      await checkPassword(enteredPassword);
    } catch (error) {
      return fail(error);
    } finally {
      isChecking.current = false;
    }
    // Reached only after a successful check, as the catch block returns. The screen may have
    // closed during the wait.
    if (isMounted.current) onValidated?.();
  };

  const resetValidation = useCallback(() => setFailure(undefined), []);

  const biometricAuthentication = async () => {
    try {
      if (await authenticateWithoutPassword()) onValidated?.();
      else onCanceled?.();
    } catch (error) {
      fail(error);
    }
  };

  // What was wrong with one entry isn't said of the next one.
  const error = failure?.entry === enteredPassword ? failure.error : undefined;
  return { error, validate, resetValidation, biometricAuthentication };
}
