import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareSigning } from '@/features/sign/testing';
import { BalanceNotEnoughError, PreorderStatus } from '@/services/energyRental/records';
import { store } from '@/state/store';
import { usePayFee } from './usePayFee';

const { TRX_USDT } = CoinType;
const service = vi.hoisted(() => ({ price: '2', questions: 0 }));

/** The real library only loads on a phone. */
vi.mock('expo-image', () => ({ Image: () => null }));
vi.mock('@/services/prices/priceHooks', () => ({ useUsdRateMapFromCoinPrice: () => ({ find: () => '1' }) }));
vi.mock('@/services/wallets/walletHooks', () => ({ useOneWalletByFilter: () => ({ addresses: [] }) }));
vi.mock('./preorders', async original => ({
  ...(await original<object>()),
  async fetchPreorder() {
    service.questions += 1;
    const usdtPreorder = { fee: service.price };
    return { status: PreorderStatus.Available, trxFeeInfo: { fee: '30' }, usdtPreorder };
  },
}));

beforeAll(prepareSigning);

const around = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

test('“Max” leaves the same for a fee in USDT until that costs more, also if only the order says so', async () => {
  const form = {
    coinType: TRX_USDT,
    fromAddress: { address: 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH', balance: '50' },
    toAddress: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq',
  };
  const { result, rerender } = renderHook(usePayFee, {
    wrapper: around,
    initialProps: { ...form, amount: '1' },
  });
  const waitForQuestion = (count: number) =>
    waitFor(() => {
      expect(service.questions).toBe(count);
      expect(result.current.isLoading).toBe(false);
    });
  await waitForQuestion(1);
  expect(result.current.keptForFee).toBe('2.06');

  service.price = '2.05';
  rerender({ ...form, amount: '47.94' });
  await waitForQuestion(2);
  expect(result.current.keptForFee).toBe('2.06');

  act(() => result.current.showError(new BalanceNotEnoughError('', TRX_USDT, '2.1')));
  // It stays so when that alert has gone.
  act(() => result.current.showError(new Error('another one')));
  expect(result.current.keptForFee).toBe('2.163');
});
