/*
 * Rates a password and keeps the rating as state for the strength meter.
 */
import { useCallback, useState } from 'react';
import { PasswordStrength, type PasswordStrengthItem, ratePassword, strengthItems } from './passwordStrength';

export const mapUIPasswordStrengthItem = (rating = PasswordStrength.UNKNOWN): PasswordStrengthItem =>
  strengthItems[rating];

export function useCheckPasswordStrengthUseCase() {
  const [passwordStrength, setPasswordStrength] = useState(PasswordStrength.UNKNOWN);
  // Undefined counts as empty and gives UNKNOWN. The rating is also returned, because the state
  // only shows it from the next render on.
  const checkPasswordStrength = useCallback((password = ''): PasswordStrength => {
    const rating = ratePassword(password);
    setPasswordStrength(rating);
    return rating;
  }, []);
  return { passwordStrength, checkPasswordStrength, mapUIPasswordStrengthItem };
}
