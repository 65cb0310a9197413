/** A prefix like "bitcoincash:" is the same for all addresses of a chain. */
export const prefixOf = (address: string): string => /^[a-z]+:/.exec(address)?.[0] ?? '';

/** Shortens an address to its first and last characters. Only for places where users don't compare it. */
export function shortenAddress(whole: string, first = 8, last = 6): string {
  const address = whole.slice(prefixOf(whole).length);
  return address.length <= first + last + 1 ? address : `${address.slice(0, first)}…${address.slice(-last)}`;
}
