/*
 * Checks how the amount of a "Max" request follows an edited fee, and when it stays as it is.
 */
import { expect, test } from 'vitest';
import type { BtcFee } from '@/chains/bitcoin/btcRawData';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { followFee } from './followFee';

/**
 * Amount and fee make up a balance of 2, so a fee of 0.25 leaves 1.75. A fee of 2 leaves nothing,
 * and the amount stays.
 */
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

test('at a higher rate, an output that costs more than it brings stays, and the amount leaves it, too', () => {
  const selectedUtxos = [{ value: '190000000' }, { value: '10000000' }] as BtcFee['selectedUtxos'];
  const asked = { ...MAX, fee: { ...MAX.fee, selectedUtxos } } as EvmRawData;
  // Spends only the first output, so 0.1 stays behind: 2 − 0.15 − 0.1 is 1.75. Even at the old
  // fee, the amount drops to 1.8.
  const edited = (fee: string) => ({ ...feeOf(fee), selectedUtxos: selectedUtxos.slice(0, 1) });
  expect(followFee(asked, edited('0.15')).amount).toBe('1.75');
  expect(followFee(asked, edited('0.1')).amount).toBe('1.8');
});
