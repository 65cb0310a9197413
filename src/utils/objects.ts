/** The guards on required values, and small functions over plain records. */
export const ObjectUtils = {
  /** The value itself; throws the caller's message for `null`. */
  checkNotNull<T>(value: T, message: string): NonNullable<T> {
    return checkNotNil(value, message);
  },

  /** The value itself; throws the caller's message for `null` and `undefined`. */
  checkNotNil,

  /** A copy without the entries that hold functions: plain data that a store can keep. */
  removeFunction<T extends object>(record: T | undefined): Partial<T> {
    const entries = Object.entries(record ?? {}).filter(([, value]) => typeof value !== 'function');
    return Object.fromEntries(entries) as Partial<T>;
  },
};

function checkNotNil<T>(value: T, message: string): NonNullable<T> {
  if (value === null || value === undefined) throw new Error(message);
  return value;
}

/** Equal in content: records and lists member by member, dates by their time, everything else by identity. */
export function isDeepEqual(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false;
  if (a instanceof Date || b instanceof Date) {
    return a instanceof Date && b instanceof Date && a.getTime() === b.getTime();
  }
  if (Array.isArray(a) !== Array.isArray(b)) return false;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(
      key =>
        key in b && isDeepEqual((a as Record<string, unknown>)[key], (b as Record<string, unknown>)[key]),
    )
  );
}

/**
 * `next`, with every part that equals its counterpart in `previous` replaced by that counterpart. What did not
 * change keeps its identity, so a list redraws only the rows that did.
 */
export function reuseEqual<T>(previous: T, next: T): T {
  if (Object.is(previous, next)) return previous;
  if (typeof previous !== 'object' || typeof next !== 'object' || !previous || !next) return next;
  if (Object.getPrototypeOf(previous) !== Object.getPrototypeOf(next)) return next;
  if (Array.isArray(previous) && Array.isArray(next)) {
    const shared = next.map((item, index) =>
      index < previous.length ? reuseEqual(previous[index], item) : item,
    );
    const same = shared.length === previous.length && shared.every((item, index) => item === previous[index]);
    return (same ? previous : shared) as T;
  }
  return isDeepEqual(previous, next) ? previous : next;
}
