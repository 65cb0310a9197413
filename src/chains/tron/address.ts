/*
 * Derives a Tron address from a public key, and tells whether a text is an address of the main
 * network.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { base58check, MAIN_NETWORK, pubKeyToAddress } from 'coin-packages/tron/address';

export const toTronAddress = (publicKey: Uint8Array): string => pubKeyToAddress(bytesToHex(publicKey));

export function isTronAddress(address: string): boolean {
  try {
    const bytes = base58check.decode(address);
    return bytes.length === 21 && bytes[0] === MAIN_NETWORK;
  } catch {
    // The decoder throws on a malformed text or a wrong checksum, which here simply means no.
    return false;
  }
}
