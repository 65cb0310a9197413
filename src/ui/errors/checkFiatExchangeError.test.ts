import { expect, test } from 'vitest';
import { checkFiatExchangeError } from './checkFiatExchangeError';

test.each([
  ['40002', { V: 'The minimum is 50 USD.' }],
  ['40003', { V: 'The maximum at V is 50.' }],
  ['40001', {}],
])('limit error %s', (err_code, message) => {
  expect(checkFiatExchangeError({ err_code, value: 50, vendor: 'V' }, 'USD')).toEqual(message);
});
