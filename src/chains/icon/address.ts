/*
 * Derives ICON account addresses from public keys and checks the form of addresses.
 */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { sha3_256 } from '@noble/hashes/sha3.js';
import { bytesToHex } from '@noble/hashes/utils.js';

/** "hx" marks an account, "cx" a contract. */
export function toIconAddress(publicKey: Uint8Array): string {
  // The hash covers both coordinates without the leading format byte, so a compressed key is
  // expanded first.
  const point = secp256k1.Point.fromBytes(publicKey).toBytes(false);
  return `hx${bytesToHex(sha3_256(point.subarray(1)).subarray(-20))}`;
}

/**
 * Accepts contracts too, unlike `isAddress` of the chain, which is for payments.
 */
export const isIconAddress = (address: string): boolean => /^(hx|cx)[\da-f]{40}$/.test(address);
