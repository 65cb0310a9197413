/*
 * Tests createReportClient with a fake library and a clock that is moved by hand. Each case
 * reports two failures in turn, ten times over, and counts how many reach captureException: within
 * an hour, and again once the hour is over.
 */
import type { Scope } from '@sentry/browser';
import { afterEach, expect, test, vi } from 'vitest';
import { HOUR } from '@/utils/time';
import { createReportClient } from './reportClient';
import { type ReportOptions, SentryDomain } from './sentryWrapper';

afterEach(() => void vi.restoreAllMocks());

const backend = { domain: SentryDomain.APICall, caller: 'GraphQL_Client' };
/**
 * `sent` is the count expected from 20 errors: 1 if both are the same failure, 2 if they differ,
 * 20 if nothing is held back. The first case shows that extras other than `message`, here
 * `traceId`, don't make a failure a different one.
 */
const failures: [about: string, first: ReportOptions, second: ReportOptions, sent: number][] = [
  [
    'the same',
    { ...backend, extras: { message: 'a', traceId: 1 } },
    { ...backend, extras: { message: 'a' } },
    1,
  ],
  ['another reason', { ...backend, extras: { message: 'a' } }, { ...backend, extras: { message: 'b' } }, 2],
  ['another question', { ...backend, tags: { query: 'a' } }, { ...backend, tags: { query: 'b' } }, 2],
  ['another place', backend, { ...backend, caller: 'CoinEndpoint' }, 2],
  ...[SentryDomain.Transaction, SentryDomain.FirmwareUpdate].map((domain): (typeof failures)[number] => [
    domain,
    { ...backend, domain },
    { ...backend, domain },
    20,
  ]),
  [
    'a developer’s test',
    { ...backend, caller: 'TestSentryScreen' },
    { ...backend, caller: 'TestSentryScreen' },
    20,
  ],
];

test.each(failures)('what fails again and again is reported once an hour: %s', (_, first, second, sent) => {
  const clock = vi.spyOn(performance, 'now').mockReturnValue(0);
  const captureException = vi.fn(() => '');
  // Only the two scope methods that captureError uses.
  const scope = { setTags() {}, setExtras() {} } as unknown as Scope;
  const client = createReportClient(
    { captureException, captureMessage: () => '', setTags() {}, withScope: act => act(scope) },
    () => {},
  );
  const failTenTimes = () => {
    for (let turn = 0; turn < 10; turn += 1) {
      // The error text is the same throughout, so only the options can tell failures apart.
      for (const options of [first, second]) client.captureError(new Error('request failed'), options);
    }
  };
  failTenTimes();
  clock.mockReturnValue(HOUR - 1);
  // One millisecond before the hour, repetitions must still be dropped. Cases that send each time
  // are left out, as they would add 20 more.
  if (sent < 20) failTenTimes();
  expect(captureException).toHaveBeenCalledTimes(sent);
  // The age is now exactly HOUR, which counts as expired, so each failure is sent once more: 1
  // becomes 2, and 2 becomes 4.
  clock.mockReturnValue(HOUR);
  failTenTimes();
  expect(captureException).toHaveBeenCalledTimes(2 * sent);
});
