/*
 * Checks which of three things the row below a zero total shows: the ready message, the change, or
 * nothing. Each test stores a card with its coins, switches the store to it and renders the row,
 * while requests for the history stay open until the test answers them. The first test then
 * changes one stored fact at a time and expects the row to follow without being rendered anew. The
 * others cover wallets for which the change is shown at once.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getTransactionService } from '@/services/history/transactionService';
import { setIsCopyEmptied } from '@/services/wallets/emptiedCopies';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import ZeroTotalRow from './ZeroTotalRow';

const ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
/**
 * Stored with the card in open, and used again to mark another card as an emptied copy. The row
 * finds such copies by this shared digest.
 */
const DIGEST = 'a'.repeat(40);
const { ETH, ZEC } = CoinType;

// Runs once for all tests, so records stay from one to the next. That is why each case has a card
// id of its own.
beforeAll(prepareDatabase);

/** Emptied by another phone. */
const listPayment = () =>
  getTransactionRepository().createOrUpdateTxs([
    {
      coinType: ETH,
      txId: '0x1',
      userAddress: ADDRESS,
      amountInfo: { amount: '1', symbol: 'ETH' },
      feeInfo: { amount: '0', symbol: 'ETH' },
      senders: ['somebody'],
      receivers: [ADDRESS],
      transactionType: HistoryTransactionType.RECEIVE,
      explorerUrl: '',
      confirmations: 5,
      timestamp: '1700000000',
    },
  ]);

const READY = 'Your wallet is ready.';
const CHANGE = '+0.00%';
/**
 * The empty string stands for a row that shows neither text.
 */
const shown = () => [READY, CHANGE].find(text => screen.queryByText(text)) ?? '';

/**
 * Everything is stored before rendering, so the first render already sees the complete wallet.
 */
function open(cardId: string, coins: ReturnType<typeof newTestWallet>[], isNewSeed = true) {
  getCardRepository().create(cardId);
  getCardRepository().updateAccountDigests(cardId, DIGEST.slice(0, 10), DIGEST);
  getWalletRepository().createWallets(cardId, coins);
  if (isNewSeed) AddressSearches.markAsNewSeed(cardId);
  store.dispatch(currentCardActions.cardSwitched(cardId));
  // Grows with each request, also after open has returned. Its length therefore tells how often
  // the history was asked for.
  const answers: { succeed: () => void; fail: (error: Error) => void }[] = [];
  vi.spyOn(getTransactionService(), 'fetchTxs').mockImplementation(
    () => new Promise((succeed, fail) => answers.push({ succeed, fail })),
  );
  renderOnPhone(
    <WithStore>
      <NavigationContext value={{ isFocused: () => true, addListener: () => () => {} } as never}>
        <ZeroTotalRow>{CHANGE}</ZeroTotalRow>
      </NavigationContext>
    </WithStore>,
  );
  return answers;
}

test('a wallet is called ready once its history is surely empty, and nothing is said before', async () => {
  const answers = open('QDU1', [newTestWallet(ETH, [ADDRESS])]);
  await waitFor(() => expect(answers).toHaveLength(1));
  expect(shown()).toBe('');
  // A failed request proves nothing about the history, so the row stays empty until the repeated
  // one succeeds.
  await act(async () => answers[0]?.fail(new Error('offline')));
  expect(shown()).toBe('');
  await waitFor(() => expect(answers).toHaveLength(2), { timeout: 5000 });
  answers[1]?.succeed();
  await screen.findByText(READY);
  // A running search may still find funds, so the message goes away although the history was found
  // empty.
  act(() => AddressSearches.begin('QDU1', [ETH]));
  expect(shown()).toBe('');
  // Ends the search and leaves a record without the mark of a new seed. The ready message below,
  // once the mark is back, shows that the search is over.
  act(() => AddressSearches.update('QDU1', ETH));
  act(() => AddressSearches.write('QDU1', { coins: {}, addresses: {} }));
  // A phrase from elsewhere, or a wallet of which nobody knows any more.
  expect(shown()).toBe(CHANGE);
  act(() => AddressSearches.markAsNewSeed('QDU1'));
  expect(shown()).toBe(READY);
  act(() => setIsOnlyCopy('QDU1', true));
  expect(shown()).toBe(CHANGE);
  act(() => setIsOnlyCopy('QDU1', false));
  expect(shown()).toBe(READY);
  // Another card with the same digest is reported as emptied, which makes this one possibly the
  // last copy.
  act(() => setIsCopyEmptied(DIGEST, 'QDR2', true));
  expect(shown()).toBe(CHANGE);
  act(() => setIsCopyEmptied(DIGEST, 'QDR2', false));
  expect(shown()).toBe(READY);
  // The stored payment reaches the row through its live query, without another request.
  act(listPayment);
  expect(shown()).toBe(CHANGE);
});

// Each case is decided by local data, so the change is expected right after rendering, with no
// answer awaited.
test.each([
  ['has a hidden coin', 'QDU2', { ...newTestWallet(ETH, [ADDRESS]), enabled: false }],
  ['has a coin whose receipts nobody lists', 'QDU3', newTestWallet(ZEC, ['t1'])],
  ['has no coins', 'QDU4', undefined],
])('a wallet that %s may have held something', (_, cardId, wallet) => {
  open(cardId, wallet ? [wallet] : []);
  expect(shown()).toBe(CHANGE);
});

// Not being a new seed settles what is shown, but must not keep the request from being sent.
test('a restored wallet asks for its payments, too: they tell of addresses that another phone has added', async () => {
  const answers = open('QDU5', [newTestWallet(ETH, ['0x5'])], false);
  await waitFor(() => expect(answers).toHaveLength(1));
  expect(shown()).toBe(CHANGE);
});
