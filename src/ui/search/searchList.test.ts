/*
 * Checks which items a search finds despite blanks, capitals, accents or a misspelt second word.
 */
import { expect, test } from 'vitest';
import { createSearch } from './searchList';

const networks = [
  { name: 'Ethereum', symbol: 'ETH', chainId: 1 },
  { name: 'Base Sepolia ETH', symbol: 'ETH', chainId: 84532 },
  { name: 'BNB Smart Chain', symbol: 'BNB', chainId: 56 },
];
/**
 * `chainId` is a number, yet it is searched as text: "453" finds 84532.
 */
const search = createSearch(networks, ['name', 'chainId']);

test.each([
  ['eth', [1, 84532]],
  ['\n ETH ', [1, 84532]],
  ['453', [84532]],
  ['smart chian', [56]],
  ['xyz', []],
])('searching %o finds %o', (text, found) => {
  const ids = search(text).map(({ chainId }) => chainId);
  // Sorted by number, because the ranking is not what this test checks.
  expect(ids.sort((a, b) => a - b)).toEqual(found);
});

const findPerson = createSearch([{ name: 'İpek' }, { name: 'Müller' }, { name: 'أحمد' }], ['name']);

test.each(['İpek', 'ipek', 'müller', 'muller', 'أحمد', 'احمد'])('%o finds one person', text =>
  expect(findPerson(text)).toHaveLength(1),
);
