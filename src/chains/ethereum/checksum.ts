import { getAddress, isAddress } from 'ethers';

/** The EIP-55 form. Anything that is no EVM address is returned unchanged. */
export const toChecksumAddress = (address: string): string =>
  isAddress(address) ? getAddress(address) : address;
