/** Checks for missing values, and functions for plain objects. */
export const ObjectUtils = {
  /** Returns the value, or throws the message if it's missing. */
  checkNotNull<T>(value: T, message: string): NonNullable<T> {
    return checkNotNil(value, message);
  },

  /** Returns the value, or throws the message if it's `null` or `undefined`. */
  checkNotNil,

  /** A copy without functions, which can be put into the store. */
  removeFunction<T extends object>(record: T | undefined): Partial<T> {
    const entries = Object.entries(record ?? {}).filter(([, value]) => typeof value !== 'function');
    return Object.fromEntries(entries) as Partial<T>;
  },
};

function checkNotNil<T>(value: T, message: string): NonNullable<T> {
  if (value === null || value === undefined) throw new Error(message);
  return value;
}

/** Compares objects and lists by their content, dates by their time, and everything else by identity. */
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
 * Returns `next`, but with every unchanged part taken from `previous`. Unchanged items keep their identity, so a list
 * only renders the rows that have changed.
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
