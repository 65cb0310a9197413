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

export function undefinedToNull<T>(value: T | undefined): T | null {
  return value === undefined ? null : value;
}

/** Equal in content: records and lists member by member, everything else by identity. */
export function isDeepEqual(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false;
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
