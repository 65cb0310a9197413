/** An argument of a contract call: a number, or an address. */
export const word = (value: bigint | number | string): string =>
  (typeof value === 'string' ? value.toLowerCase().replace(/^0x/, '') : value.toString(16)).padStart(64, '0');
