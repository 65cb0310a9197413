/** 32 bytes. The chain's own accounts, 0x0 to 0xf, are written short. */
export const isAptosAddress = (address: string): boolean => /^0x([\da-f]{64}|[\da-f])$/i.test(address);
