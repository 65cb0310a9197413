/*
 * Checks when an unfocused page takes over the focused page's offset, with both limits at the
 * header height.
 */
import { expect, test } from 'vitest';
import { followedOffset } from './scrollSync';

test.each([
  [100, 50, 100],
  [100, 300, undefined],
  [100, 240, 100],
  [240, 50, undefined],
  [0, 0, 0],
])('under a header of 240, the focused page at %d takes one at %d to %s', (focused, own, target) => {
  expect(followedOffset(focused, own, 240)).toBe(target);
});
