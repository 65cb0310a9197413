import { bytesToNumberBE, numberToBytesBE } from '@noble/curves/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { secp256k1 } from '@/utils/curves/secp256k1';

const { Fn } = secp256k1.Point;
const HARDENED = 0x80000000;

/**
 * The key pair of a path such as "m/44'/60'/0'/0/3" (BIP-32). `HDKey` also computes the public key of each level on the
 * way there, which takes a phone twice as long.
 */
export function deriveSecp256k1Key(seed: Uint8Array, path: string) {
  let node = hmac(sha512, utf8ToBytes('Bitcoin seed'), seed);
  for (const level of path.replace('m/', '').split('/')) {
    if (!/^\d+'?$/.test(level)) throw new Error(`deriveSecp256k1Key >>> not a path: ${path}`);
    const key = node.subarray(0, 32);
    const isHardened = level.endsWith("'");
    const parent = isHardened ? concatBytes(Uint8Array.of(0), key) : secp256k1.getPublicKey(key);
    const index = Number.parseInt(level, 10) + (isHardened ? HARDENED : 0);
    const digest = hmac(sha512, node.subarray(32), concatBytes(parent, numberToBytesBE(index, 4)));
    const child = Fn.create(bytesToNumberBE(key) + bytesToNumberBE(digest.subarray(0, 32)));
    node = concatBytes(numberToBytesBE(child, 32), digest.subarray(32));
  }
  const privateKey = node.subarray(0, 32);
  return { privateKey, publicKey: secp256k1.getPublicKey(privateKey) };
}
