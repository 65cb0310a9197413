import { act, renderHook } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getTransactionService, MorePages } from '@/services/history/transactionService';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useHistoryUseCase, useLatestEntry } from './useHistoryUseCase';

// Only the test changes what is stored.
vi.mock('@/ui/hooks/useRepeatedAnswer', () => ({ useRepeatInSight() {}, useRetryInSight() {} }));

const CARD = 'QDU1';
const ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';

beforeAll(async () => {
  await prepareDatabase();
  getWalletRepository().createWallets(CARD, [newTestWallet(CoinType.ETH, [ADDRESS])]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});

const pending: HistoryEntity = {
  coinType: CoinType.ETH,
  txId: '0x1',
  userAddress: ADDRESS,
  amountInfo: { amount: '1', symbol: 'ETH' },
  feeInfo: { amount: '0', symbol: 'ETH' },
  senders: [ADDRESS],
  receivers: ['somebody'],
  transactionType: HistoryTransactionType.SEND,
  explorerUrl: '',
  confirmations: 0,
  timestamp: '1700000000',
};
const write = (...entities: HistoryEntity[]) => getTransactionRepository().createOrUpdateTxs(entities);

test('the page of a pending payment sees it arrive, also if it turns out to be of another kind', () => {
  write(pending);
  const { result } = renderHook(() => useLatestEntry(pending), { wrapper: WithStore });
  expect(result.current.confirmations).toBe(0);
  act(() => write({ ...pending, transactionType: HistoryTransactionType.SMART_CONTRACT, confirmations: 3 }));
  expect(result.current.confirmations).toBe(3);
});

test('while a page in between can’t be loaded, older payments that are stored are listed, and it isn’t asked for at each step', async () => {
  write(
    ...Array.from({ length: 120 }, (_, index) => ({ ...pending, txId: `0x1${index}`, confirmations: 3 })),
  );
  const service = getTransactionService();
  vi.spyOn(service, 'fetchTxs').mockResolvedValue();
  vi.spyOn(service, 'findGaps').mockReturnValue([{} as never]);
  const fill = vi.spyOn(service, 'fillGaps').mockRejectedValue(new Error('503'));
  const { result } = renderHook(() => useHistoryUseCase({}), { wrapper: WithStore });
  await act(() => result.current.fetch());
  expect([result.current.data.length, result.current.nextError?.message]).toEqual([50, '503']);
  await act(async () => result.current.fetchNext());
  expect(result.current.data).toHaveLength(100);
  expect(fill).toHaveBeenCalledOnce();
  await act(async () => result.current.retryNext());
  expect(fill).toHaveBeenCalledTimes(2);
});

test('pages that a list still waits for hold up no list of another coin', async () => {
  const service = getTransactionService();
  vi.spyOn(service, 'fetchTxs').mockResolvedValue();
  vi.spyOn(service, 'findGaps').mockImplementation(({ coinTypes }) =>
    coinTypes.includes(CoinType.ETH) ? [{} as never] : [],
  );
  vi.spyOn(service, 'fillGaps').mockReturnValue(new Promise(() => {}));
  const { result, rerender } = renderHook(coinType => useHistoryUseCase({ coinTypes: [coinType] }), {
    wrapper: WithStore,
    initialProps: CoinType.ETH as CoinType,
  });
  await act(() => result.current.fetch());
  expect(result.current.hasMore).toBe(true);
  rerender(CoinType.BTC);
  expect(result.current).toMatchObject({ data: [], loading: false });
});

test('an empty list whose next pages wait for a press hasn’t failed', async () => {
  const service = getTransactionService();
  vi.spyOn(service, 'fetchTxs').mockResolvedValue();
  vi.spyOn(service, 'findGaps').mockReturnValue([{} as never]);
  vi.spyOn(service, 'fillGaps').mockRejectedValue(new MorePages());
  const { result } = renderHook(() => useHistoryUseCase({ coinTypes: [CoinType.BTC] }), {
    wrapper: WithStore,
  });
  await act(() => result.current.fetch());
  expect(result.current).toMatchObject({ data: [], error: undefined, hasMore: true, isPaused: true });
});
