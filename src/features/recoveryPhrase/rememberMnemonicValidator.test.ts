/*
 * Checks the validator with a fixed shuffled order, so that each index stands for a known word.
 */
import { expect, test } from 'vitest';
import { RememberMnemonicValidator, shuffle } from './rememberMnemonicValidator';

const words = ['one', 'two', 'one', 'four'];
const shuffled = ['four', 'one', 'one', 'two'];
const create = () => new RememberMnemonicValidator(words, shuffled);

test('all words in order are right, also when two equal words are swapped', () => {
  const check = create();
  for (const index of [2, 3, 1]) check.select(index);
  expect([check.editingVerify(), check.verify()]).toEqual([true, false]);
  check.select(0);
  expect(check.verify()).toBe(true);
});

test('a wrong word stays wrong until it is removed, and the next one takes its place', () => {
  const check = create();
  // Selects "one", "four", "one", so only slot 1 is wrong.
  for (const index of [1, 0, 2]) check.select(index);
  expect(check.editingVerify()).toBe(false);
  check.unselect(1);
  expect(check.editingVerify()).toBe(true);
  // Slot 1 is now the first empty one, so "two" lands there and not at the end.
  check.select(3);
  expect(check.getEditingArray.map(pick => pick?.word)).toEqual(['one', 'two', 'one', undefined]);
  check.clear();
  expect(check.getEditingArray.some(Boolean)).toBe(false);
});

test('shuffling keeps all words', () => {
  expect(shuffle(words).sort()).toEqual([...words].sort());
  // Always swapping with index 0 gives two, one, four, one, so this can't fail by chance.
  expect(shuffle(words, () => 0)).not.toEqual(words);
});
