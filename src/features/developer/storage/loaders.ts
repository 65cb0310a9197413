/*
 * Reads two key-value stores into lists of entries and writes edits back. Both hooks keep a
 * snapshot in React state, so each change to a store is followed by a new load that makes it
 * visible. The asynchronous hook leaves the first load to its caller; the synchronous one loads by
 * itself.
 */
import { useCallback, useEffect, useState } from 'react';
import { asyncStore } from '@/platform/asyncStore';
import { getMmkv } from '@/platform/keyValueStore';
import type { StoredItem } from './items';

export function useLoadAsyncStorageData() {
  const [data, setData] = useState<StoredItem[]>([]);
  const loadData = useCallback(async () => {
    const keys = await asyncStore.getAllKeys();
    // The state is set once, after all values have arrived, so a single failed read rejects the
    // whole load and keeps the former list.
    setData(await Promise.all(keys.map(async key => ({ key, value: await asyncStore.getItem(key) }))));
  }, []);
  const update = useCallback(
    async (key: string, text = '') => {
      await asyncStore.setItem(key, text);
      await loadData();
    },
    [loadData],
  );
  return { data, loadData, update };
}

export const DATA_TYPES = ['string', 'number', 'boolean'] as const;
export type DataType = (typeof DATA_TYPES)[number];

export function readValue(key: string, dataType: DataType): StoredItem['value'] {
  const store = getMmkv();
  switch (dataType) {
    case 'string':
      return store.getString(key);
    case 'number':
      return store.getNumber(key);
    case 'boolean':
      return store.getBoolean(key);
    default:
      throw new Error(`getValueAndValueType >>> unsupported dataType:${dataType}`);
  }
}

export function parseValue(text: string, dataType: DataType): string | number | boolean {
  if (dataType === 'number') return Number.parseFloat(text);
  // Anything but 'true', in whatever case, becomes false, so 'yes' is false too.
  return dataType === 'boolean' ? text.toLowerCase() === 'true' : text;
}

/** Loads the synchronous storage and reads each value as the selected type. */
export function useLoadMmkvData(dataType: DataType) {
  const [data, setData] = useState<StoredItem[]>([]);
  const loadData = useCallback(() => {
    const keys = getMmkv().getAllKeys();
    setData(keys.map(key => ({ key, value: readValue(key, dataType) })));
  }, [dataType]);
  // `loadData` changes its identity only with `dataType`, so this runs on mount and then reads all
  // keys again whenever another type is selected.
  useEffect(loadData, [loadData]);
  return {
    data,
    loadData,
    deleteKey(key: string) {
      getMmkv().remove(key);
      loadData();
    },
    update(key: string, text: string) {
      getMmkv().set(key, parseValue(text, dataType));
      loadData();
    },
  };
}
