/**
 * BIP32-Ed25519 (Khovratovich and Law) as Cardano uses it: extended keys, whose plain levels the public key can
 * derive as well. All numbers are little-endian.
 */
import { ed25519 } from '@noble/curves/ed25519.js';
import { bytesToNumberLE, numberToBytesLE } from '@noble/curves/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { concatBytes } from '@noble/hashes/utils.js';
import { HARDENED } from './path';

const { BASE, Fn } = ed25519.Point;

/** 64 bytes of extended private key, then 32 of chain code. */
export type ExtendedKey = Uint8Array;

const KEY_BYTES = 64;

/** The master key of a phrase's entropy: CIP-3, "Icarus". */
export function masterKeyOf(entropy: Uint8Array): ExtendedKey {
  const key = pbkdf2(sha512, new Uint8Array(), entropy, { c: 4096, dkLen: 96 });
  key.set([(key[0] ?? 0) & 0xf8], 0);
  key.set([((key[31] ?? 0) & 0x1f) | 0x40], 31);
  return key;
}

const multiplyBase = (scalar: Uint8Array) => BASE.multiply(Fn.create(bytesToNumberLE(scalar))).toBytes();

export const publicKeyOf = (key: ExtendedKey): Uint8Array => multiplyBase(key.subarray(0, 32));

export const chainCodeOf = (key: ExtendedKey): Uint8Array => key.subarray(KEY_BYTES);

function deriveChild(key: ExtendedKey, level: number): ExtendedKey {
  const index = numberToBytesLE(level, 4);
  const [parent, tags] =
    level >= HARDENED ? [key.subarray(0, KEY_BYTES), [0, 1]] : [publicKeyOf(key), [2, 3]];
  const [z, chainCode] = tags.map(tag =>
    hmac(sha512, chainCodeOf(key), concatBytes(Uint8Array.of(tag), parent, index)),
  ) as [Uint8Array, Uint8Array];
  const left = bytesToNumberLE(key.subarray(0, 32)) + 8n * bytesToNumberLE(z.subarray(0, 28));
  const right = bytesToNumberLE(key.subarray(32, KEY_BYTES)) + bytesToNumberLE(z.subarray(32));
  return concatBytes(
    numberToBytesLE(left, 32),
    numberToBytesLE(BigInt.asUintN(256, right), 32),
    chainCode.subarray(32),
  );
}

export const deriveBip32Ed25519 = (master: ExtendedKey, levels: number[]): ExtendedKey =>
  levels.reduce(deriveChild, master);

/** An Ed25519 signature (RFC 8032) whose nonce comes from the second half of the extended key. */
export function signExtended(key: ExtendedKey, message: Uint8Array): Uint8Array {
  const publicKey = publicKeyOf(key);
  const scalarOf = (...parts: Uint8Array[]) => Fn.create(bytesToNumberLE(sha512(concatBytes(...parts))));
  const nonce = scalarOf(key.subarray(32, KEY_BYTES), message);
  const point = BASE.multiply(nonce).toBytes();
  const challenge = scalarOf(point, publicKey, message);
  const s = Fn.create(nonce + challenge * bytesToNumberLE(key.subarray(0, 32)));
  return concatBytes(point, numberToBytesLE(s, 32));
}
