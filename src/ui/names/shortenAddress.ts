/** "bitcoincash:" and the like stand before every address of a chain, and tell nobody which one it is. */
export const prefixOf = (address: string): string => /^[a-z]+:/.exec(address)?.[0] ?? '';

/** An address by its first and last characters, for places where nobody has to compare it. */
export function shortenAddress(whole: string, first = 8, last = 6): string {
  const address = whole.slice(prefixOf(whole).length);
  return address.length <= first + last + 1 ? address : `${address.slice(0, first)}…${address.slice(-last)}`;
}
