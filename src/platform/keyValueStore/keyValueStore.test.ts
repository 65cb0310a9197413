/*
 * Makes the storage refuse writes and then accept them again: `set` must keep a refused value
 * readable and tell the listener, `save` must throw, and a later `set` must reach the storage.
 */
import { expect, test, vi } from 'vitest';
import { stubLocalStorage } from '../../../tools/testing/localStorage';
import { getMmkv } from '.';

test('on a full disk, notes last until the application ends, and what has to outlive it is refused', () => {
  const storage = stubLocalStorage();
  const store = getMmkv();
  store.set('seen', 1);
  const write = vi.spyOn(storage, 'setItem').mockImplementation(() => {
    throw new Error('The disk is full');
  });
  // Reads during the call, so its results show what the store held when it told the listener.
  const listener = vi.fn(() => store.getNumber('seen'));
  store.subscribe('seen', listener);
  store.set('seen', 2);
  expect(listener).toHaveLastReturnedWith(2);
  expect(() => store.save('seen', 3)).toThrow('full');
  write.mockRestore();
  store.set('seen', 4);
  expect([listener.mock.results.at(-1)?.value, storage.getItem('sync:seen')]).toEqual([4, '4']);
});
