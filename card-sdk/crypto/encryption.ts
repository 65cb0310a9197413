import { cbc } from '@noble/ciphers/aes.js';
import { equalBytes } from '@noble/ciphers/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes } from '@noble/hashes/utils.js';
import { secp256k1 } from '@/utils/curves/secp256k1';
import { hexToBytes } from '../utils/hex';

/**
 * ECIES on secp256k1, for the secrets that an app and a secure element exchange. The shared secret is hashed with
 * SHA-512: one half is the AES-256-CBC key, the other that of HMAC-SHA1. A message is made of
 * ephemeral public key (65 bytes), tag (20) and ciphertext.
 */
const PUBLIC_KEY_BYTES = 65;
const TAG_BYTES = 20;
/** The initialization vector can be zero, because each key encrypts one message. */
const IV = new Uint8Array(16);

function agree(privateKey: Uint8Array, publicKey: Uint8Array) {
  const secret = secp256k1.getSharedSecret(privateKey, publicKey).slice(1);
  const keys = sha512(secret);
  const cipher = cbc(keys.slice(0, 32), IV);
  const tag = (ephemeralKey: Uint8Array, ciphertext: Uint8Array) =>
    hmac(sha1, keys.slice(32), concatBytes(IV, ephemeralKey, ciphertext));
  return { cipher, tag };
}

export function ECIESenc(publicKey: string, plaintext: string): string {
  const bytes = hexToBytes(plaintext);
  const ephemeral = secp256k1.utils.randomSecretKey();
  const ephemeralKey = secp256k1.getPublicKey(ephemeral, false);
  const { cipher, tag } = agree(ephemeral, hexToBytes(publicKey));
  const ciphertext = cipher.encrypt(bytes);
  return bytesToHex(concatBytes(ephemeralKey, tag(ephemeralKey, ciphertext), ciphertext));
}

/** `false` for a message that was not made for this key, or that was changed on its way. */
export function ECIESDec(privateKey: string, message: string): string | false {
  const secretKey = hexToBytes(privateKey);
  const bytes = hexToBytes(message);
  const ephemeralKey = bytes.slice(0, PUBLIC_KEY_BYTES);
  if (!secp256k1.utils.isValidPublicKey(ephemeralKey, false)) return false;
  const received = bytes.slice(PUBLIC_KEY_BYTES, PUBLIC_KEY_BYTES + TAG_BYTES);
  const ciphertext = bytes.slice(PUBLIC_KEY_BYTES + TAG_BYTES);
  const { cipher, tag } = agree(secretKey, ephemeralKey);
  return equalBytes(tag(ephemeralKey, ciphertext), received) && bytesToHex(cipher.decrypt(ciphertext));
}
