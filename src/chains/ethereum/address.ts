import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { secp256k1 } from '@/utils/curves/secp256k1';

/** The EIP-55 checksum: a letter is upper case where the hash has a digit of 8 or more. */
function withChecksum(digits: string): string {
  const hash = bytesToHex(keccak_256(utf8ToBytes(digits)));
  return `0x${digits.replace(/[a-f]/g, (digit, at: number) => ((hash[at] ?? '') > '7' ? digit.toUpperCase() : digit))}`;
}

export function toEvmAddress(publicKey: Uint8Array): string {
  const point = secp256k1.Point.fromBytes(publicKey).toBytes(false);
  return withChecksum(bytesToHex(keccak_256(point.subarray(1)).subarray(-20)));
}

/** Valid if it is all lower case, all upper case, or has the right EIP-55 checksum. */
export function isEvmAddress(address: string): boolean {
  const digits = /^0x([\da-f]{40})$/i.exec(address)?.[1];
  if (!digits) return false;
  const lowerCase = digits.toLowerCase();
  return digits === lowerCase || digits === digits.toUpperCase() || address === withChecksum(lowerCase);
}
