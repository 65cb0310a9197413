import { WebStorage } from '@/platform/keyValueStore/webStorage';
import type { AsyncStore } from './asyncStore';

const storage = new WebStorage('async:');

export const asyncStore: AsyncStore = {
  getItem: async key => storage.get(key) ?? null,
  setItem: async (key, value) => storage.set(key, value),
  removeItem: async key => storage.remove(key),
  getAllKeys: async () => storage.keys(),
};
