/*
 * Checks that a right-to-left override in an account number is spelled out on screen and dropped
 * from the copied text.
 */
import { expect, test } from 'vitest';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { UiBridgeVirtualAccountMapper } from './uiVirtualAccount';

test('a hidden character in a bank’s number is shown, and not copied', () => {
  const fiatInfo = {
    currency: BridgeFiatCurrency.USD,
    currencyCode: 'USD',
    bankAccountNumber: '\u202e123456789',
  };
  // For arrays toMatchObject also compares the length, so the fields that are missing here, such
  // as the routing number, must add no rows.
  expect(UiBridgeVirtualAccountMapper.mapUiFiatInfo(fiatInfo)).toMatchObject([
    { content: '[U+202E]123456789', copied: '123456789' },
  ]);
});
