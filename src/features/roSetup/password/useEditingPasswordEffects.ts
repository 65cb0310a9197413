import { useState } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** The password of a card in use, while it is typed. After a wrong one, its page tells how many tries are left. */
export function useEditingPasswordEffects(remainingTimes: number | undefined) {
  const { t } = useTranslation();
  const [entry, setEntry] = useState<{ password: string; remainingTimes: number | undefined }>();
  // Clear the field after another wrong password.
  const password = entry?.remainingTimes === remainingTimes ? (entry?.password ?? '') : '';
  const setPassword = (next: string) => setEntry({ password: next, remainingTimes });
  const isToldOfMistake = remainingTimes !== undefined && !password;
  const errorMessage = isToldOfMistake
    ? t(remainingTimes === 1 ? 'tv_input_password_lastTry' : 'tv_input_password_remainingTime', {
        remainingTime: remainingTimes,
      })
    : undefined;
  return { password, setPassword, errorMessage };
}
