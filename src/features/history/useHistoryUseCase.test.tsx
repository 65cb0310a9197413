/*
 * Tests how the list of payments and the page of a single one follow the database, how older pages
 * are asked for, and when swaps are loaded. The mocked hooks hand the timing to the tests: a
 * render leaves its wait in one variable and its next step in another, and that step runs when a
 * test calls it. Database and store are shared by all tests here, so what one has written is still
 * there for the next.
 */
import { act, renderHook } from '@testing-library/react';
import { startTestServices } from 'simulators/services/testing';
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { CoinsUnansweredError } from '@/services/history/historyInput';
import { getTransactionService, TransactionComposer } from '@/services/history/transactionService';
import { useOrderListUseCase } from '@/services/swap/useOrderListUseCase';
import { currentCardActions } from '@/state/currentCard';
import { type ExchangeOrder, exchangeOrderActions, selectAreOrdersKnown } from '@/state/exchangeOrder';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { MINUTE, SECOND } from '@/utils/time';
import { useHistoryUseCase, useLatestEntry } from './useHistoryUseCase';

/** What a page does by itself after a pause. */
let goOn: (() => Promise<unknown>) | undefined;
/** How long a page waits between two questions for payments on their way. */
let pauseMs: number | undefined;
// Only the test changes what is stored.
vi.mock('@/ui/hooks/useRepeatedAnswer', () => ({
  // Vitest moves the mock above the variables. That works because they are touched when a page
  // renders, and by then they exist.
  useRepeatInSight(_run: unknown, subject: string | undefined, rhythm: { pauseMs: number }) {
    pauseMs = subject ? rhythm.pauseMs : undefined;
  },
  // The list also gives a failure here while it merely pauses a long search, so a test can let it
  // go on although nothing was refused.
  useRetryInSight(failure: unknown, fetch: () => Promise<unknown>) {
    goOn = failure ? fetch : undefined;
  },
}));

const CARD = 'QDU1';
const ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';

beforeAll(async () => {
  await prepareDatabase();
  // Both wallets have the same address, so a Bitcoin entry can be made from the Ethereum one by
  // changing its coin alone.
  getWalletRepository().createWallets(CARD, [
    newTestWallet(CoinType.ETH, [ADDRESS]),
    newTestWallet(CoinType.BTC86, [ADDRESS]),
  ]);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});

/**
 * Without confirmations and without an error, it counts as on its way. Tests copy it with 3
 * confirmations for one that has arrived.
 */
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
  // The hook still holds the entry of the kind SEND, so the stored one must be found without
  // comparing kinds. Otherwise the page would stay at 0 confirmations.
  act(() => write({ ...pending, transactionType: HistoryTransactionType.SMART_CONTRACT, confirmations: 3 }));
  expect(result.current.confirmations).toBe(3);
});

test('Bitcoin alone is asked for once a minute, since a block takes ten', () => {
  const bitcoin = { ...pending, coinType: CoinType.BTC86 };
  write({ ...pending, confirmations: 3 }, bitcoin);
  renderHook(() => useHistoryUseCase({}), { wrapper: WithStore });
  expect(pauseMs).toBe(MINUTE);
  // Now both coins have a payment on its way, and the shorter pause wins.
  act(() => write(pending));
  expect(pauseMs).toBe(10 * SECOND);
  act(() => write({ ...pending, confirmations: 3 }, { ...bitcoin, confirmations: 1 }));
  // Nothing is on its way any more, so there is no subject and no pause.
  expect(pauseMs).toBeUndefined();
});

const pressNext = ({ next }: ReturnType<typeof useHistoryUseCase>) =>
  typeof next === 'object' && next.onPress();

/** With 120 stored payments on Ethereum, and none of other coins. */
function openList(gaps: string[], ...coinTypes: CoinType[]) {
  // The ids run from 0x10 to 0x1119, so another call updates the same entries instead of adding
  // 120 more.
  write(
    ...Array.from({ length: 120 }, (_, index) => ({ ...pending, txId: `0x1${index}`, confirmations: 3 })),
  );
  const service = getTransactionService();
  vi.spyOn(service, 'fetchTxs').mockResolvedValue();
  // The array is read anew at every call, so a test changes what is missing by changing its own
  // array.
  vi.spyOn(service, 'findGaps').mockImplementation(() => gaps.map(gap => ({ gap }) as never));
  // The spy sits on the prototype, where calls and answers of an earlier test could remain, hence
  // the reset. Tests that need another answer must set it after this.
  const ask = vi.spyOn(TransactionComposer.prototype, 'fetchTxs').mockReset().mockResolvedValue([]);
  const { result } = renderHook(() => useHistoryUseCase({ coinTypes }), { wrapper: WithStore });
  // Takes the calls out of the spy, so each check sees just what was asked since the check before.
  const takeAsked = () => ask.mock.calls.splice(0).map(([inputs]) => inputs.map(({ gap }) => gap));
  return { ask, result, takeAsked };
}

test('while a page in between can’t be loaded, older payments that are stored are listed, and new questions don’t wait for it', async () => {
  const gaps = ['refused'];
  const { ask, result, takeAsked } = openList(gaps);
  ask.mockRejectedValue(new Error('503'));
  await act(() => result.current.fetch());
  expect(result.current.data).toHaveLength(50);
  expect(result.current.next).toMatchObject({ is: 'failed' });
  await act(async () => result.current.fetchNext());
  expect(result.current.data).toHaveLength(100);
  // One question for two steps: the second step lists 50 more stored payments and leaves the
  // refused page alone.
  expect(takeAsked()).toEqual([['refused']]);
  gaps.push('new');
  await act(async () => result.current.fetchNext());
  expect(takeAsked()).toEqual([['new']]);
  // A press is the user's own wish to try again, so the refused page is included this time.
  await act(async () => pressNext(result.current));
  expect(takeAsked()).toEqual([['refused', 'new']]);
});

test('a coin without an answer holds up no older payments of the others', async () => {
  const { result, takeAsked } = openList(['older']);
  // Replaces the empty answer that openList has set. The newest payments now fail, yet the older
  // page must still be asked for, and the error must still be shown.
  vi.spyOn(getTransactionService(), 'fetchTxs').mockRejectedValue(new CoinsUnansweredError('No answer'));
  await act(() => result.current.fetch());
  expect(result.current.error?.message).toBe('No answer');
  expect(takeAsked()).toEqual([['older']]);
});

/** Each page has nothing but what isn't listed. */
function openFlooded(...coinTypes: CoinType[]) {
  const gaps = ['page 0'];
  const list = openList(gaps, ...coinTypes);
  // The gap gets a new name with each answer, "page 0" becoming "page 1", so that it counts as a
  // further question. A gap that keeps its name is asked for once, like "older" above.
  list.ask.mockImplementation(async () => {
    gaps[0] = `page ${Number(gaps[0]?.slice(5)) + 1}`;
    return [];
  });
  return list;
}

test('below a flood of worthless payments, the search goes on by itself while a list is full', async () => {
  const { result, takeAsked } = openFlooded();
  await act(() => result.current.fetch());
  // Ten questions are the limit of one run. The list then still shows that it is loading, and the
  // next run brings ten more.
  expect(takeAsked()).toHaveLength(10);
  expect(result.current.next).toBe('loading');
  await act(async () => goOn?.());
  expect(takeAsked()).toHaveLength(10);
  await act(async () => result.current.fetchNext());
  // Lists grow by 50, so two steps make room for 150, which is more than is stored. The list is no
  // longer full, and the search waits for a press instead of going on.
  await act(async () => result.current.fetchNext());
  expect(result.current.next).toMatchObject({ is: 'waiting' });
  expect([goOn, takeAsked()]).toEqual([undefined, []]);
});

test('an empty list whose next pages wait for a press hasn’t failed', async () => {
  const { result } = openFlooded(CoinType.BTC);
  await act(() => result.current.fetch());
  // An empty answer to every question isn't an error, so the page can offer to search on.
  expect(result.current).toMatchObject({ data: [], error: undefined, next: { is: 'waiting' } });
});

test('pages that a list still waits for hold up no list of another coin', async () => {
  const service = getTransactionService();
  vi.spyOn(service, 'fetchTxs').mockResolvedValue();
  vi.spyOn(service, 'findGaps').mockImplementation(({ coinTypes }) =>
    coinTypes.includes(CoinType.ETH) ? [{} as never] : [],
  );
  // This promise never settles. The fetch below must end without waiting for it, or the test would
  // hang there.
  vi.spyOn(service, 'fillGaps').mockReturnValue(new Promise(() => {}));
  const { result, rerender } = renderHook(coinType => useHistoryUseCase({ coinTypes: [coinType] }), {
    wrapper: WithStore,
    initialProps: CoinType.ETH as CoinType,
  });
  await act(() => result.current.fetch());
  expect(result.current.next).toBe('loading');
  // The same hook instance changes its coin while the question for Ethereum is still open, so that
  // question must not count as loading for Bitcoin.
  rerender(CoinType.BTC);
  expect(result.current).toMatchObject({ data: [], loading: false });
});

test('swaps are asked for once for each wallet: none is an answer, too, but deletes nothing', async () => {
  const services = await startTestServices();
  onTestFinished(() => services.close());
  vi.spyOn(getTransactionService(), 'fetchTxs').mockResolvedValue();
  getCardRepository().create(CARD);
  getCardRepository().updateAccountDigests(CARD, 'digest', '');
  const open = async () => {
    const { result } = renderHook(() => useHistoryUseCase({}), { wrapper: WithStore });
    await act(() => result.current.fetch());
  };
  const known = () => selectAreOrdersKnown(store.getState(), 'digest');
  // Nobody answers yet.
  await services.fail({ path: '/swap', status: 503, times: 1 });
  await open();
  // Polled, because the fetch of the list can end before the question for swaps has arrived.
  await expect.poll(() => services.requests('/swap')).toHaveLength(1);
  expect(known()).toBe(false);
  await open();
  await expect.poll(known).toBe(true);
  await open();
  // The refused question and the answered one make two, so the third opening has asked nothing.
  expect(await services.requests('/swap')).toHaveLength(2);

  const orders = [{ orderInfo: { txId: '0x1' } } as ExchangeOrder];
  // The server has no swaps to tell of. Its empty answer must leave this order in the store.
  store.dispatch(exchangeOrderActions.exchangeOrdersLoaded({ accountDigest: 'digest', orders }));
  const { result } = renderHook(useOrderListUseCase, { wrapper: WithStore });
  await act(() => result.current.loadOrders());
  expect(result.current.data).toEqual(orders);
});
