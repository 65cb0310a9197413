/** Cardano keys of the software wallet (BIP32-Ed25519, Khovratovich and Law). All numbers are little-endian. */

import { bytesToNumberLE, numberToBytesLE } from '@noble/curves/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { mnemonicToEntropy } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { pbkdf2Sha512 } from '@/platform/keyStretching';
import { ed25519 } from '@/utils/curves/ed25519';

const { BASE, Fn } = ed25519.Point;
const HARDENED = 0x80000000;

/** 96 bytes: scalar, nonce prefix, chain code. */
type ExtendedKey = Uint8Array;

const toScalar = (bytes: Uint8Array): bigint => Fn.create(bytesToNumberLE(bytes));
const publicKeyOf = (key: ExtendedKey): Uint8Array => BASE.multiply(toScalar(key.subarray(0, 32))).toBytes();

/**
 * Derives from the phrase's entropy, not from its seed as on other chains (CIP-3, "Icarus"): four times the work, as the
 * key is longer than one digest.
 */
export async function openCardanoMasterKey(phrase: string): Promise<ExtendedKey> {
  const entropy = mnemonicToEntropy(phrase, wordlist);
  const key = await pbkdf2Sha512(new Uint8Array(), entropy, 4096, 96);
  key.set([(key[0] as number) & 0xf8], 0);
  key.set([((key[31] as number) & 0x1f) | 0x40], 31);
  return key;
}

function deriveChild(parent: ExtendedKey, index: number): ExtendedKey {
  const isHardened = index >= HARDENED;
  const source = isHardened ? parent.subarray(0, 64) : publicKeyOf(parent);
  const digest = (tag: number) =>
    hmac(sha512, parent.subarray(64), concatBytes(Uint8Array.of(tag), source, numberToBytesLE(index, 4)));
  const z = digest(isHardened ? 0 : 2);
  const left = bytesToNumberLE(parent.subarray(0, 32)) + 8n * bytesToNumberLE(z.subarray(0, 28));
  const right = bytesToNumberLE(parent.subarray(32, 64)) + bytesToNumberLE(z.subarray(32));
  const chainCode = digest(isHardened ? 1 : 3).subarray(32);
  return concatBytes(numberToBytesLE(left, 32), numberToBytesLE(BigInt.asUintN(256, right), 32), chainCode);
}

/** Derives a key at a path relative to another key. */
export function deriveCardanoKey(from: ExtendedKey, path: string): ExtendedKey {
  const levels = path.replace('m/', '').split('/');
  return levels
    .map(level => Number.parseInt(level, 10) + (level.endsWith("'") ? HARDENED : 0))
    .reduce(deriveChild, from);
}

/** Public key and chain code, in hex. */
export const toAccountKey = (key: ExtendedKey): string =>
  bytesToHex(concatBytes(publicKeyOf(key), key.subarray(64)));

/** An Ed25519 signature (RFC 8032), but the nonce derives from the key's second half. */
export function signWithCardanoKey(key: ExtendedKey, message: Uint8Array): Uint8Array {
  const hash = (...parts: Uint8Array[]) => toScalar(sha512(concatBytes(...parts)));
  const nonce = hash(key.subarray(32, 64), message);
  const point = BASE.multiply(nonce).toBytes();
  const challenge = hash(point, publicKeyOf(key), message);
  return concatBytes(
    point,
    numberToBytesLE(Fn.create(nonce + challenge * toScalar(key.subarray(0, 32))), 32),
  );
}
