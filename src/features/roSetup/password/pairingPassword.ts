import { i18n } from '@/ui/i18n/i18n';

/** The pairing password of Ro cards: eight digits. */
export const PASSWORD_LENGTH = 8;

/** Eight digits, or while it is typed as many as there are. */
export const isValidPairingPassword = (text: string, isPartial = false): boolean =>
  /^[0-9]*$/.test(text) && (isPartial ? text.length <= PASSWORD_LENGTH : text.length === PASSWORD_LENGTH);

/** No error before all digits are typed. */
export const getPasswordMismatchErrorMessage = (
  entered: string,
  createdPassword: string,
): string | undefined =>
  entered.length === PASSWORD_LENGTH && entered !== createdPassword
    ? i18n.t('passwordValidation_error_notCorrect')
    : undefined;
