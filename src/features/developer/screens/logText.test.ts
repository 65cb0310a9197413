/*
 * Checks that toLogText masks secret fields and the parameters of a nested link, while the
 * customer ID and the link's origin stay readable.
 */
import { expect, test } from 'vitest';
import { toLogText } from './logText';

test('logs hold no pairing codes, tokens or parameters of links', () => {
  const text = toLogText({
    otp: '472916',
    data: {
      token: 'one-call',
      account: { customer_id: 'c-1', kyc_link: 'https://kyc.example/start?inquiry=secret' },
    },
  });
  for (const secret of ['472916', 'one-call', 'secret']) expect(text).not.toContain(secret);
  for (const fact of ['c-1', 'https://kyc.example']) expect(text).toContain(fact);
});
