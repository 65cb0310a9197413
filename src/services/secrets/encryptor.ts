import { gcm } from '@noble/ciphers/aes.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const SALT_LENGTH = 16;
const NONCE_LENGTH = 12;

/**
 * Our passphrases begin with 256 random bits, so rounds protect nothing: they only make a phone without a fast script
 * engine wait at each payment.
 */
const ROUNDS = 1;
/** Of texts that don't tell. */
const FORMER_ROUNDS = 1000;

const keyOf = (passphrase: string, salt: Uint8Array, rounds = ROUNDS) =>
  pbkdf2(sha256, utf8ToBytes(passphrase), salt, { c: rounds, dkLen: 32 });

/**
 * AES-256-GCM under a key made of a passphrase. The text is the rounds, a full stop, then salt, nonce and sealed payload in
 * hexadecimal.
 */
export class Encryptor {
  encrypt(passphrase: string, payload: object): string {
    const salt = crypto.getRandomValues(new Uint8Array(SALT_LENGTH));
    const nonce = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
    const sealed = gcm(keyOf(passphrase, salt), nonce).encrypt(utf8ToBytes(JSON.stringify(payload)));
    return `${ROUNDS}.${bytesToHex(concatBytes(salt, nonce, sealed))}`;
  }

  /** Fails with another passphrase, and for a text that was changed. */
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
