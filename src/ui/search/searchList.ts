import Fuse from 'fuse.js';
import { lazy } from '@/utils/singleton';

export type Searched = object;

/**
 * Finds the items of a list that hold a text in one of the fields, whatever its case, the best ones first. Of several
 * words the first must stand in the field as it is typed, the others nearly so. The index is built on the first search.
 */
export function createSearch<T extends Searched>(list: readonly T[], fields: readonly string[]) {
  const getIndex = lazy(() => new Fuse(list, { keys: [...fields], useExtendedSearch: true }));
  // The apostrophe asks the index for plain inclusion.
  return (text: string): T[] =>
    getIndex()
      .search(`'${text}`)
      .map(({ item }) => item);
}

/** An item reduced to some of its fields. */
export function pickFields<T extends Searched>(item: T, fields: readonly string[]): Partial<T> {
  return Object.fromEntries(Object.entries(item).filter(([name]) => fields.includes(name))) as Partial<T>;
}
