/** Normalizes call data and numbers from outside, so that what is shown and what is signed can't differ. */

/** 2^256 - 1 has 78 digits. */
const MAX_DIGITS = 78;

/** Returns lower-case hex with "0x" and whole bytes: later comparisons are case-sensitive. Throws on anything else. */
export function toCallData(data?: string): string | undefined {
  if (data === undefined || data === null || data === '') return undefined;
  if (typeof data !== 'string' || !/^0x([\da-f]{2})*$/i.test(data))
    throw new Error('toCallData: the call data is no hexadecimal text of whole bytes');
  return data.toLowerCase();
}

/** Accepts a whole number, decimal or hexadecimal with "0x". Undefined if absent; throws on anything else. */
export function readQuantity(value: unknown, name: string): string | undefined {
  if (value === undefined || value === null) return undefined;
  const text = typeof value === 'number' ? String(value) : value;
  if (typeof text !== 'string' || text.length > MAX_DIGITS || !/^(0x[\da-f]+|\d+)$/i.test(text))
    throw new Error(`readQuantity: ${name} is no number`);
  return text;
}
