import { expect, test } from 'vitest';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { followFee } from './followFee';

const MAX = { amount: '1.9', fee: { amount: '0.1' }, isMax: true } as EvmRawData;
const feeOf = (amount: string) => ({ amount, symbol: 'ETH' });

test.each([
  ['a higher fee', MAX, '0.25', '1.75'],
  ['a lower fee', MAX, '0.05', '1.95'],
  ['a fee that takes everything', MAX, '2', '1.9'],
  ['a typed amount', { ...MAX, isMax: false }, '0.25', '1.9'],
])('%s: the amount', (_name, rawData, fee, amount) => {
  expect(followFee(rawData, feeOf(fee)).amount).toBe(amount);
});
