/*
 * Checks `countLines` with words of nine letters, each of which takes a bit over half a line.
 */
import { expect, test } from 'vitest';
import { countLines } from './textWidth';

test('a word that doesn’t fit in the rest of its line begins the next one, and only a longer one is broken', () => {
  const word = 'x'.repeat(9);
  expect(countLines(`${word} ${word} ${word}`, 10, 100)).toBe(3);
  expect(countLines(word.repeat(3), 10, 100)).toBe(2);
});
