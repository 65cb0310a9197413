/** Tezos' text encoding: base 58 with a checksum, and a prefix that tells the type. */
import { blake2b } from '@noble/hashes/blake2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';

const base58check = createBase58check(sha256);

/**
 * In the order of their tags: accounts with Ed25519, secp256k1, P-256 and BLS keys. Their addresses begin with tz1 to
 * tz4.
 */
const ACCOUNTS = ['06a19f', '06a1a1', '06a1a4', '06a1a6'];
/** The prefix of contracts, whose addresses begin with "KT1". */
const CONTRACT = '025a79';
/** The prefix of block hashes, which begin with "B". */
const BLOCK = '0134';
/** The prefix of operation IDs, which begin with "o". */
const OPERATION = '0574';
/** The prefix of Ed25519 public keys, which begin with "edpk". */
const ED25519_KEY = '0d0f25d9';

const ED25519 = Uint8Array.of(0);

const encode = (prefix: string, bytes: Uint8Array): string =>
  base58check.encode(concatBytes(hexToBytes(prefix), bytes));

function decode(text: string, prefix: string, length: number): Uint8Array {
  const bytes = base58check.decode(text);
  const start = prefix.length / 2;
  if (bytes.length !== start + length || bytesToHex(bytes.subarray(0, start)) !== prefix)
    throw new Error(`Not what is asked for: ${text}`);
  return bytes.subarray(start);
}

/** 22 bytes: for an account 0, its tag and the hash of its key; for a contract 1, its hash and 0. */
export function addressStrToHex(address: string): string {
  const prefix = bytesToHex(base58check.decode(address).subarray(0, 3));
  const hash = bytesToHex(decode(address, prefix, 20));
  if (prefix === CONTRACT) return `01${hash}00`;
  const tag = ACCOUNTS.indexOf(prefix);
  if (tag < 0) throw new Error(`No address of Tezos: ${address}`);
  return `000${tag}${hash}`;
}

export const branchHashToHex = (branch: string): string => bytesToHex(decode(branch, BLOCK, 32));

export const pubKeyHexToStr = (publicKey: string): string => encode(ED25519_KEY, hexToBytes(publicKey));

/** With the tag of its curve. */
export const pubKeyStrToHex = (publicKey: string): string =>
  bytesToHex(concatBytes(ED25519, decode(publicKey, ED25519_KEY, 32)));

export const pubKeyToAddress = (publicKey: string): string =>
  encode(ACCOUNTS[0] ?? '', blake2b(hexToBytes(publicKey), { dkLen: 20 }));

/** The ID of a signed operation. */
export const operationIdOf = (operation: string): string =>
  encode(OPERATION, blake2b(hexToBytes(operation), { dkLen: 32 }));
