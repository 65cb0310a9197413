/*
 * Checks which text the dialogs show for the different kinds of errors: message keys, plain texts,
 * numbered errors and error objects. It also checks that the button's callback is passed on.
 */
import { expect, test } from 'vitest';
import { UnreadableAnswerError } from '@/utils/schema';
import { needOneCryptoContent, showErrorContent, showOfflineContent } from './modalContent';

/**
 * Its `getValue` differs from its message, so the test can tell which of the two is shown.
 */
class SystemError extends Error {
  override name = 'SystemError';
  getValue = () => 'The node does not answer.';
}

const withCode = (code: string | number, message = 'failed') => Object.assign(new Error(message), { code });

// The message decides before the code if it is a key such as `balance_not_enough`. Otherwise the
// code selects the text and is passed on with its type unchanged, 89203 or "89203".
test.each([
  ['general_error', 'general_error'],
  ['No route.', { content: 'error_message', parameters: { error: 'No route.' } }],
  [withCode(89203), { content: 'database_error', parameters: { code: 89203 } }],
  [withCode('89203'), { content: 'database_error', parameters: { code: '89203' } }],
  [withCode('00000'), { content: 'get_card_info_failed', parameters: { code: '00000' } }],
  [withCode(0), { content: 'pls_retry', parameters: { code: 0 } }],
  [withCode(4711), { content: 'pls_retry', parameters: { code: 4711 } }],
  [withCode(89203, 'balance_not_enough'), 'balance_not_enough'],
  [withCode(89203, 'qrcode_wrong_format'), 'qrcode_wrong_format'],
  [new SystemError('raw'), { content: 'error_message', parameters: { error: 'The node does not answer.' } }],
  [new UnreadableAnswerError('data.fiat: Array expected'), 'general_error'],
  [new Error('raw'), { content: 'error_message', parameters: { error: 'raw' } }],
])('the error %o has a text', (error, subtitle) => {
  expect(showErrorContent(error)).toEqual({ title: 'oops', subtitle, okButtonText: 'understood' });
});

// Without a text there is no dialog content at all, and a bare number isn't taken for a code.
test.each([undefined, null, '', 42])('the error %o has no text', error => {
  expect(showErrorContent(error)).toBeUndefined();
});

test('carries what happens after the button', () => {
  // Functions are compared by identity, so the callback must arrive unwrapped.
  const onOk = () => {};
  expect(showOfflineContent(onOk)).toMatchObject({ subtitle: 'check_connection', onOkPressedCallback: onOk });
  expect(needOneCryptoContent(onOk)).toMatchObject({
    subtitle: 'dialog_msg_no_coin_support_fiat',
    onOkPressedCallback: onOk,
  });
});
