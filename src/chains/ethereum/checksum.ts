import { getAddress, isAddress } from 'ethers';

/** In the mixed case of EIP-55, as people compare it; what is no address of the chain stays as it is. */
export const toChecksumAddress = (address: string): string =>
  isAddress(address) ? getAddress(address) : address;
