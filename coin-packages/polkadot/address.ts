/** SS58: the network, 32 bytes of account, and a checksum of two. */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';

const CONTEXT = utf8ToBytes('SS58PRE');
/**
 * One byte of network, 32 of account and two of checksum. The checksum covers the first 33, which
 * is where KEY_END cuts.
 */
const BYTES = 35;
const KEY_END = 33;

/**
 * The hash has its full 64 bytes before it is cut to two. Asking blake2b for a shorter digest
 * would give other bytes, because the length goes into the hash.
 */
const checksumOf = (content: Uint8Array) => blake2b(concatBytes(CONTEXT, content)).subarray(0, 2);

export function decodeAddress(address: string): { network: number; accountId: string } {
  const bytes = base58.decode(address);
  const content = bytes.subarray(0, KEY_END);
  if (bytes.length !== BYTES || bytesToHex(checksumOf(content)) !== bytesToHex(bytes.subarray(KEY_END)))
    throw new Error(`"${address}" is no address of this family`);
  return { network: bytes[0] as number, accountId: bytesToHex(content.subarray(1)) };
}

/** An account of a secp256k1 key is the key's hash. */
const toAccountId = (publicKey: string): string => bytesToHex(blake2b(hexToBytes(publicKey), { dkLen: 32 }));

export function encodeAddress(accountId: string, network: number): string {
  // The checksum includes the network's byte, so the same account has a different one on each
  // network.
  const content = concatBytes(Uint8Array.of(network), hexToBytes(accountId));
  return base58.encode(concatBytes(content, checksumOf(content)));
}

export const pubKeyToAddress = (publicKey: string, network: number): string =>
  encodeAddress(toAccountId(publicKey), network);
