/*
 * Finds the translated text for an error by going through a table of error classes from top to
 * bottom. Each row pairs a class with a text key and, if the text has placeholders, a function
 * that takes their values from the error. The first row whose class matches decides, so the order
 * of the rows matters where one error is an instance of two listed classes.
 */
import { i18n, type TextParameters } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import {
  CardHasJustActivatedError,
  CardHasNoWalletWhenEnablingCardError,
  CardHasPairedError,
  CardIsBackupAlreadyError,
  CardIsLockedError,
  CardIsMainCardWhenAddingBackupError,
  CardIsMainCardWhenChangingPrimaryError,
  CardOfOtherSetError,
  CardPairingsFullError,
  DefaultAccountDigestError,
  InvalidCardError,
  LostCardUnknownError,
  NotSpecifiedCardIdError,
  PrimaryCardUnknownError,
  WrongAccountDigestError,
  WrongPasswordErorr,
} from './cardErrors';

/** After so many wrong pairing passwords, the card is locked. */
export const MAX_PAIR_CARD_TIMES = 5;

/**
 * With `never[]` as parameters, a class fits whatever its constructor takes. The table only uses
 * it for `instanceof` and never creates an error.
 */
type ErrorClass<E extends Error> = new (...args: never[]) => E;

/**
 * Not generic, so that rows for different error classes fit into one array. The class is known
 * only inside `row`, which is why both functions take `unknown`.
 */
interface Row {
  matches(error: unknown): boolean;
  key: TextKey;
  parametersOf(error: unknown): TextParameters;
}

/**
 * Infers `E` from the class, so `parametersOf` can read that error's own fields with type checks.
 * Without it, the text gets an empty set of parameters.
 */
function row<E extends Error>(
  errorClass: ErrorClass<E>,
  key: TextKey,
  parametersOf: (error: E) => TextParameters = () => ({}),
): Row {
  return {
    matches: error => error instanceof errorClass,
    key,
    // The cast holds only if `matches` of the same row has returned true for this error, so call
    // that first.
    parametersOf: error => parametersOf(error as E),
  };
}

/**
 * `CardOfOtherSetError` must stay above `WrongAccountDigestError`: an error that is an instance of
 * both then gets the text that names the expected card, not the general one. For a wrong password
 * with 3 attempts left, `amount` is 5 - 3 = 2.
 */
const messages: Row[] = [
  row(NotSpecifiedCardIdError, 'enableCard_error_cardIdWrong', ({ specifiedCardId }) => ({
    cardId: specifiedCardId,
  })),
  row(CardHasPairedError, 'cardErrorCreateWallet_des'),
  row(CardHasNoWalletWhenEnablingCardError, 'enableCard_error_empty'),
  row(CardIsLockedError, 'change_card_failed_freeze'),
  row(WrongPasswordErorr, 'enterSeed_error_invalid', ({ remainingTimes }) => ({
    amount: MAX_PAIR_CARD_TIMES - remainingTimes,
  })),
  row(CardPairingsFullError, 'dialog_input_password_pair_limit_str'),
  row(InvalidCardError, 'enableCard_error_unknown'),
  row(CardHasJustActivatedError, 'enableCard_error_duplicate'),
  row(CardOfOtherSetError, 'cardOfOtherSet_error', ({ expectedCardId: cardId }) => ({ cardId })),
  row(WrongAccountDigestError, 'changeCard_error_cardIsUnsuitable'),
  row(PrimaryCardUnknownError, 'checkCard_error_primaryUnknown'),
  row(LostCardUnknownError, 'changeCard_error_lostCardUnknown'),
  row(CardIsBackupAlreadyError, 'addBackupCard_error_isBackup'),
  row(CardIsMainCardWhenAddingBackupError, 'addBackupCard_error_isMainCard'),
  row(CardIsMainCardWhenChangingPrimaryError, 'changeCard_error_isMainCard'),
  row(DefaultAccountDigestError, 'dialog_recover_default_account_digest_body'),
];

export const SetupRoErrorI18nMapper = {
  /** The message for an error during the set-up of a Ro card. Undefined if it has no text of its own. */
  toMessage(error: unknown): string | undefined {
    // Thrown values that aren't errors, such as a string or null, match no row and also give
    // undefined.
    const found = messages.find(({ matches }) => matches(error));
    return found && i18n.t(found.key, found.parametersOf(error));
  },
};
