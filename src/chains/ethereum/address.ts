import { computeAddress, hexlify } from 'ethers';

/** With the checksum of EIP-55. */
export const toEvmAddress = (publicKey: Uint8Array): string => computeAddress(hexlify(publicKey));
