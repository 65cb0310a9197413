/*
 * Compares the derivation with `HDKey` for one seed and three paths, and expects a malformed path
 * to throw.
 */
import { mnemonicToSeedSync } from '@scure/bip39';
import { expect, test } from 'vitest';
import { HDKey } from '@/utils/curves/hdKey';
import { deriveSecp256k1Key } from './secp256k1Key';

test('derived keys are the same as the library’s', () => {
  const seed = mnemonicToSeedSync(`${'abandon '.repeat(11)}about`);
  // With its apostrophe, 2147483647 becomes 0xffffffff, the highest index that fits in four bytes.
  for (const path of ["m/44'/60'/0'/0/0", "m/49'/0'/7'/0/199", "m/84'/2147483647'/1/2'/3"]) {
    const { privateKey, publicKey } = HDKey.fromMasterSeed(seed).derive(path);
    expect(deriveSecp256k1Key(seed, path)).toEqual({ privateKey, publicKey });
  }
  expect(() => deriveSecp256k1Key(seed, "m/44'/x")).toThrow('not a path');
});
