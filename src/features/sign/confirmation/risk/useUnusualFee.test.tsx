/*
 * Checks when a fee is compared with the network's estimate, and with which result. The wallets
 * are stubs that only estimate fees, so each test controls what counts as usual, and the hook's
 * answer is awaited because the estimate is asynchronous.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { DappInfo } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { MINUTE } from '@/utils/time';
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
  // Neither typed nor named by an asker, the fee isn't compared at all.
  expect(result.current.usualFee).toBeUndefined();
  rerender({ fee, isTyped: true, usdRate: '60000' });
  // This key only exists once the estimate is there. Without the wait, the case that expects no
  // warning would pass before anything was compared.
  await waitFor(() => expect(result.current).toHaveProperty('isFeeTooLow'));
  expect(result.current.usualFee).toEqual(warnsWith);
});

// The network needs 60000 here. The first limit is hexadecimal for 30000, so both notations must
// be understood, and a small shortfall such as 59000 is tolerated.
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

test('a new fee is compared with what the network asks for by now, not with what it was five minutes ago', async () => {
  // Only the date is faked, because `waitFor` needs timers that run.
  vi.useFakeTimers({ toFake: ['Date'] });
  const toFee = (maxFeePerGas: string) => ({ ...usual, gasLimit: '60000', maxFeePerGas });
  let lastBaseFeePerGas = '50';
  const busy = { estimateTxFee: async () => ({ ...usual, lastBaseFeePerGas }) } as unknown as Wallet;
  const request = { ...rawData, coinType: CoinType.ETH, dappInfo: {} as DappInfo, fee: toFee('') };
  const { result, rerender } = renderHook(fee => useUnusualFee(busy, request, { fee, isTyped: false }), {
    initialProps: toFee('100'),
  });
  await waitFor(() => expect(result.current.isFeeTooLow).toBe(false));
  vi.setSystemTime(Date.now() + 6 * MINUTE);
  lastBaseFeePerGas = '10';
  rerender(toFee('20'));
  // The estimate is more than a minute old, so it is dropped before the new fee could be judged by
  // it.
  expect(result.current).toEqual({ isAwaited: true });
  // A fee of 20 covers the new base fee of 10, but would be too low for the old one of 50.
  await waitFor(() => expect(result.current.isFeeTooLow).toBe(false));
  vi.useRealTimers();
});
