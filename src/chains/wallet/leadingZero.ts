/** Older wallets show some addresses as numbers, without a zero in front. Unchanged if none is missing. */
export const addLeadingZero = (address: string): string =>
  /^0x[\da-f]{63}$/i.test(address) ? address.replace('0x', '0x0') : address;
