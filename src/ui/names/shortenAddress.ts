/** What all addresses of a chain begin with: "bitcoincash:", or "cosmos1" (BIP 173). */
export const prefixOf = (address: string): string =>
  /^[a-z]+(:|1(?=[02-9ac-hj-np-z]{38,}$))/.exec(address)?.[0] ?? '';

/** How many characters tell an address from others of its chain. */
const OWN = 5;

/** Shortens an address to its first and last characters. Only for places where users don't compare it. */
export function shortenAddress(whole: string, first = 8, last = 6): string {
  const prefix = prefixOf(whole);
  const address = prefix.endsWith(':') ? whole.slice(prefix.length) : whole;
  const start = address === whole ? Math.max(first, prefix.length + OWN) : first;
  return address.length <= start + last + 1 ? address : `${address.slice(0, start)}…${address.slice(-last)}`;
}
