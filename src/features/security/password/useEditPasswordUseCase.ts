import { useLayoutEffect, useState } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** The state of a new password and its repetition, until both are valid. */
export function useEditPasswordUseCase(
  onPasswordChanged: (password: string | undefined) => void,
  isPasswordInvalid: (password: string) => boolean,
  isRepetitionInvalid: (password: string, repetition: string) => boolean,
) {
  const [password, editPassword] = useState<string>();
  const [confirmPassword, editConfirmPassword] = useState<string>();
  const latest = useLatestRef(onPasswordChanged);
  // If this waited until the page is drawn, React would take fifty letters on a busy phone for an endless loop.
  useLayoutEffect(() => {
    latest.current(password);
  }, [latest, password]);
  return {
    password: password ?? '',
    confirmPassword: confirmPassword ?? '',
    isInvalid:
      isPasswordInvalid(password ?? '') || isRepetitionInvalid(password ?? '', confirmPassword ?? ''),
    editPassword,
    editConfirmPassword,
  };
}
