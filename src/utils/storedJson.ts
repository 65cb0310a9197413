/**
 * Reads JSON that was stored. A text that was cut off counts as missing, and so does one that holds another kind of value: one
 * odd entry mustn't stop what is read with it.
 */
export function readStoredJson<T>(text: string | null | undefined, missing: T): T {
  if (!text) return missing;
  try {
    const value: unknown = JSON.parse(text);
    const isExpected = typeof value === 'object' && value && Array.isArray(value) === Array.isArray(missing);
    if (isExpected) return value as T;
  } catch {}
  console.warn(`readStoredJson >>> a stored text of ${text.length} characters can't be read`);
  return missing;
}
