import Fuse from 'fuse.js';
import { lazy } from '@/utils/singleton';

export type Searched = object;

/**
 * Searches a list for a text in any of the fields, ignoring case and accents. Best matches come first. Of several
 * words, the first must match exactly and the others approximately. The index is created at the first search.
 */
export function createSearch<T extends Searched>(list: readonly T[], fields: readonly string[]) {
  const getIndex = lazy(
    () => new Fuse(list, { keys: [...fields], useExtendedSearch: true, ignoreDiacritics: true }),
  );
  // With an apostrophe, the text must be contained exactly. Copied texts often begin with a blank or a new line.
  return (text: string): T[] =>
    getIndex()
      .search(`'${text.trim()}`)
      .map(({ item }) => item);
}

export function pickFields<T extends Searched>(item: T, fields: readonly string[]): Partial<T> {
  return Object.fromEntries(Object.entries(item).filter(([name]) => fields.includes(name))) as Partial<T>;
}
