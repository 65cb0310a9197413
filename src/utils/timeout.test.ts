import { expect, test } from 'vitest';
import { timeout } from './timeout';

test('a promise fails with "Timeout" after its time', async () => {
  await expect(timeout(new Promise(() => {}), 5)).rejects.toThrow('Timeout');
  await expect(timeout(Promise.resolve(1), 5)).resolves.toBe(1);
});
