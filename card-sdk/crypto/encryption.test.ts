/*
 * Checks the ECIES functions against a second implementation built on Node's crypto module.
 * `encrypt` and `decrypt` here play the card: one makes messages for `ECIESDec`, the other opens
 * those of `ECIESenc`. Both get their AES and MAC keys from `keysOf`, so the two sides agree only
 * if key derivation, tag input and message layout all match.
 */
import { createCipheriv, createDecipheriv, createECDH, createHash, createHmac, type ECDH } from 'node:crypto';
import { expect, test } from 'vitest';
import { ECIESDec, ECIESenc } from './encryption';

/** The card's side of the scheme, as OpenSSL computes it. */
const IV = Buffer.alloc(16);
const bytes = (hex: string) => Buffer.from(hex, 'hex');

function keysOf(own: ECDH, other: Buffer) {
  // `computeSecret` gives the bare x coordinate, which is why `agree` drops the prefix byte of its
  // shared point before hashing.
  const keys = createHash('sha512').update(own.computeSecret(other)).digest();
  return { aes: keys.subarray(0, 32), mac: keys.subarray(32) };
}

function encrypt(ephemeral: ECDH, publicKey: Buffer, plaintext: string): string {
  const { aes, mac } = keysOf(ephemeral, publicKey);
  const cipher = createCipheriv('aes-256-cbc', aes, IV);
  const ciphertext = Buffer.concat([cipher.update(bytes(plaintext)), cipher.final()]);
  const tag = createHmac('sha1', mac).update(IV).update(ephemeral.getPublicKey()).update(ciphertext).digest();
  return Buffer.concat([ephemeral.getPublicKey(), tag, ciphertext]).toString('hex');
}

function decrypt(privateKey: ECDH, message: string): string {
  // Offsets are in hex digits: 65 bytes of key end at 130, and 20 bytes of tag end at 170.
  const [key, tag, ciphertext] = [message.slice(0, 130), message.slice(130, 170), message.slice(170)].map(
    bytes,
  );
  if (!key || !tag || !ciphertext) throw new Error('too short');
  const { aes, mac } = keysOf(privateKey, key);
  expect(createHmac('sha1', mac).update(IV).update(key).update(ciphertext).digest()).toEqual(tag);
  const cipher = createDecipheriv('aes-256-cbc', aes, IV);
  return Buffer.concat([cipher.update(ciphertext), cipher.final()]).toString('hex');
}

function newKey(privateKey?: number): ECDH {
  const key = createECDH('secp256k1');
  if (privateKey) key.setPrivateKey(privateKey.toString(16).padStart(64, '0'), 'hex');
  else key.generateKeys();
  return key;
}

const card = newKey();
const cardPublicKey = card.getPublicKey('hex');
/**
 * Node leaves out leading zero bytes of a private key, so the hex is padded back to 32 bytes.
 */
const cardPrivateKey = card.getPrivateKey('hex').padStart(64, '0');

// Padding adds 1 to 16 bytes, so even an empty plaintext takes one block: 65 + 20 + 16 = 101. For
// 99 bytes it is 85 + 112 = 197.
test.each([
  [0, 101],
  [4, 101],
  [64, 165],
  [99, 197],
])('the card can read %i bytes in %i', (length, messageLength) => {
  const plaintext = 'F1'.repeat(length);
  const message = ECIESenc(cardPublicKey, plaintext);
  expect(message).toHaveLength(messageLength * 2);
  expect(decrypt(card, message)).toBe(plaintext.toLowerCase());
  // Each call draws a new ephemeral key, so equal plaintexts give different messages.
  expect(ECIESenc(cardPublicKey, plaintext)).not.toBe(message);
});

test('a shared secret keeps its leading zeros', () => {
  const one = newKey(1);
  const ephemeral = newKey(153);
  // Guards the choice of 153: its shared secret with key 1 must start with a zero byte, or the
  // test would prove nothing. Hashing 31 bytes instead of 32 would give other keys.
  expect(ephemeral.computeSecret(one.getPublicKey())[0]).toBe(0);
  const message = encrypt(ephemeral, one.getPublicKey(), 'c0ffee');
  expect(ECIESDec(one.getPrivateKey('hex').padStart(64, '0'), message)).toBe('c0ffee');
});

test('decryption fails with another key, or when the data were changed', () => {
  const message = encrypt(newKey(), card.getPublicKey(), 'c0ffee');
  const changed = (index: number) =>
    message.slice(0, index) + (message[index] === '0' ? '1' : '0') + message.slice(index + 1);
  expect(ECIESDec(newKey().getPrivateKey('hex').padStart(64, '0'), message)).toBe(false);
  // These are the first digit of the key's prefix, the first of x, the last of y, then both ends
  // of the tag and of the ciphertext. The tag is compared before decryption, so a changed
  // ciphertext gives `false` and no padding error.
  for (const index of [0, 2, 129, 130, 169, 170, message.length - 1]) {
    expect(ECIESDec(cardPrivateKey, changed(index))).toBe(false);
  }
  expect(ECIESDec(cardPrivateKey, '')).toBe(false);
  // 168 digits are 84 bytes, one short of key plus tag.
  expect(ECIESDec(cardPrivateKey, message.slice(0, 168))).toBe(false);
});

test('an error never quotes a secret', () => {
  // The anchors at both ends make sure that the message has no room for the input.
  expect(() => ECIESenc(cardPublicKey, 'c0ffee5eedzz')).toThrow(/^Expected whole bytes in hex$/);
});
