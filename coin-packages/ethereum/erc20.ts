/** `transfer(address,uint256)`, the call that moves ERC-20 tokens: selector (4 bytes), recipient (32), units (32). */
export const TRANSFER_SELECTOR = '0xa9059cbb';

export const isErc20Transfer = (data?: string): data is string => !!data?.startsWith(TRANSFER_SELECTOR);

const UNITS_AT = 2 + (4 + 32) * 2;

export const decodeErc20TransferRecipient = (data: string): string =>
  `0x${data.slice(UNITS_AT - 20 * 2, UNITS_AT)}`;

/** The transferred amount, in the token's smallest unit. */
export const decodeErc20TransferUnits = (data: string): bigint =>
  BigInt(`0x${data.slice(UNITS_AT, UNITS_AT + 32 * 2)}`);
