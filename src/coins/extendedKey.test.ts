/*
 * Checks the extended key codec against an independent BIP-32 library, writing for it and reading
 * from it. Ed25519 keys make the round trip through our own codec alone.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { HDKey } from '@scure/bip32';
import { expect, test } from 'vitest';
import { decodeExtendedKey, encodeExtendedKey, isSameExtendedKey } from './extendedKey';

test('a BIP-32 library can read the extended keys, and the other way round', () => {
  const master = HDKey.fromMasterSeed(new Uint8Array(32).fill(7));
  const [publicKey, chainCode] = [master.publicKey, master.chainCode].map(part =>
    bytesToHex(part as Uint8Array),
  );
  const text = encodeExtendedKey({ publicKey: publicKey ?? '', chainCode: chainCode ?? '' });
  expect(HDKey.fromExtendedKey(text).deriveChild(3).publicKey).toEqual(master.deriveChild(3).publicKey);
  expect(decodeExtendedKey(master.publicExtendedKey)).toEqual({ publicKey, chainCode });
  // The library writes the child's depth and number, our encoder zeros. The texts therefore
  // differ, yet the key is the same.
  const child = master.deriveChild(3).publicExtendedKey;
  expect(isSameExtendedKey(child, encodeExtendedKey(decodeExtendedKey(child)))).toBe(true);
  expect(isSameExtendedKey(child, text)).toBe(false);
});

test('an Ed25519 extended key is written and read', () => {
  const key = { publicKey: 'ab'.repeat(32), chainCode: 'cd'.repeat(32) };
  // 32 bytes come back as 33, with the leading zero byte.
  expect(decodeExtendedKey(encodeExtendedKey(key)).publicKey).toBe(`00${key.publicKey}`);
});
