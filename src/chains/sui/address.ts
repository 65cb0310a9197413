/**
 * Accepts 0x and exactly 64 hex digits, in either case.
 */
export const isSuiAddress = (address: string): boolean => /^0x[\da-f]{64}$/i.test(address);
