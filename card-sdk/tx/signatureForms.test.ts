/*
 * Checks that card signatures come out with a low s in both forms, that raw 64-byte ones are left
 * alone, and that encrypted ones open with the card's key. The first two tests compare fixed hex
 * strings. The last one signs and encrypts with Node's own crypto, so the result is verified by
 * other code than that under test.
 */
import { createCipheriv, createHash, createPublicKey, generateKeyPairSync, sign, verify } from 'node:crypto';
import { expect, test } from 'vitest';
import { SDKError } from '../error';
import { decryptSignatureFromSE, formatSignature, SignatureType } from './signatureForms';

const { Canonical, DER } = SignatureType;

/** Half of the group order of secp256k1, rounded down: the highest s that chains accept. */
const HALF = '7fffffffffffffffffffffffffffffff5d576e7357a4501ddfe92f46681b20a0';
/** n - 1, n - HALF */
const MINUS_ONE = 'fffffffffffffffffffffffffffffffebaaedce6af48a03bbfd25e8cd0364140';
/**
 * n is odd and equals 2 * HALF + 1, so this is the smallest s that has to be replaced, and its
 * twin is HALF itself.
 */
const ABOVE_HALF = '7fffffffffffffffffffffffffffffff5d576e7357a4501ddfe92f46681b20a1';

// An s of n - 1 becomes 1, which shortens the DER from 38 bytes (26) to 6. Only s is replaced: an
// r of n - 1 stays, with the 00 that DER puts before a first byte of 80 or more.
test.each([
  { card: '3006020101020101', r: '01', s: '01', der: '3006020101020101' },
  { card: '300702020123020107', r: '0123', s: '07', der: '300702020123020107' },
  { card: `302602010102210${`0${MINUS_ONE}`}`, r: '01', s: '01', der: '3006020101020101' },
  { card: `30250201010220${HALF}`, r: '01', s: HALF, der: `30250201010220${HALF}` },
  { card: `30250201010220${ABOVE_HALF}`, r: '01', s: HALF, der: `30250201010220${HALF}` },
  { card: `3026022100${MINUS_ONE}020101`, r: MINUS_ONE, s: '01', der: `3026022100${MINUS_ONE}020101` },
])('the signature $card is read as r $r and low s $s', ({ card, r, s, der }) => {
  expect(formatSignature(card, Canonical)).toEqual({ r, s });
  expect(Buffer.from(formatSignature(card, DER)).toString('hex')).toBe(der);
});

// BIP 340, test vector 1.
const schnorr =
  '6896bd60eeae296db48a229ff71dfe071bde413e6d43f917dc8dcf8c78de3341' +
  '8906d11ac976abccb20b091292bff4ea897efcb639ea871cfa95f6de339e4b0a';

test('a raw Schnorr signature is passed on unchanged, and can’t be split into r and s', () => {
  expect(Buffer.from(formatSignature(schnorr, DER)).toString('hex')).toBe(schnorr);
  expect(() => formatSignature(schnorr, Canonical)).toThrow(
    new SDKError('formatSignature', 'canonicalSignature type error'),
  );
});

test('a Uvo card’s encrypted signatures can be decrypted with its key, and are valid', () => {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'secp256k1' });
  const key = createHash('sha256').update('key of one transaction').digest();
  // Node doesn't lower s, so about half of such signatures need the replacement.
  for (const message of ['first input', 'second input', 'third input', 'fourth input']) {
    // A cipher can't be used again after final, and each signature starts from the zero IV.
    const cipher = createCipheriv('aes-256-cbc', key, Buffer.alloc(16));
    const encrypted = Buffer.concat([
      cipher.update(sign('sha256', Buffer.from(message), privateKey)),
      cipher.final(),
    ]);
    const signature = decryptSignatureFromSE(encrypted.toString('hex'), key.toString('hex'), DER);
    // Verification accepts either s, so this shows that r and s still belong together, not that s
    // is low.
    expect(
      verify(
        'sha256',
        Buffer.from(message),
        createPublicKey(publicKey.export({ type: 'spki', format: 'pem' })),
        signature,
      ),
    ).toBe(true);
  }
});
