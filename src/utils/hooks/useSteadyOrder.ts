import { useMemo, useState } from 'react';

const toPlaces = <T>(items: readonly T[], keyOf: (item: T) => string): ReadonlyMap<string, number> =>
  new Map(items.map((item, place) => [keyOf(item), place]));

/**
 * Rows keep the places that they had first, because the one under a finger could become another one. New rows come last.
 * Another `subject` takes over today's order.
 */
export function useSteadyOrder<T>(items: readonly T[], keyOf: (item: T) => string, subject = ''): T[] {
  const [kept, setKept] = useState(() => ({ subject, places: toPlaces(items, keyOf) }));
  // Before the first rows are loaded, there is no order to keep.
  const isKept = kept.subject === subject && (kept.places.size > 0 || !items.length);
  const current = useMemo(
    () => (isKept ? kept : { subject, places: toPlaces(items, keyOf) }),
    [isKept, kept, subject, items, keyOf],
  );
  if (current !== kept) setKept(current);
  const { places } = current;
  return useMemo(() => {
    const placeOf = (item: T) => places.get(keyOf(item)) ?? places.size;
    return [...items].sort((a, b) => placeOf(a) - placeOf(b));
  }, [items, places, keyOf]);
}
