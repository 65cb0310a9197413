/*
 * Renders the mapper together with the contacts hook and compares the counterparty's text before
 * and after the contact's token account is known. The entry lists just that account as its
 * receiver, so the contact's own address matches nothing until the account has been looked up.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { addressBookActions } from '@/state/addressBook';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { UiHistoryItemMapper } from './historyItem';
import { useHistoryContacts } from './useHistoryContacts';

test('a contact on Solana is named after a restart, though the history only has the token account', async () => {
  const address = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
  const contact = { id: '1', coinType: CoinType.SOL, address, label: 'Maya' };
  store.dispatch(addressBookActions.contactAddressAdded(contact));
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
  const { result } = renderHook(
    () => UiHistoryItemMapper.mapUiHistoryItem(entry, useHistoryContacts(entry.coinType)).counterpartyText,
    { wrapper: WithStore },
  );
  // The first render comes before the answer, so the account stands there with its first eight and
  // last six characters. The answer brings a new array, which renders the callback again, and by
  // then the account can be turned into Maya's address.
  expect(result.current).toBe('To 5N3f1tj9…xyZAgt');
  await waitFor(() => expect(result.current).toBe('To Maya'));
});
