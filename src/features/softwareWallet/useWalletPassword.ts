import { useState } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { PasswordMissingError } from '@/features/security/authenticationErrors';
import { checkPassword } from '@/features/security/password/checkPassword';
import { isPasswordSet } from '@/features/security/password/isPasswordSet';
import { usePasswordForm } from '@/features/security/password/usePasswordForm';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** Without a wallet in the app, the password of one that lies in the keychain is replaced with it. */
const hasPasswordToKeep = async (): Promise<boolean> =>
  getCardRepository().findAllOnboarded().length > 0 && (await isPasswordSet());

/**
 * The password for a wallet that is being set up. If the app already has one, it must be entered. Otherwise,
 * anybody could replace it with their own.
 */
export function useWalletPassword() {
  const form = usePasswordForm();
  const [isKept, setIsKept] = useState<boolean>();
  const [entry, setEntry] = useState('');
  const [error, setError] = useState<Error>();

  useMountEffect(() => {
    hasPasswordToKeep().then(setIsKept);
  });

  const check = async (): Promise<boolean> => {
    if (!isKept) return true;
    try {
      await checkPassword(entry);
      return true;
    } catch (failure) {
      // A new one is chosen on the same page.
      if (failure instanceof PasswordMissingError) setIsKept(false);
      else setError(failure as Error);
      return false;
    }
  };

  return {
    /** Undefined until the keychain has responded. */
    isKept,
    password: isKept ? entry : form.password,
    isInvalid: isKept ? !entry : isKept === undefined || form.isInvalid,
    errorMessage: error?.message ?? '',
    fields: form.fields,
    enter: (password: string) => {
      setEntry(password);
      setError(undefined);
    },
    check,
  };
}
