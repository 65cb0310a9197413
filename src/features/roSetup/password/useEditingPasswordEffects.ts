import { useState } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** The password field for a used card. After a wrong password, it shows the remaining attempts. */
export function useEditingPasswordEffects(remainingTimes: number | undefined) {
  const { t } = useTranslation();
  const [entry, setEntry] = useState<{ password: string; remainingTimes: number | undefined }>();
  // Clears the field after another wrong password.
  const password = entry?.remainingTimes === remainingTimes ? (entry?.password ?? '') : '';
  const setPassword = (next: string) => setEntry({ password: next, remainingTimes });
  // With none left, another card is used next.
  const isToldOfMistake = !!remainingTimes && !password;
  const errorMessage = isToldOfMistake
    ? t(remainingTimes === 1 ? 'tv_input_password_lastTry' : 'tv_input_password_remainingTime', {
        remainingTime: remainingTimes,
      })
    : undefined;
  return { password, setPassword, errorMessage };
}
