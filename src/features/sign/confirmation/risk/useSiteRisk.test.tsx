/*
 * Counts the seconds at which a failing site check is repeated, on fake timers and with a detector
 * whose every answer carries a failure.
 */
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { getPhishingDetector, initPhishingDetector } from '@/services/risk/phishingDetector';
import { getStore } from '@/state/store';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';
import { useSiteRisk } from './useDetectWebsiteRiskUseCase';

test('the public lists of sites that steal are asked for again soon, and then once a minute', async () => {
  vi.useFakeTimers();
  initPhishingDetector();
  const begunAt = Date.now();
  const askedAt: number[] = [];
  vi.spyOn(getPhishingDetector(), 'check').mockImplementation(async url => {
    askedAt.push((Date.now() - begunAt) / SECOND);
    await delay(SECOND);
    return { url, isPhishing: false, failure: new Error('503') };
  });
  renderHook(() => useSiteRisk({ webUrl: 'https://dexter.example' }, 'dexter'), {
    wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider>,
  });
  for (let second = 0; second < 150; second += 1) await act(() => vi.advanceTimersByTimeAsync(SECOND));
  // Each check takes a second. Asked at 0 and answered at 1, it is repeated 3 seconds later, at 4.
  // That one is answered at 5, and from then on a minute passes after each answer: 65, then 126.
  expect(askedAt).toEqual([0, 4, 65, 126]);
  vi.useRealTimers();
});
