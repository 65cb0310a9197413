import { useState } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { usePasswordForm } from '@/features/security/password/usePasswordForm';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** A reinstalled app may find an old password in the keychain, which protects nothing any more. */
const hasPasswordToKeep = async (): Promise<boolean> =>
  getCardRepository().findAllOnboarded().length > 0 && SecureKeychainManager.hasGenericPassword();

/**
 * The password for a wallet that is being set up. If the app already has one, it must be entered. Otherwise,
 * anybody could replace it with their own.
 */
export function useWalletPassword() {
  const form = usePasswordForm();
  const [isKept, setIsKept] = useState<boolean>();
  const [entry, setEntry] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  useMountEffect(() => {
    // If the keychain can't be read, it may contain one.
    hasPasswordToKeep().then(setIsKept, () => setIsKept(true));
  });

  const check = async (): Promise<boolean> => {
    if (!isKept) return true;
    const isRight = (await SecureKeychainManager.getGenericPassword())?.password === entry;
    setIsWrong(!isRight);
    return isRight;
  };

  return {
    /** Undefined until the keychain has responded. */
    isKept,
    password: isKept ? entry : form.password,
    isInvalid: isKept ? !entry : isKept === undefined || form.isInvalid,
    isWrong,
    fields: form.fields,
    enter: (password: string) => {
      setEntry(password);
      setIsWrong(false);
    },
    check,
  };
}
