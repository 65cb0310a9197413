export const removeHex0x = (text: string): string => (text.startsWith('0x') ? text.slice(2) : text);

/** A number as whole bytes in lower-case hex, at least `bytes` of them. */
export function numberToHex(value: number, bytes = 1): string {
  const digits = value.toString(16);
  return digits.padStart(Math.max(bytes * 2, digits.length + (digits.length % 2)), '0');
}
