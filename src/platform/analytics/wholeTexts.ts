import { asyncStore } from '@/platform/asyncStore';
import { readStoredJson } from '@/utils/storedJson';

/** What the library stores as JSON, by the end of the key. */
const MISSING: [RegExp, object][] = [
  [/_QUEUE$/, []],
  [/_(SUPER_PROPERTIES|TIME_EVENTS)$/, {}],
];

/** Our asynchronous store for the library, which can't start with a text that was cut off: it then begins a new one. */
export const wholeTexts = {
  async getItem(key: string): Promise<string | null> {
    const text = await asyncStore.getItem(key);
    const [, missing] = MISSING.find(([end]) => end.test(key)) ?? [];
    return text && missing ? JSON.stringify(readStoredJson(text, missing)) : text;
  },
  setItem: (key: string, value: string) => asyncStore.setItem(key, value),
  removeItem: (key: string) => asyncStore.removeItem(key),
};
