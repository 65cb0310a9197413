/**
 * Test ids whose keys equal their values, typed as literals.
 */
export const PasswordTestIds = {
  password_validation: 'password_validation',
  unlock_title: 'unlock_title',
} as const;
