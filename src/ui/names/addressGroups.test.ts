/*
 * Checks how an address is split into groups of four characters and lines of six groups, with a
 * slash for each line break. A prefix such as "cosmos1" counts as a group, which leaves five
 * others on its line.
 */
import { expect, test } from 'vitest';
import { toAddressLines } from './addressGroups';

test.each([
  ['0x2779EF1CAAE8F1A89402aDF5052c5F196588118d', '0x2779 EF1C AAE8 F1A8 9402 aDF5/052c 5F19 6588 118d'],
  ['rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De', 'rMxC KbED wqr7 6Quh eSUM dEGf/4B9x J8m5 De'],
  [
    'cosmos1we6knm8qartmmh2r0qfpsz6pq0s7emv3e0meuw',
    'cosmos1 we6k nm8q artm mh2r 0qfp/sz6p q0s7 emv3 e0me uw',
  ],
  [
    'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
    'bitcoincash: qpm2 qszn hks2 3z76 29mm/s6s4 cwef 74vc wvy2 2gdx 6a',
  ],
  ['0x2::sui::SUI', '0x2::sui::SUI'],
  ['alice.near', 'alice.near'],
])('%s is shown in groups that people can compare', (address, lines) => {
  expect(toAddressLines(address).join('/')).toBe(lines);
});
