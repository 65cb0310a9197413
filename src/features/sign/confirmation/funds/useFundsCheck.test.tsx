/*
 * Checks that the funds hook asks again by itself, both when a balance is too low and when an
 * answer was lost, and that it measures a balance against the needed fee, not the limit. The
 * wallets are mocks, while the hook and its balance lookup are real.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { TronApiAdapter } from '@/chains/tron/tronApiAdapter';
import type { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { TxInfoUtils } from '@/services/market/txInfoUtils';
import { useFundsCheck } from './useFundsCheck';

const { TRX, TRX_USDT } = CoinType;

// The lookup reads stored prices, so the database must exist before a hook is rendered.
beforeAll(async () => {
  await prepareDatabase();
  vi.spyOn(TxInfoUtils, 'getFiatRate').mockResolvedValue('0.25');
});

test('“Confirm” can be pressed once the money has come', async () => {
  // The first answer is 0, below the fee of 1, and later ones are 2, which covers it.
  const getBalance = vi.fn(async () => '2').mockResolvedValueOnce('0');
  const getNeededFee = (fee: { amount: string }) => fee.amount;
  const payment = {
    coinType: TRX,
    wallet: { getBalance, getNeededFee } as unknown as Wallet,
    fromAddress: 'T1',
    assetChanges: [],
    certainChanges: [],
    fee: { symbol: 'TRX', amount: '1' },
    isPaid: true,
    shouldCheckBalance: true,
  };
  const { result } = renderHook(() => useFundsCheck(payment));
  await waitFor(() => expect(result.current.isFeeFundInsufficientForUi).toBe(true));
  await waitFor(() => expect(result.current.isFeeFundInsufficientForUi).toBe(false), { timeout: 5000 });
});

test.each([
  ['the fee but not its limit', '15', false],
  ['less than the fee', '13', true],
])('a token on Tron from an address that holds %s', async (_name, balance, isTooLittle) => {
  const getBalance = vi.fn(async () => balance).mockRejectedValueOnce(new Error('lost'));
  // The real Tron method decides here what is needed: 15 covers the expected 13.49985, though not
  // the limit of 20.594775, and 13 covers neither.
  const getNeededFee = TronApiAdapter.prototype.getNeededFee;
  const payment = {
    coinType: TRX_USDT,
    wallet: { getBalance, getNeededFee } as unknown as Wallet,
    fromAddress: 'T1',
    assetChanges: [],
    certainChanges: [],
    fee: { symbol: 'TRX', amount: '20.594775', expectedAmount: '13.49985' },
    isPaid: true,
    shouldCheckBalance: true,
  };
  const { result } = renderHook(() => useFundsCheck(payment));
  // The first answer is lost.
  await waitFor(() => expect(result.current.walletInfoMap[TRX]?.balance).toBe(balance), { timeout: 5000 });
  expect(result.current.isFeeFundInsufficientForUi).toBe(isTooLittle);
});
