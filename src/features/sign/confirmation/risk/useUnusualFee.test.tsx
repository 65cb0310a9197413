import { renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { DappInfo } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { useUnusualFee } from './useUnusualFee';

const usual = { amount: '0.00001', symbol: 'BTC' };
const wallet = { estimateTxFee: async () => usual } as unknown as Wallet;
const rawData = { coinType: CoinType.BTC84, fromAddress: 'bc1q', toAddress: 'bc1p', amount: '0.01' };

test.each([
  ['5000 in place of 5', { amount: '0.01', symbol: 'BTC' }, usual],
  ['twice the usual one', { amount: '0.00002', symbol: 'BTC' }, undefined],
])('a typed fee of %s is compared with the usual one', async (_, fee, warnsWith) => {
  const { result, rerender } = renderHook(props => useUnusualFee(wallet, rawData, props), {
    initialProps: { fee, isTyped: false, usdRate: '60000' },
  });
  expect(result.current.usualFee).toBeUndefined();
  rerender({ fee, isTyped: true, usdRate: '60000' });
  await waitFor(() => expect(result.current).toHaveProperty('isFeeTooLow'));
  expect(result.current.usualFee).toEqual(warnsWith);
});

test.each([
  ['half of it', '0x7530', true, { dappInfo: {} as DappInfo }],
  ['a little less than it', '59000', false, { dappInfo: {} as DappInfo }],
  ['half of it, named by a swap provider', '30000', true, { requester: 'Tidepool' }],
])(
  'a stranger’s gas limit is compared with what the network needs: %s',
  async (_, gasLimit, isTooLow, asker) => {
    const needed = { estimateTxFee: async () => ({ ...usual, gasLimit: '60000' }) } as unknown as Wallet;
    const fee = { ...usual, gasLimit };
    const request = { ...rawData, coinType: CoinType.ETH, ...asker, fee };
    const { result } = renderHook(() => useUnusualFee(needed, request, { fee, isTyped: false }));
    await waitFor(() => expect(result.current.isGasTooLow).toBe(isTooLow));
  },
);
