/**
 * The text form of an account's public key: Base58Check over the 78 bytes that BIP-32 lays down. Common libraries
 * refuse a key that is no point of secp256k1; accounts of Ed25519 chains keep "00" and their key here, so this codec
 * leaves the point unchecked.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';

const base58check = createBase58check(sha256);

/** "xpub", then depth, parent and child number, which aren't used. */
const HEADER = hexToBytes(`0488b21e${'00'.repeat(9)}`);

export interface AccountKey {
  /** 33 bytes in hex. */
  publicKey: string;
  chainCode: string;
}

/** Accepts all forms that cards return: compressed, uncompressed, or 32 bytes of Ed25519. */
function toCompressed(publicKey: string): Uint8Array {
  const key = hexToBytes(publicKey);
  if (key.length === 32) return concatBytes(new Uint8Array(1), key);
  if (key.length === 65)
    return concatBytes(Uint8Array.of(2 + ((key[64] as number) & 1)), key.subarray(1, 33));
  return key;
}

export function encodeExtendedKey({ publicKey, chainCode }: AccountKey): string {
  const bytes = concatBytes(HEADER, hexToBytes(chainCode), toCompressed(publicKey));
  if (bytes.length !== 78) throw new Error(`encodeExtendedKey >>> ${bytes.length} bytes instead of 78`);
  return base58check.encode(bytes);
}

export function decodeExtendedKey(extendedKey: string): AccountKey {
  const bytes = base58check.decode(extendedKey);
  if (bytes.length !== 78) throw new Error(`decodeExtendedKey >>> ${bytes.length} bytes instead of 78`);
  return { chainCode: bytesToHex(bytes.subarray(13, 45)), publicKey: bytesToHex(bytes.subarray(45)) };
}

/** Whether two texts have the same key: some also tell its place in the tree. A damaged one is no other's. */
export function isSameExtendedKey(one: string, other: string): boolean {
  try {
    const [key, otherKey] = [decodeExtendedKey(one), decodeExtendedKey(other)];
    return key.publicKey === otherKey.publicKey && key.chainCode === otherKey.chainCode;
  } catch {
    return false;
  }
}
