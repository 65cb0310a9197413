import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { useLatestEntry } from './useHistoryUseCase';

// Only the test changes what is stored.
vi.mock('@/ui/hooks/useRepeatedAnswer', () => ({ useRepeatInSight() {} }));

const CARD = 'QDU1';
const ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';

beforeAll(async () => {
  await prepareDatabase();
  getWalletRepository().createWallets(CARD, [newTestWallet(CoinType.ETH, [ADDRESS])]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});

test('the page of a pending payment sees it arrive, also if it turns out to be of another kind', () => {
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
  const write = (entity: HistoryEntity) => getTransactionRepository().createOrUpdateTxs([entity]);
  write(pending);
  const { result } = renderHook(() => useLatestEntry(pending), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(result.current.confirmations).toBe(0);
  act(() => write({ ...pending, transactionType: HistoryTransactionType.SMART_CONTRACT, confirmations: 3 }));
  expect(result.current.confirmations).toBe(3);
});
