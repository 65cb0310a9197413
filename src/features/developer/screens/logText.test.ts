import { expect, test } from 'vitest';
import { toLogText } from './logText';

test('a log holds neither codes nor tokens, nor what a link hands over', () => {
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
