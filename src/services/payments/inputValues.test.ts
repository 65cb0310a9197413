/*
 * Checks that the notes about signed payments outlive a restart and hold no plain values.
 */
import { expect, test, vi } from 'vitest';
import { stubLocalStorage } from '../../../tools/testing/localStorage';

test('after a restart, a payment is still only signed for the values that were told first', async () => {
  const storage = stubLocalStorage();
  const ask = async (values: string) => {
    // Drops the loaded module, so that each question has to rely on storage alone.
    vi.resetModules();
    return (await import('./inputValues')).inputValues.areAsBefore('bc1', 'one payment', values);
  };
  expect([await ask('60 21'), await ask('41 40'), await ask('60 21')]).toEqual([true, false, true]);
  expect(JSON.stringify(storage.getItem('sync:payments.inputValues'))).not.toContain('60 21');
});
