import { useState } from 'react';
import { getCardRepository } from '@/database/cards/cardRepository';
import { usePasswordForm } from '@/features/security/password/usePasswordForm';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** What an earlier installation has left in the keychain protects nothing, and its owner may have forgotten it. */
const hasPasswordToKeep = async (): Promise<boolean> =>
  getCardRepository().findAllOnboarded().length > 0 && SecureKeychainManager.hasGenericPassword();

/**
 * The password of a wallet that is being set up. Where one protects this phone already, it stays, and must be known:
 * otherwise anybody could put their own in its place.
 */
export function useWalletPassword() {
  const form = usePasswordForm();
  const [isKept, setIsKept] = useState<boolean>();
  const [entry, setEntry] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  useMountEffect(() => {
    // A keychain that can't be read may hold one.
    hasPasswordToKeep().then(setIsKept, () => setIsKept(true));
  });

  const check = async (): Promise<boolean> => {
    if (!isKept) return true;
    const isRight = (await SecureKeychainManager.getGenericPassword())?.password === entry;
    setIsWrong(!isRight);
    return isRight;
  };

  return {
    /** Nothing until the keychain has answered. */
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
