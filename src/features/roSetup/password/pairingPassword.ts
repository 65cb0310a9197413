import { i18n } from '@/ui/i18n/i18n';

/** The pairing password of Ro cards: eight digits. */
export const PASSWORD_LENGTH = 8;

/** Exactly eight digits, or with `isPartial` up to eight. */
export const isValidPairingPassword = (text: string, isPartial = false): boolean =>
  /^[0-9]*$/.test(text) && (isPartial ? text.length <= PASSWORD_LENGTH : text.length === PASSWORD_LENGTH);

/** No error until all digits are entered. */
export const getPasswordMismatchErrorMessage = (
  entered: string,
  createdPassword: string,
): string | undefined =>
  entered.length === PASSWORD_LENGTH && entered !== createdPassword
    ? i18n.t('passwordValidation_error_notCorrect')
    : undefined;
