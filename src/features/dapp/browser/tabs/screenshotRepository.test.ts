import { expect, test } from 'vitest';
import { getScreenshotRepository } from './screenshotRepository';

const viewOf = (picture: string) => ({ capture: async () => picture });

test('a tab has one picture, the latest, until it is deleted', async () => {
  const pictures = getScreenshotRepository();
  const path = await pictures.safeCaptureAndSave(viewOf('data:image/png;base64,AAAA'), 'tab');
  expect(await pictures.safeCaptureAndSave(viewOf('BBBB'), 'tab')).toBe(path);
  expect(await pictures.safeCaptureAndSave(viewOf('CCCC'), 'other')).not.toBe(path);
  expect(await pictures.safeCheckAndReadFile(path)).toBe('data:image/jpeg;base64,BBBB');

  // If a screenshot fails, the last one is kept.
  expect(await pictures.safeCaptureAndSave(viewOf(''), 'tab')).toBe('');
  expect(await pictures.safeCheckAndReadFile(path)).toBe('data:image/jpeg;base64,BBBB');
  expect([await pictures.safeDeleteFile(path), await pictures.safeDeleteFile(path)]).toEqual([true, true]);
  expect(await pictures.safeCheckAndReadFile(path)).toBe('');
});
