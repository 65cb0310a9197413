/*
 * Checks the key derivation and the signatures of the simulated card against published test
 * vectors and against independent derivation by the libraries. Most tests turn a phrase into both
 * seeds, derive one key by path type and levels, then compare its public key or an address made
 * from it. Signatures are verified with the public key that an outside party would hold.
 */
import { ed25519 } from '@noble/curves/ed25519.js';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { bech32 } from '@scure/base';
import { HDKey } from '@scure/bip32';
import { mnemonicToEntropy, mnemonicToSeedSync } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { PathType, SignCurve } from 'card-sdk/commands.table';
import { expect, test } from 'vitest';
import { masterKeyOf } from './bip32Ed25519';
import { deriveKey } from './cardKey';
import { HARDENED, type KeyPath } from './path';

const hardened = (...levels: number[]) => levels.map(level => level + HARDENED);

/**
 * Cardano's master key comes from the phrase's entropy, the other schemes' seed from the phrase
 * itself, so both are made here and the path type decides which one counts.
 */
function keyOf(phrase: string, type: KeyPath['type'], levels: number[]) {
  const cardano = masterKeyOf(mnemonicToEntropy(phrase, wordlist));
  return deriveKey({ wallet: mnemonicToSeedSync(phrase), cardano }, { type, levels });
}

const ABANDON = `${'abandon '.repeat(11)}about`;
const digest = new Uint8Array(32).fill(7);

// Levels are listed without the hardened bit; the test adds it, because deriveSlip0010 throws on a
// level below 0x80000000.
test.each([
  [[], 'a4b2856bfec510abab89753fac1ac0e1112364e7d250545963f135f2a33188ed'],
  [[0], '8c8a13df77a28f3445213a0f432fde644acaa215fc72dcdf300d5efaa85d350c'],
  [[0, 1, 2, 2, 1000000000], '3c24da049451555d51a7014a37337aa4e12d41e485abccfa46b47dfb2af54b7a'],
])('the test vectors of SLIP-0010, first chain: %j', (levels, publicKey) => {
  const wallet = hexToBytes('000102030405060708090a0b0c0d0e0f');
  const key = deriveKey({ wallet }, { type: PathType.SLIP0010, levels: hardened(...levels) });
  expect(bytesToHex(key.publicKey)).toBe(publicKey);
  expect(ed25519.verify(key.sign(SignCurve.ED25519, digest), digest, key.publicKey)).toBe(true);
});

test('the master key of the test vector of CIP-3 (Icarus)', () => {
  const phrase = 'eight country switch draw meat scout mystery blade tip drift useless good keep usage title';
  // Three rows of 32 bytes: the clamped scalar, the half that nonces are made from, and the chain
  // code.
  expect(bytesToHex(masterKeyOf(mnemonicToEntropy(phrase, wordlist)))).toBe(
    'c065afd2832cd8b087c4d9ab7011f481ee1e0721e78ea5dd609f3ab3f156d245' +
      'd176bd8fd4ec60b4731c3918a2a72a0226c0cd119ec35b47e4d55884667f552a' +
      '23f7fdcd4a10c6cd2c7393ac61d877873e248f417634aa3d812af327ffe9d620',
  );
});

test('the keys of a published Cardano address', () => {
  const phrase = 'test walk nut penalty hip pave soap entry language right filter choice';
  const account = hardened(1852, 1815, 0);
  const payment = keyOf(phrase, PathType.BIP32ED25519, [...account, 0, 0]);
  const stake = keyOf(phrase, PathType.BIP32ED25519, [...account, 2, 0]);
  const hashes = [payment, stake].map(({ publicKey }) => blake2b(publicKey, { dkLen: 28 }));
  // Header 0x01 stands for a mainnet address with a payment key hash and a stake key hash, in that
  // order.
  const address = concatBytes(Uint8Array.of(0x01), ...hashes);
  // The 57 bytes become 103 characters, beyond bech32's usual limit of 90, so the limit is
  // switched off.
  expect(bech32.encode('addr', bech32.toWords(address), false)).toBe(
    'addr1qx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzer3jcu5d8ps7zex2k2xt3uqxgjqnnj83ws8lhrn648jjxtwqfjkjv7',
  );
  expect(ed25519.verify(payment.sign(SignCurve.BIP32ED25519, digest), digest, payment.publicKey)).toBe(true);
});

test('taproot: the card signs for the output key of BIP-86', () => {
  const key = keyOf(ABANDON, PathType.BIP340, [...hardened(86, 0, 0), 0, 0]);
  // The card returns the untweaked key in compressed form, 33 bytes, so the expected x coordinate
  // follows a parity byte.
  expect(bytesToHex(key.publicKey)).toContain(
    'cc8a4bc64d897bddc5fbc2f670f7a8ba0b386779106cf1223c6fc5d7cd6fc115',
  );
  // This is the internal key after the TapTweak; the signature would not verify against the key
  // that the card returns.
  const outputKey = hexToBytes('a60869f0dbcf1dc659c9cecbaf8050135ea9e8cdc487053f1dc6880949dc684c');
  expect(schnorr.verify(key.sign(SignCurve.SCHNORR, digest), digest, outputKey)).toBe(true);
});

test('secp256k1 keys sign either way, and their accounts allow public derivation', () => {
  const account = keyOf(ABANDON, PathType.BIP32, hardened(44, 60, 0));
  const { publicKey, chainCode } = account;
  // Derives 0/0 from the account's public key and chain code alone; the card's private derivation
  // must reach the same key.
  const child = new HDKey({ publicKey, chainCode: chainCode as Uint8Array }).derive('m/0/0')
    .publicKey as Uint8Array;
  const key = keyOf(ABANDON, PathType.BIP32, [...hardened(44, 60, 0), 0, 0]);
  expect(key.publicKey).toEqual(child);
  const signature = key.sign(SignCurve.SECP256K1, digest);
  // The card may return a high s, which the library rejects by default, and signs the digest
  // without hashing it again.
  expect(secp256k1.verify(signature, digest, child, { prehash: false, lowS: false, format: 'der' })).toBe(
    true,
  );
  // Schnorr keys are x-only, so the parity byte goes. A BIP32 path signs without the taproot
  // tweak.
  expect(schnorr.verify(key.sign(SignCurve.SCHNORR, digest), digest, child.subarray(1))).toBe(true);
  expect(() => key.sign(SignCurve.ED25519, digest)).toThrow('curve');
});
