/*
 * Rates passwords and gives each rating its text and colour. A rating of UNKNOWN also means that
 * `findPasswordError` refuses the password.
 */
import type { TextKey } from '@/ui/i18n/translations';
import type { SolidColorRole } from '@/ui/theme/useColors';

export enum PasswordStrength {
  STRONG = 'strong',
  MEDIUM = 'medium',
  LOW = 'low',
  UNKNOWN = 'unknown',
}

const LOWER = /[a-z]/;
const UPPER = /[A-Z]/;
const DIGIT = /\d/;
/**
 * None of these patterns has the `g` flag, which would make `test` remember its position between
 * calls.
 */
const SYMBOL = /[!@#$%^&?*]/;

/** Characters outside of the four classes only count towards the length. */
export function ratePassword(password: string): PasswordStrength {
  const has = (kind: RegExp) => kind.test(password);
  const hasLetter = has(LOWER) || has(UPPER);
  if (password.length < 8 || !has(DIGIT)) return PasswordStrength.UNKNOWN;
  // The digit is already certain, so only the other three classes count. `abcdef1-` has one, as
  // the hyphen isn't listed, and is LOW; `abcdef1!` has two and is MEDIUM.
  const kinds = [LOWER, UPPER, SYMBOL].filter(has).length;
  if (kinds === 3) return PasswordStrength.STRONG;
  if (kinds === 2 || (password.length >= 12 && hasLetter)) return PasswordStrength.MEDIUM;
  // Digits with symbols but no letter end here as UNKNOWN, such as `1234567!`.
  return hasLetter ? PasswordStrength.LOW : PasswordStrength.UNKNOWN;
}

export interface PasswordStrengthItem {
  textKey: TextKey | undefined;
  color: SolidColorRole;
}

export const strengthItems: Record<PasswordStrength, PasswordStrengthItem> = {
  [PasswordStrength.UNKNOWN]: { textKey: undefined, color: 'transparent' },
  [PasswordStrength.LOW]: { textKey: 'setPassword_des_strengthWeak', color: 'error' },
  [PasswordStrength.MEDIUM]: { textKey: 'setPassword_des_strengthMedium', color: 'text1' },
  [PasswordStrength.STRONG]: { textKey: 'setPassword_des_strengthStrong', color: 'success' },
};
