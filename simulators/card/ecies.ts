/**
 * What a card and an app encrypt to each other. A fresh key pair for each message agrees with the recipient's key on
 * a secret; its SHA-512 gives the key of AES-256-CBC and that of HMAC-SHA1. Both start from zeros.
 *
 *   public key of the message (65 bytes), tag (20), ciphertext
 */
import { cbc } from '@noble/ciphers/aes.js';
import { equalBytes } from '@noble/ciphers/utils.js';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { concatBytes } from '@noble/hashes/utils.js';

const KEY_BYTES = 65;
const TAG_BYTES = 20;
const ZEROS = new Uint8Array(16);

function keysFor(privateKey: Uint8Array, publicKey: Uint8Array) {
  const keys = sha512(secp256k1.getSharedSecret(privateKey, publicKey).subarray(1));
  return { cipher: cbc(keys.slice(0, 32), ZEROS), macKey: keys.slice(32) };
}

export function encryptFor(publicKey: Uint8Array, plaintext: Uint8Array): Uint8Array {
  const own = secp256k1.keygen();
  const ownKey = secp256k1.getPublicKey(own.secretKey, false);
  const { cipher, macKey } = keysFor(own.secretKey, publicKey);
  const ciphertext = cipher.encrypt(plaintext);
  return concatBytes(ownKey, hmac(sha1, macKey, concatBytes(ZEROS, ownKey, ciphertext)), ciphertext);
}

/** Returns undefined if the message is for another key or was changed. */
export function decryptWith(privateKey: Uint8Array, message: Uint8Array): Uint8Array | undefined {
  const senderKey = message.slice(0, KEY_BYTES);
  const ciphertext = message.slice(KEY_BYTES + TAG_BYTES);
  if (!secp256k1.utils.isValidPublicKey(senderKey, false)) return undefined;
  const { cipher, macKey } = keysFor(privateKey, senderKey);
  const tag = hmac(sha1, macKey, concatBytes(ZEROS, senderKey, ciphertext));
  if (!equalBytes(tag, message.slice(KEY_BYTES, KEY_BYTES + TAG_BYTES))) return undefined;
  return cipher.decrypt(ciphertext);
}
