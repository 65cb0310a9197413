import { gcm } from '@noble/ciphers/aes.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const SALT_LENGTH = 16;
const NONCE_LENGTH = 12;

/**
 * Our passphrases start with 256 random bits, so more rounds wouldn't add security, and would slow down every payment
 * on phones without a fast script engine.
 */
const ROUNDS = 1;
/** For older texts, which don't contain their number of rounds. */
const FORMER_ROUNDS = 1000;

const keyOf = (passphrase: string, salt: Uint8Array, rounds = ROUNDS) =>
  pbkdf2(sha256, utf8ToBytes(passphrase), salt, { c: rounds, dkLen: 32 });

/**
 * AES-256-GCM with a key derived from a passphrase. The text is the number of rounds, a full stop, then salt, nonce and
 * ciphertext in hexadecimal.
 */
export class Encryptor {
  encrypt(passphrase: string, payload: object): string {
    const salt = crypto.getRandomValues(new Uint8Array(SALT_LENGTH));
    const nonce = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
    const sealed = gcm(keyOf(passphrase, salt), nonce).encrypt(utf8ToBytes(JSON.stringify(payload)));
    return `${ROUNDS}.${bytesToHex(concatBytes(salt, nonce, sealed))}`;
  }

  /** Throws for a wrong passphrase or a modified text. */
  decrypt<T extends object>(passphrase: string, text: string): T {
    const [sealed = '', rounds = FORMER_ROUNDS] = text.split('.').reverse();
    const bytes = hexToBytes(sealed);
    const salt = bytes.subarray(0, SALT_LENGTH);
    const nonce = bytes.subarray(SALT_LENGTH, SALT_LENGTH + NONCE_LENGTH);
    const opened = gcm(keyOf(passphrase, salt, Number(rounds)), nonce).decrypt(
      bytes.subarray(SALT_LENGTH + NONCE_LENGTH),
    );
    return JSON.parse(new TextDecoder().decode(opened));
  }
}
