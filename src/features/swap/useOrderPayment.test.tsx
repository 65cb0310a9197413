/*
 * These tests run the payment hook with signing and sending replaced by a mock, so that they play
 * the network themselves by calling the callbacks that `pay` hands over. They check which wallet a
 * late answer is booked on, in which state an order ends after each outcome, and whether the coin
 * received is shown again. The store and the wallet repository aren't replaced, so their effects
 * are read back from there.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SendTxError } from '@/features/sign/sending/sendTxError';
import { type SignAndSendOptions, useSignAndSend } from '@/features/sign/useSignAndSend';
import { prepareDatabase } from '@/platform/database';
import { getExchangeLogService } from '@/services/swap/exchangeLogService';
import { initEventTracker } from '@/services/tracking/trackers';
import { currentCardActions } from '@/state/currentCard';
import { exchangeOrderActions, selectNeedRefreshQuote } from '@/state/exchangeOrder';
import { store } from '@/state/store';
import type { ExchangeDomainData } from './exchangeDomainData';
import { type PaymentState, useOrderPayment } from './useOrderPayment';

// Vitest moves these mocks above the imports, so the hook under test already gets them when it is
// loaded. Each test then sets what `useSignAndSend` returns.
vi.mock('@/features/sign/useSignAndSend', () => ({ useSignAndSend: vi.fn() }));
vi.mock('./rawDataMapper', () => ({ createRawDataFromExchange: () => ({}) }));
vi.mock('./OrderFigures', () => ({ OrderFigures: () => null }));

const coin = { coinType: CoinType.ETH, symbol: 'ETH', name: 'Ether' };
/**
 * Holds little more than what the hook reads, hence the cast. The address 0xb matters in the last
 * test, where it decides whether the coin goes to the user's own wallet.
 */
const order = {
  swapInfo: { fromCurrency: coin, toCurrency: coin, provider: '', transaction: {} },
  quote: { providerInfo: {} },
  fromAddresses: [],
  toAddress: '0xb',
  rateType: 'Floating',
  orderedAt: 0,
} as unknown as ExchangeDomainData;

const showPayment = (paid = order) =>
  renderHook(() => useOrderPayment(paid, () => {}), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

beforeAll(async () => {
  await prepareDatabase();
  initEventTracker();
});

test('a payment that is answered late stays with the wallet that has ordered, and leaves the form of the next one', async () => {
  // Derives the digest from the card's id, so the logged entry shows which card it was read for.
  vi.spyOn(getCardRepository(), 'findOneById').mockImplementation(
    id => ({ accountDigest: `digest of ${id}` }) as never,
  );
  const log = vi.spyOn(getExchangeLogService(), 'log').mockResolvedValue({});
  // A promise that never settles keeps `pay` waiting, which leaves the test free to call the
  // callbacks at a moment of its choice.
  const signAndSend = vi.fn().mockReturnValue(new Promise(() => {}));
  vi.mocked(useSignAndSend).mockReturnValue({ signAndSend, isBusy: false, element: undefined });
  store.dispatch(currentCardActions.cardSwitched('payer'));
  const { result } = showPayment();
  // The promise of `pay` is dropped with `void`, as waiting for it would never end here.
  await act(async () => void result.current.pay());
  const [, options] = signAndSend.mock.calls[0] ?? [];
  act(() => options.onDataSigned());
  expect(selectNeedRefreshQuote(store.getState())).toBe(true);
  // Clears the flag that signing has set. If the late answer set it again, the form of the other
  // wallet would be reset, and the last check would fail.
  store.dispatch(exchangeOrderActions.quoteRefreshed());
  store.dispatch(currentCardActions.cardSwitched('other'));
  act(() => options.onTxSent('0x1'));
  // The owner was read at the first render, so the entry names the payer although another card is
  // selected by now.
  expect(log.mock.calls).toMatchObject([
    [{ eventType: 'tx_sent', payload: { cardId: 'payer', accountDigest: 'digest of payer', txId: '0x1' } }],
  ]);
  expect(selectNeedRefreshQuote(store.getState())).toBe(false);
});

type News = Pick<SignAndSendOptions, 'onDataSigned' | 'onTxSent' | 'onTxFailed' | 'onTxSentError'>;

// Without a third element, nothing is signed and `signAndSend` resolves to undefined, so `pay`
// finds the state still at 'paying' and sets it back to 'open'.
test.each<[string, PaymentState, ((news: News) => unknown)?]>([
  ['the signature was refused', 'open'],
  [
    'it was sent, and has failed in its block once its result was closed',
    'failed',
    ({ onTxSent, onTxFailed }) => {
      onTxSent?.('0x1');
      // The timer fires after the transaction's id has been returned, so the failure reaches a
      // payment that already counts as completed. `isCompleted` must then turn false again.
      setTimeout(() => onTxFailed?.());
      return { txId: '0x1' };
    },
  ],
  [
    'it has failed in its block, and the answer to its broadcast was lost',
    'failed',
    ({ onTxSentError }) => onTxSentError?.(new SendTxError('', 'failed', '0x1')),
  ],
  ['nobody has answered', 'unclear', ({ onTxSentError }) => onTxSentError?.(new SendTxError(''))],
  ['the network has refused it', 'open', ({ onTxSentError }) => onTxSentError?.(new SendTxError('', 'fee'))],
])('how an order stands after its payment: %s', async (_name, state, happen) => {
  vi.spyOn(getExchangeLogService(), 'log').mockResolvedValue({});
  const signAndSend = async (_: unknown, news: News) => {
    // Signing moves the state to 'unclear' before any answer. A refusal such as 'fee' then sets it
    // to 'paying', as `pay` is still running, and the end of `pay` makes that 'open'. For 'failed'
    // it stays 'failed', since only 'paying' is reopened.
    if (happen) news.onDataSigned?.('');
    return happen?.(news);
  };
  vi.mocked(useSignAndSend).mockReturnValue({ signAndSend, isBusy: false, element: undefined } as never);
  const { result } = showPayment();
  await act(() => result.current.pay());
  // Waits because the failure in the block comes from a timer, after `pay` has resolved.
  await waitFor(() => expect([result.current.state, result.current.isCompleted]).toEqual([state, false]));
});

test.each([
  ['one’s own address', '0xb', true],
  ['a friend', '0xc', false],
])('a hidden coin that is swapped into shows again if it goes to %s', async (name, toAddress, isShown) => {
  vi.spyOn(getExchangeLogService(), 'log').mockResolvedValue({});
  const signAndSend = vi.fn().mockReturnValue(new Promise(() => {}));
  vi.mocked(useSignAndSend).mockReturnValue({ signAndSend, isBusy: false, element: undefined });
  store.dispatch(currentCardActions.cardSwitched(name));
  const wallets = getWalletRepository();
  // The wallet is hidden and owns 0xb alone, so an order to 0xc finds no wallet of this card and
  // leaves the coin hidden. The case's name serves as card id, which keeps the two cases apart.
  wallets.createWallets(name, [newTestWallet(CoinType.ETH, ['0xb'], { enabled: false })]);
  const read = () => wallets.findOneByFilter({ cardId: name, coinType: CoinType.ETH });
  const { result } = showPayment({ ...order, toAddress });
  await act(async () => void result.current.pay());
  const [, news] = signAndSend.mock.calls[0] ?? [];
  // An error without a refusal may still mean that the payment has arrived, and as it carries an
  // id, the order is noted at once and the coin shown.
  act(() => news.onTxSentError(new SendTxError('', undefined, '0x1')));
  expect(read()?.enabled).toBe(isShown);

  // Hidden before the network has answered after all.
  wallets.updateEnabled(read()?.walletId ?? '', false);
  // The order is noted a second time here, but `isNoted` lets the coin be shown just once, so the
  // user's choice to hide it again is kept.
  act(() => news.onTxSent('0x1'));
  expect(read()?.enabled).toBe(false);
});
