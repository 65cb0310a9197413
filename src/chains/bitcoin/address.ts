/** Derives Bitcoin-family addresses from compressed public keys. */

import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { bech32, bech32m, createBase58check } from '@scure/base';
import { toXOnly } from '@/coins/dust';
import { schnorr, secp256k1 } from '@/utils/curves/secp256k1';
import { hash160 } from './hash160';
import type { BitcoinNetwork } from './readAddress';

/**
 * Adds a checksum of four bytes from a double SHA-256.
 */
const base58check = createBase58check(sha256);

/**
 * The version byte is part of what the checksum covers, and it tells networks and address types
 * apart.
 */
const toBase58 = (version: number, hash: Uint8Array): string =>
  base58check.encode(concatBytes(Uint8Array.of(version), hash));

export const toKeyHashAddress = (publicKey: Uint8Array, { pubKeyHash }: BitcoinNetwork): string =>
  toBase58(pubKeyHash, hash160(publicKey));

/** Nested segwit, P2SH-P2WPKH (BIP-49). */
export const toNestedSegwitAddress = (publicKey: Uint8Array, { scriptHash }: BitcoinNetwork): string =>
  toBase58(scriptHash, hash160(concatBytes(Uint8Array.of(0x00, 0x14), hash160(publicKey))));

/** Native segwit (BIP-84). */
export const toSegwitAddress = (publicKey: Uint8Array, { bech32: prefix = '' }: BitcoinNetwork): string =>
  bech32.encode(prefix, [0, ...bech32.toWords(hash160(publicKey))]);

/** The output key of a key path without scripts (BIP-341). */
function tweakPublicKey(publicKey: Uint8Array): Uint8Array {
  // The tweak is made from the x coordinate alone, so the parity of the public key plays no part
  // in the address.
  const internalKey = toXOnly(publicKey);
  const { lift_x, taggedHash } = schnorr.utils;
  const tweak = secp256k1.Point.Fn.fromBytes(taggedHash('TapTweak', internalKey));
  // Adds the tweak times the generator to the internal key. lift_x picks the point with the even
  // y, so a signer whose key has an odd y has to negate the private key before adding the tweak.
  const point = lift_x(BigInt(`0x${bytesToHex(internalKey)}`)).add(secp256k1.Point.BASE.multiply(tweak));
  // The parity is dropped again, because the address holds 32 bytes.
  return toXOnly(point.toBytes(true));
}

/** Taproot (BIP-86). */
export const toTaprootAddress = (publicKey: Uint8Array, { bech32: prefix = '' }: BitcoinNetwork): string =>
  bech32m.encode(prefix, [1, ...bech32m.toWords(tweakPublicKey(publicKey))]);
