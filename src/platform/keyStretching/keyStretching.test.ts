/*
 * Compares keys with those of Node's own PBKDF2 while the phone's function is right, wrong, of the
 * wrong type or failing. The key must be the same in each case; only the number of native calls
 * tells whether the phone's answer was used. The seed of a phrase is checked against another
 * BIP-39 implementation.
 */
import { pbkdf2Sync } from 'node:crypto';
import { mnemonicToSeedSync } from '@scure/bip39';
import { expect, test, vi } from 'vitest';
import { makePbkdf2, type NativeKeyStretching } from './pbkdf2';
import { mnemonicToSeed } from './seed';

const PHRASE = `${'abandon '.repeat(11)}about`;
const salt = Uint8Array.of(1, 2, 3);
/**
 * Made with an empty password, while `honest` gets a single zero byte in its place: equal keys
 * confirm that HMAC's padding makes no difference between them.
 */
const expected = new Uint8Array(pbkdf2Sync('', salt, 50, 96, 'sha512'));

/** As phones do it: they refuse an empty password. */
const honest: NativeKeyStretching['pbkdf2Sha512'] = (password, ...rest) => {
  if (!password.length) throw new Error('Empty key');
  return new Uint8Array(pbkdf2Sync(password, ...rest, 'sha512'));
};

// The number counts native calls: 2 are the trial and the real computation, 1 means that the trial
// failed and the script took over.
test.each<[string, NativeKeyStretching['pbkdf2Sha512'], number]>([
  ['is believed when it computes the same', honest, 2],
  ['that computes another key is not', (...given) => honest(...given).reverse(), 1],
  ['that gives no bytes is not', () => 'key' as never, 1],
  [
    'that fails is not',
    () => {
      throw new Error();
    },
    1,
  ],
])('a phone %s', async (_, own, calls) => {
  const native = { pbkdf2Sha512: vi.fn(own) };
  const { pbkdf2Sha512, pbkdf2Sha512Sync } = makePbkdf2(() => native);
  expect(await pbkdf2Sha512(new Uint8Array(), salt, 50, 96)).toEqual(expected);
  // Counted before the synchronous variant runs, because that asks the phone again.
  expect(native.pbkdf2Sha512).toHaveBeenCalledTimes(calls);
  expect(pbkdf2Sha512Sync(new Uint8Array(), salt, 50, 96)).toEqual(expected);
});

test('a phrase has the seed of BIP-39, and an incomplete phrase is refused', async () => {
  expect(await mnemonicToSeed(PHRASE)).toEqual(mnemonicToSeedSync(PHRASE));
  await expect(mnemonicToSeed('abandon about')).rejects.toThrow('Invalid mnemonic');
});
