/*
 * Checks the texts for both limits, given as a number or a decimal string, and the empty result
 * otherwise.
 */
import { expect, test } from 'vitest';
import { checkFiatExchangeError } from './checkFiatExchangeError';

test.each([
  ['40002', 50, { V: 'The minimum is 50 USD.' }],
  ['40003', '20000.00', { V: 'The maximum at V is 20,000.' }],
  ['40001', 50, {}],
])('limit error %s', (err_code, value, message) => {
  expect(checkFiatExchangeError({ err_code, value, vendor: 'V' }, 'USD')).toEqual(message);
});
