/** `transfer(address,uint256)`, the call that moves ERC-20 tokens: selector (4 bytes), recipient (32), units (32). */
const TRANSFER_SELECTOR = '0xa9059cbb';

export const isErc20Transfer = (data: string): boolean => data.startsWith(TRANSFER_SELECTOR);

const UNITS_AT = 2 + (4 + 32) * 2;

/** How many of the token's smallest units a transfer moves. */
export const decodeErc20TransferUnits = (data: string): bigint =>
  BigInt(`0x${data.slice(UNITS_AT, UNITS_AT + 32 * 2)}`);
