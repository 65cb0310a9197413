/*
 * Converts failures in the form the platforms give them, and checks which ones count as cancelled
 * by the user. The iOS message contains none of the codes that isUserCancelAuthentication looks
 * for, so that row depends on toPromptFailure.
 */
import { expect, it } from 'vitest';
import { toPromptFailure } from '@/platform/biometrics/keychainFailure';
import { isUserCancelAuthentication } from './authenticationErrors';

it.each([
  ['the cancel button on Android', { message: 'code: 13, msg: Cancel' }, true],
  ['a cancellation on iOS', { code: '-128', message: 'User canceled the operation.' }, true],
  ['a wrong finger on iOS', { code: '-25293', message: 'The passphrase you entered is not correct.' }, false],
  ['too many tries on Android', { message: 'code: 7, msg: Too many attempts.' }, false],
])('%s', (_, failure, isCancel) => {
  expect(isUserCancelAuthentication(toPromptFailure(failure))).toBe(isCancel);
});
