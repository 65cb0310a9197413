import { describe, expect, test, vi } from 'vitest';
import { ActionEventName, ViewedEventName } from './eventNames.table';
import { CompositeEventTracker, type TrackedEvent } from './eventTracker';
import { TrackEventLimiter } from './trackEventLimiter';

describe('tracked parameters', () => {
  test.each([
    ['a page without a name is left out', { from_page: { name: '' }, symbol: 'ETH' }, { symbol: 'ETH' }],
    ['a page with a name stays', { from_page: { name: 'wallet' } }, { from_page: { name: 'wallet' } }],
    [
      'values that say nothing are left out',
      { a: '', b: null, c: undefined, d: 0, e: false },
      { d: 0, e: false },
    ],
  ])('%s', (_, properties, seen) => {
    const track = vi.fn<(event: TrackedEvent) => void>();
    const composite = new CompositeEventTracker();
    composite.addTracker({ track, setTrackUser() {}, setProperty() {}, release() {} });
    composite.track({ name: ViewedEventName.WALLET_VIEW, properties });
    expect(track.mock.calls[0]?.[0].properties).toStrictEqual(seen);
  });
});

test('an event of one card passes once a minute', () => {
  vi.useFakeTimers();
  const limiter = new TrackEventLimiter();
  const event = { eventName: ActionEventName.REPAIR_CARD_START, cardId: 'QDU1' };
  limiter.record(event);
  vi.advanceTimersByTime(59_999);
  expect(limiter.canTrackEvent(event)).toBe(false);
  expect(limiter.canTrackEvent({ ...event, cardId: 'QDU2' })).toBe(true);
  vi.advanceTimersByTime(1);
  expect(limiter.canTrackEvent(event)).toBe(true);
  vi.useRealTimers();
});
