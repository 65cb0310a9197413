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

test('a young answer is served without a call, an old one only when the call fails', async () => {
  await cache.fetchWithCache({ schema: v.string(), apiCall: answer('first'), storageKey });
  vi.setSystemTime(1_800_000);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('second'), storageKey })).toBe(
    'first',
  );
  vi.setSystemTime(1_800_001);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: fail, storageKey })).toBe('first');
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('second'), storageKey })).toBe(
    'second',
  );
  // The clock was ahead when this answer was kept.
  vi.setSystemTime(0);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('third'), storageKey })).toBe(
    'third',
  );
});

test('a forced refresh asks anew and still falls back', async () => {
  await cache.fetchWithCache({ schema: v.string(), apiCall: answer('first'), storageKey });
  vi.setSystemTime(1);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: fail, storageKey, maxAge: 0 })).toBe(
    'first',
  );
  expect(
    await cache.fetchWithCache({ schema: v.string(), apiCall: answer('new'), storageKey, maxAge: 0 }),
  ).toBe('new');
});

test('an unreadable entry fails one call, not all later ones', async () => {
  getMmkv().set(storageKey, '{"value":');
  await expect(
    cache.fetchWithCache({ schema: v.string(), apiCall: answer('new'), storageKey }),
  ).rejects.toThrow(SyntaxError);
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('new'), storageKey })).toBe('new');
});

test('what can’t be read any more counts as nothing', async () => {
  getMmkv().set(storageKey, JSON.stringify({ value: { older: 'form' }, updatedAt: 0 }));
  expect(await cache.fetchWithCache({ schema: v.string(), apiCall: answer('new'), storageKey })).toBe('new');
});

test('without an entry, the failure reaches the caller', async () => {
  await expect(cache.fetchWithCache({ schema: v.string(), apiCall: fail, storageKey })).rejects.toThrow(
    'no network',
  );
});
