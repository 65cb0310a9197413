/*
 * Checks what is left of an address at both ends. "cosmos1" has 7 characters and gets 5 more, so
 * 12 stand in front, while "bitcoincash:" is dropped.
 */
import { expect, test } from 'vitest';
import { shortenAddress } from './shortenAddress';

test.each([
  ['0x9858EfFD232B4033E47d90003D41EC34EcaEda94', '0x9858Ef…aEda94'],
  ['bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq', 'bc1qar0s…wf5mdq'],
  ['cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh', 'cosmos1fl48v…4mf0eh'],
  ['bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a', 'qpm2qszn…2gdx6a'],
])('%s is told from others by its ends', (address, short) => {
  expect(shortenAddress(address)).toBe(short);
});
