import { useMemo } from 'react';
import { createSearch, type Searched } from './searchList';

/**
 * The items that fit the text, in the order of the list; all of them without a text. The results of `SearchBar` only
 * change with the text: what is added or changed during a search would be missing.
 */
export function useFoundItems<T extends Searched>(
  list: readonly T[],
  fields: readonly string[],
  text: string,
): readonly T[] {
  const names = fields.join();
  const search = useMemo(() => createSearch(list, names.split(',')), [list, names]);
  return useMemo(() => {
    if (!text) return list;
    const found = new Set(search(text));
    return list.filter(item => found.has(item));
  }, [list, search, text]);
}
