/*
 * Checks the text and font size for a room of 155 by 44: one line at 16, or two at 11 if the
 * amount is long.
 */
import { expect, test } from 'vitest';
import { fitLabel } from './fitLabel';

test.each([
  ['Send 0.25 ETH', 'Send 0.25\u00a0ETH', 16],
  // Its direction marks take no room.
  ['\u2068إرسال\u2069\u200f \u20680.25 ETH\u2069', '\u2068إرسال\u2069\u200f \u20680.25\u00a0ETH\u2069', 16],
  ['Send 1.498951234567890123 ETH', 'Send\n1.498951234567890123\u00a0ETH', 11],
])('“%s” fills the button', (label, text, fontSize) => {
  expect(fitLabel(label, { width: 155, height: 44 })).toMatchObject({ text, style: { fontSize } });
});
