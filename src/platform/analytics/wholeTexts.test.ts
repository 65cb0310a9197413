/*
 * Checks that a JSON text that was cut off is read as an empty list or object, while whole texts
 * and other keys come back unchanged.
 */
import { expect, test } from 'vitest';
import { asyncStore } from '@/platform/asyncStore';
import { wholeTexts } from './wholeTexts';

test.each([
  ['A_/track/_QUEUE', '[{"event":"a"},{"ev', '[]'],
  ['A_/track/_QUEUE', '[{"event":"a"}]', '[{"event":"a"}]'],
  ['A_SUPER_PROPERTIES', '{"card":', '{}'],
  ['A_DEVICE_ID', '{not JSON', '{not JSON'],
])('the analytics client reads from %s with %s: %s', async (key, stored, read) => {
  await asyncStore.setItem(key, stored);
  expect(await wholeTexts.getItem(key)).toBe(read);
});
