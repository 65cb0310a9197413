/*
 * Joins the entries, the rating and the messages into props that `PasswordView` takes as they are.
 * A changed password is rated by way of `useEditPasswordUseCase`, while errors are worked out anew
 * in each render.
 */
import { useState } from 'react';
import {
  findPasswordError,
  PasswordsNotMatchError,
  PasswordTooLongError,
  usePasswordErrorMessage,
} from './passwordErrors';
import { useCheckPasswordStrengthUseCase } from './useCheckPasswordStrengthUseCase';
import { useEditPasswordUseCase } from './useEditPasswordUseCase';

/** For all pages that set a password: both fields and their messages. Errors aren't shown while typing. */
export function usePasswordForm() {
  const { passwordStrength, checkPasswordStrength, mapUIPasswordStrengthItem } =
    useCheckPasswordStrengthUseCase();
  const form = useEditPasswordUseCase(
    checkPasswordStrength,
    password => !!findPasswordError(password),
    (password, repetition) => password !== repetition,
  );
  const { password, confirmPassword } = form;
  // Starts as true, so nothing is said before the field has lost the focus once.
  const [isEditing, setIsEditing] = useState(true);
  const [isRepeating, setIsRepeating] = useState(false);
  const error = findPasswordError(password);
  // Excess length is reported at once, since typing on can't mend it.
  const isWorthSaying = !!password && (!isEditing || error instanceof PasswordTooLongError);
  // While the repetition has the focus, a correct beginning passes: `Corr` fits `Correct-horse-7`,
  // but is reported once the focus leaves. An empty repetition isn't reported, yet the form stays
  // invalid.
  const differs =
    !!confirmPassword && !(isRepeating ? password.startsWith(confirmPassword) : password === confirmPassword);
  return {
    password,
    isInvalid: form.isInvalid,
    /** The props for `PasswordView`. */
    fields: {
      editPassword: form.editPassword,
      editConfirmPassword: form.editConfirmPassword,
      passwordStrength: mapUIPasswordStrengthItem(passwordStrength),
      errorMessage: usePasswordErrorMessage(isWorthSaying ? error : undefined) ?? '',
      notMatchErrorMessage: usePasswordErrorMessage(differs ? new PasswordsNotMatchError() : undefined) ?? '',
      onPasswordInputFocusChanged: setIsEditing,
      onRepetitionFocusChanged: setIsRepeating,
    },
  };
}
