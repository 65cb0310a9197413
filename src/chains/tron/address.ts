import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';
import { toEvmAddress } from '../ethereum/address';

const MAIN_NETWORK = Uint8Array.of(0x41);
const base58check = createBase58check(sha256);

/** Ethereum's address in another text. */
export const toTronAddress = (publicKey: Uint8Array): string =>
  base58check.encode(concatBytes(MAIN_NETWORK, hexToBytes(toEvmAddress(publicKey).slice(2).toLowerCase())));

export function isTronAddress(address: string): boolean {
  try {
    const bytes = base58check.decode(address);
    return bytes.length === 21 && bytes[0] === MAIN_NETWORK[0];
  } catch {
    return false;
  }
}
