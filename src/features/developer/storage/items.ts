import { useMemo } from 'react';

export interface StoredItem {
  key: string;
  /** Undefined if there is no value of the selected type. */
  value: string | number | boolean | null | undefined;
}

export const textOf = (value: StoredItem['value']): string =>
  value === undefined || value === null ? '' : String(value);

/** Values like false and zero are ignored: only their keys can be found. */
function matches({ key, value }: StoredItem, searchText: string): boolean {
  const wanted = searchText.toLowerCase();
  return key.toLowerCase().includes(wanted) || (!!value && textOf(value).toLowerCase().includes(wanted));
}

export const filterData = <Item extends StoredItem>(items: readonly Item[], searchText: string) =>
  searchText ? items.filter(item => matches(item, searchText)) : items;

export const useFilteredData = <Item extends StoredItem>(items: readonly Item[], searchText: string) =>
  useMemo(() => filterData(items, searchText), [items, searchText]);
