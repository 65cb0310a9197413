/** What strangers write as call data and numbers, read in one way by all that show it and all that sign it. */

/** 2^256 - 1 has 78 digits. */
const MAX_DIGITS = 78;

/** "0x" and whole bytes, in lower case: what reads it compares letter for letter. Throws on anything else. */
export function toCallData(data?: string): string | undefined {
  if (data === undefined || data === null || data === '') return undefined;
  if (typeof data !== 'string' || !/^0x([\da-f]{2})*$/i.test(data))
    throw new Error('toCallData: the call data is no hexadecimal text of whole bytes');
  return data.toLowerCase();
}

/** A whole number, decimal or hexadecimal with "0x", as it was written. Nothing for what is absent; throws on the rest. */
export function readQuantity(value: unknown, name: string): string | undefined {
  if (value === undefined || value === null) return undefined;
  const text = typeof value === 'number' ? String(value) : value;
  if (typeof text !== 'string' || text.length > MAX_DIGITS || !/^(0x[\da-f]+|\d+)$/i.test(text))
    throw new Error(`readQuantity: ${name} is no number`);
  return text;
}
