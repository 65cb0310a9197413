import { expect, test } from 'vitest';
import { joinByAddress } from './positions';

test('what comes back at once is one sum for each address', () => {
  const free = [
    { address: 'one', amount: '5' },
    { address: 'two', amount: '1' },
    { address: 'one', amount: '0.1' },
  ];
  expect(joinByAddress(free)).toEqual([
    { address: 'one', amount: '5.1' },
    { address: 'two', amount: '1' },
  ]);
});
