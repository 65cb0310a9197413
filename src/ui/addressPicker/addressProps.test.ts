/*
 * Checks the mapping from an address to a row and back, and the search for the highest balance.
 */
import { expect, test } from 'vitest';
import { AddressEntityMapper, AddressPropsMapper, findHighestBalanceAddressIndex } from './addressProps';

/**
 * The key ends in hex `0a`, hence the index 10. At a rate of 60, 1.5 coins are worth 90.
 */
const entity = { label: 'Savings', keyId: '3C0000000a', address: '0x12', balance: '1.5' };

test('an address is shown with its worth, and comes back with the index of its key', () => {
  const row = AddressPropsMapper.mapFromAddressEntity(entity, '60', 'ETH');
  expect(row).toMatchObject({ ...entity, symbol: 'ETH' });
  expect(Number(row.fiatBalance)).toBe(90);
  expect(AddressEntityMapper.mapFromAddressProps(row)).toEqual({ ...entity, index: 10 });
});

// Balances compare as numbers, so 10 beats 9, and the 18th decimal still counts.
test.each([
  [['', '5'], 1],
  [['1', '10', '9'], 1],
  [['2', '2'], 0],
  [['0', '0.000000000000000001'], 1],
])('of the balances %o number %d is the largest', (balances, index) => {
  expect(findHighestBalanceAddressIndex(balances.map(balance => ({ balance })))).toBe(index);
});
