/*
 * The browser's store, with the same interface as the phones'.
 */
import { WebStorage } from '@/platform/keyValueStore/webStorage';
import { nameRefusals } from './asyncStore';

const storage = new WebStorage('async:');

/**
 * `async` turns an exception in `set` into a rejection, which `nameRefusals` can catch.
 */
export const asyncStore = nameRefusals({
  getItem: async key => storage.get(key) ?? null,
  setItem: async (key, value) => storage.set(key, value),
  removeItem: async key => storage.remove(key),
  getAllKeys: async () => storage.keys(),
});
