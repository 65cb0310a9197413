/*
 * Checks when a failed try to pay proves that nothing was paid: "funds" does so only if no earlier
 * try went unanswered, "expired" does even then, and "known" doesn't.
 */
import { expect, test } from 'vitest';
import { SendTxError } from '@/features/sign/sending/sendTxError';
import { hasComeToNothing } from './paymentState';

test.each([
  ['no answer', undefined, false, false],
  ['too little', 'funds', false, true],
  ['too little, after a try without an answer', 'funds', true, false],
  ['known', 'known', false, false],
  ['expired, after a try without an answer', 'expired', true, true],
] as const)(
  '%s: an order can be paid again only if nothing was paid',
  (_name, refusal, mayBeOut, isCertain) => {
    expect(hasComeToNothing(new SendTxError('', refusal), mayBeOut)).toBe(isCertain);
  },
);
