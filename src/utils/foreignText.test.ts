/*
 * Checks that hidden characters become visible codes while joiners in Persian and emojis survive,
 * and how names and messages are limited in size.
 */
import { expect, test } from 'vitest';
import { foreignMessage, foreignText } from './foreignText';

test.each([
  ['a turned text', 'pay \u202e000,1\u202c USDT', 'pay [U+202E]000,1[U+202C] USDT'],
  ['hidden letters', 'US\u200bD\u00adT\ufeff', 'US[U+200B]D[U+00AD]T'],
  ['several lines', ' Uni\n\n\tversal\u00a0 ', 'Uni versal'],
  ['control characters', 'a\u0000b\u001b[31m', 'a[U+0000]b[U+001B][31m'],
  ['half a character', 'a\ud83d', 'a[U+D83D]'],
  [
    'joiners where they belong',
    'می\u200cخواهم 👩\u200d🚀 ❤\ufe0f\u200d🔥',
    'می\u200cخواهم 👩\u200d🚀 ❤\ufe0f\u200d🔥',
  ],
  ['joiners where they hide', 'US\u200dDC', 'US[U+200D]DC'],
])('shows %s', (_, text, shown) => expect(foreignText(text)).toBe(shown));

test('a long name is cut between characters', () => {
  // Nine rockets are 18 UTF-16 units. The first cut keeps 16, which is eight rockets and still
  // over the limit of 4, so three and the ellipsis remain.
  expect(foreignText('🚀'.repeat(9), 4)).toBe('🚀🚀🚀…');
  expect(foreignText('🚀'.repeat(4), 4)).toBe('🚀🚀🚀🚀');
});

test('a message keeps its lines and all of its words, and nothing is pushed out of sight', () => {
  // The 60 blank lines shrink to one, and the 400 spaces after "pay" to eight.
  const message = `Sign in\r\n  as Maya\n${' \n'.repeat(60)}and pay${' '.repeat(400)}\u202e1\n`;
  expect(foreignMessage(message)).toBe('Sign in\n  as Maya\n\nand pay        [U+202E]1');
  // Indentation up to 24 spaces is kept, so 12 stay 12 and 400 become 24.
  const indented = (width: number) => `{\n${' '.repeat(width)}"price": 1`;
  expect(foreignMessage(indented(12))).toBe(indented(12));
  expect(foreignMessage(indented(400))).toBe(indented(24));
});
