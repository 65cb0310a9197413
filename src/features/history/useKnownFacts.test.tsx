/*
 * Renders useKnownFacts for an entry of the history and compares the texts that
 * UiHistoryItemMapper makes from what it returns. Each test first stores what the phone should
 * know, as a contact, a signed payment or the wallets of two cards. The tests share one database,
 * one store and one signedPayments, and nothing is cleared in between, so payments are kept apart
 * by their txId. The Solana tests have to wait for a token account, while the others can read the
 * first render.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { findAssociatedTokenAddress, TOKEN_PROGRAM_ID } from 'coin-packages/solana/keys';
import { beforeAll, expect, test } from 'vitest';
import { getTokenAddress, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import {
  type HistoryEntity,
  HistoryTransactionType,
  ONLY_LISTED_HERE,
} from '@/database/transactions/historyEntity';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { signedPayments } from '@/services/payments/signedPayments';
import { addressBookActions } from '@/state/addressBook';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { UiHistoryItemMapper } from './historyItem';
import { useKnownFacts } from './useKnownFacts';

// Runs once for all tests, so what one of them writes is still there for the next.
beforeAll(prepareDatabase);

/**
 * The tests spread this entry and replace what matters to them. Its receiver is the token account
 * that belongs to the contact of the first test, so neither address can be changed alone.
 */
const entry: HistoryEntity = {
  coinType: getTokenType(CoinType.SOL, 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v'),
  feeInfo: { amount: '0.000005', symbol: 'SOL' },
  amountInfo: { amount: '25', symbol: 'USDC' },
  senders: ['TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA'],
  receivers: ['5N3f1tj9v1vc5TUZ8S7mCAnVmjVKrfnzXWhxLaxyZAgt'],
  transactionType: HistoryTransactionType.SEND,
  txId: '1',
  explorerUrl: '',
  confirmations: 3,
  timestamp: '1700000000',
  userAddress: 'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA',
};

test('a contact on Solana is named after a restart, though the history only has the token account', async () => {
  const address = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
  const contact = { id: '1', coinType: CoinType.SOL, address, label: 'Maya' };
  store.dispatch(addressBookActions.contactAddressAdded(contact));
  // Hook and mapper run in the same render, so the text follows when the hook returns a new
  // object.
  const { result } = renderHook(
    () => UiHistoryItemMapper.mapUiHistoryItem(entry, useKnownFacts(entry)).counterpartyText,
    { wrapper: WithStore },
  );
  // Token accounts are answered asynchronously, so the first render only has the receiver,
  // shortened to its first eight and last six characters.
  expect(result.current).toBe('To 5N3f1tj9…xyZAgt');
  await waitFor(() => expect(result.current).toBe('To Maya'));
});

test('who was paid with a token on Solana has his own address after a restart, and not that of his token account', async () => {
  const recipient = 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL';
  // Derived from the recipient and the token, so the entry itself never contains the recipient's
  // address.
  const account = findAssociatedTokenAddress(recipient, getTokenAddress(entry.coinType), TOKEN_PROGRAM_ID);
  // The hook finds this record by its txId, which must equal that of the entry below.
  signedPayments.add({ txId: '2', mainCoinType: CoinType.SOL, fromAddress: '', recipient });
  const paid = { ...entry, txId: '2', receivers: [account] };
  const { result } = renderHook(
    () => UiHistoryItemMapper.mapUiHistoryItem(paid, useKnownFacts(paid)).counterpartyText,
    { wrapper: WithStore },
  );
  await waitFor(() => expect(result.current).toBe('To GjJyeC1r…A27AhL'));
});

test('what one sends to oneself names the own address, and that of another wallet with the wallet', () => {
  // Gives 0x111…, 0x222… and 0x333…, each with 40 digits. The first two go to the card SW1 and the
  // third to QDU1.
  const [first, second, other] = ['1', '2', '3'].map(digit => `0x${digit.repeat(40)}`) as [
    string,
    string,
    string,
  ];
  for (const [cardId, addresses] of [
    ['QDU1', [other]],
    ['SW1', [first, second]],
  ] as const) {
    getCardRepository().create(cardId);
    getCardRepository().markAsOnboarded(cardId, true);
    getWalletRepository().createWallets(cardId, [newTestWallet(CoinType.ETH, addresses)]);
  }
  getCardRepository().updateCardLabel('QDU1', 'Savings');
  // SW1 becomes the current card, so its addresses are named without a wallet, and the one of QDU1
  // gets the label Savings.
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  const payment: HistoryEntity = { ...entry, coinType: CoinType.ETH_USDT, senders: [first] };
  // One render is enough, as the hook asks for token accounts only if the coin is a Solana token.
  const read = (receiver: string) => {
    const paid = { ...payment, receivers: [receiver] };
    const { result } = renderHook(() => useKnownFacts(paid), { wrapper: WithStore });
    return UiHistoryItemMapper.mapUiHistoryItem(paid, result.current).counterpartyText;
  };
  expect([second, other].map(read)).toEqual(['To Ethereum 2', 'To Ethereum 1 · Savings']);
});

test('a payment isn’t called pending once its answer is lost, until the network has it', () => {
  const txId = '0x5';
  const sender = { mainCoinType: CoinType.ETH, fromAddress: '0xa' };
  signedPayments.add({ ...sender, txId, recipient: '0xb' });
  // Returns a function and not the text, so that the same mounted row can be read again after each
  // change of signedPayments. This also shows that the hook is subscribed to them.
  const open = (confirmations: number) => {
    const payment = { ...entry, coinType: CoinType.ETH_USDT, txId, confirmations };
    const { result } = renderHook(() => useKnownFacts(payment), { wrapper: WithStore });
    return () => UiHistoryItemMapper.mapUiHistoryItem(payment, result.current).transactionStatusText;
  };
  // What somebody else lists, the network has.
  const rows = [ONLY_LISTED_HERE, 0].map(open);
  const read = () => rows.map(row => row());
  expect(read()).toEqual(['Pending', 'Pending']);
  // Only the row with ONLY_LISTED_HERE looks up the payment's record. The one with 0 confirmations
  // stays pending whatever the record says.
  act(() => signedPayments.leaveToNext(txId));
  expect(read()).toEqual(['We can’t tell if it was sent', 'Pending']);
  // The same bytes are on their way again.
  act(() => {
    // Adding the same txId again ends the doubt, even after a missing answer. The next step shows
    // that the doubt can come back.
    signedPayments.note(txId, 'noAnswer');
    signedPayments.add({ ...sender, txId, recipient: '0xb' });
  });
  expect(read()).toEqual(['Pending', 'Pending']);
  act(() => signedPayments.leaveToNext(txId));
  expect(read()).toEqual(['We can’t tell if it was sent', 'Pending']);
  // `void` drops the result, because act would treat a returned promise as asynchronous work.
  act(() => void signedPayments.note(txId, 'sent'));
  expect(read()).toEqual(['Pending', 'Pending']);
});
