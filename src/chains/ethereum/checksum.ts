import { getAddress, isAddress } from 'ethers';
import { LruCache } from '@/utils/cache';

/** Cached, because lists show the same addresses repeatedly, and each one needs two hashes. */
const known = new LruCache<string, string>({ cacheSize: 500, logPrefix: 'toChecksumAddress' });

/** The EIP-55 form. Anything that is no EVM address is returned unchanged. */
export function toChecksumAddress(address: string): string {
  const checked = known.get(address) ?? (isAddress(address) ? getAddress(address) : address);
  known.set(address, checked);
  return checked;
}
