import { computeAddress, hexlify, isAddress } from 'ethers';

/** With the checksum of EIP-55. */
export const toEvmAddress = (publicKey: Uint8Array): string => computeAddress(hexlify(publicKey));

/** In one case throughout, or with the right checksum. */
export const isEvmAddress = (address: string): boolean => address.startsWith('0x') && isAddress(address);
