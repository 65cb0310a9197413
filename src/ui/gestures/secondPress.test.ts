/*
 * Feeds made-up touches to the double-press check and compares which ones it stops. The module
 * remembers the last touch between tests, so each test starts with a fresh first touch at (100,
 * 700), and then reports news where its case needs it.
 */
import type { GestureResponderEvent } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { isScreenReaderOn } from '@/platform/screenReader';
import { isStraySecondPress, noteNews } from './secondPress';

vi.mock('@/platform/screenReader', () => ({ isScreenReaderOn: vi.fn(() => false) }));
vi.mock('./ignoreNextPress', () => ({ ignoreNextPress: () => {} }));

let start = 0;
/** Whether a touch that comes so long after the first one is kept from what lies there. */
const keeps = (afterMs: number, pageX = 100, pageY = 700) =>
  isStraySecondPress({ nativeEvent: { timestamp: start + afterMs, pageX, pageY } } as GestureResponderEvent);

beforeEach(() => {
  // Ten seconds are well beyond the 600 ms window, so the first touch below can't pass for the
  // second press of an earlier test.
  start += 10_000;
  // Also sets the stage: a touch that is let through becomes the last one and clears any news left
  // over.
  expect(keeps(0)).toBe(false);
});

// The first case is just within both limits: 599 ms, and 20 across and 20 up make about 28.3 of
// the 30 allowed. The others each break one limit: 600 ms is no longer less than 600, and 31 is
// too far.
test.each([
  ['soon, on what is new', 599, 120, 680, true],
  ['later', 600, 100, 700, false],
  ['beside it', 100, 100, 731, false],
])('a second press %s', (_, afterMs, x, y, isKept) => {
  noteNews();
  expect(keeps(afterMs, x, y)).toBe(isKept);
});

test('whoever presses on and on is let through again', () => {
  noteNews();
  // Stopped touches don't move the starting point, so 600 is still measured from the first touch
  // and gets through. That clears the news, and 800 passes although only 200 ms have gone by.
  expect([200, 400, 600, 800].map(afterMs => keeps(afterMs))).toEqual([true, true, false, false]);
});

test('a second press on what has stayed is meant', () => {
  expect(keeps(100)).toBe(false);
});

test('a screen reader’s double press is one press', () => {
  // Once is enough: the screen reader is asked last, when news, time and place already speak for a
  // second press.
  vi.mocked(isScreenReaderOn).mockReturnValueOnce(true);
  noteNews();
  expect(keeps(100)).toBe(false);
});
