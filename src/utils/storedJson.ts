import { type GenericSchema, safeParse } from 'valibot';

/**
 * Reads JSON that was stored. A text that was cut off counts as missing, and so does one that holds another kind of value: one
 * odd entry mustn't stop what is read with it.
 *
 * @param schema what its readers rely on
 */
export function readStoredJson<T>(text: string | null | undefined, missing: T, schema?: GenericSchema): T {
  if (!text) return missing;
  try {
    const value: unknown = JSON.parse(text);
    const isExpected =
      typeof value === 'object' && !!value && Array.isArray(value) === Array.isArray(missing);
    const read = isExpected && schema ? safeParse(schema, value) : { success: isExpected, output: value };
    if (read.success) return read.output as T;
  } catch {}
  console.warn(`readStoredJson >>> a stored text of ${text.length} characters can't be read`);
  return missing;
}
