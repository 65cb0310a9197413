/** An address by its first and last characters, for places where nobody has to compare it. */
export function shortenAddress(address: string, first = 8, last = 6): string {
  return address.length <= first + last + 1 ? address : `${address.slice(0, first)}…${address.slice(-last)}`;
}
