/*
 * Runs the shared cache against the real key-value store, with a fake clock in place of waiting.
 * Each test starts without a stored entry and at time 0, then moves the clock or writes a raw
 * entry to steer whether a reply comes from the store or from the call.
 */
import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';
import { getMmkv } from '@/platform/keyValueStore';
import { getAPICache } from './apiCache';

const storageKey = 'market.popularCoins';
const cache = getAPICache();
const answer = (value: string) => async () => value;
const fail = async () => {
  throw new Error('no network');
};

beforeEach(() => {
  getMmkv().remove(storageKey);
  vi.useFakeTimers({ now: 0 });
});

test('a fresh cached reply is used without a request, an old one only when the request fails', async () => {
  await cache.fetchWithCache({ schema: v.string(), apiCall: answer('first'), storageKey });
  // Exactly 30 minutes, the default maximum: the limit itself still counts as fresh.
  vi.setSystemTime(1_800_000);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('second'), storageKey })).toBe(
    'first',
  );
  vi.setSystemTime(1_800_001);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: fail, storageKey })).toBe('first');
  // The failed call left the old timestamp in place, so the entry is still too old and a request
  // goes out.
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('second'), storageKey })).toBe(
    'second',
  );
  // The clock was ahead when this answer was kept.
  vi.setSystemTime(0);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('third'), storageKey })).toBe(
    'third',
  );
});

test('who asks while a call is running shares it', async () => {
  const apiCall = vi.fn(answer('one'));
  const ask = () => cache.fetchWithCache({ schema: v.string(), apiCall, storageKey });
  // Both first wait for the store. The one that resumes first registers its call before the other
  // looks for a running one.
  expect(await Promise.all([ask(), ask()])).toEqual(['one', 'one']);
  expect(apiCall).toHaveBeenCalledOnce();
});

test('a forced refresh always sends a request, and falls back to the cache', async () => {
  await cache.fetchWithCache({ schema: v.string(), apiCall: answer('first'), storageKey });
  // At age 0 the entry would pass even with a maxAge of 0, so the clock has to move on.
  vi.setSystemTime(1);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: fail, storageKey, maxAge: 0 })).toBe(
    'first',
  );
  expect(
    await cache.fetchWithCache({ schema: v.string(), apiCall: answer('new'), storageKey, maxAge: 0 }),
  ).toBe('new');
});

test('an entry that was cut off counts as missing', async () => {
  getMmkv().set(storageKey, '{"value":');
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('new'), storageKey })).toBe('new');
});

test('a cached reply that no longer fits its schema is ignored', async () => {
  // Its age is 0, so only the schema can rule it out.
  getMmkv().set(storageKey, JSON.stringify({ value: { older: 'form' }, updatedAt: 0 }));
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('new'), storageKey })).toBe('new');
});

test('without a cached reply, the error reaches the caller', async () => {
  await expect(cache.fetchWithCache({ schema: v.string(), apiCall: fail, storageKey })).rejects.toThrow(
    'no network',
  );
});
