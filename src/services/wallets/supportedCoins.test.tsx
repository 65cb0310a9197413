/*
 * Renders the hook for a card whose only wallet has two addresses, one of them hidden, and checks
 * that the reported balance leaves the hidden one out.
 */
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useQuendalionSupportedCoins } from './supportedCoins';

test('what hidden addresses hold can’t be swapped', async () => {
  await prepareDatabase();
  const repository = getWalletRepository();
  repository.createWallets('SW1', [newTestWallet(CoinType.ETH, ['0xa', '0xb'])]);
  const balances = [
    { address: '0xa', balance: '1' },
    { address: '0xb', balance: '3' },
  ];
  repository.updateBalances('SW1', [{ coinType: CoinType.ETH, balances }]);
  // Index 1 is '0xb', so the larger balance is the one that gets hidden.
  repository.updateSameNetworkAddressesHidden('SW1', CoinType.ETH, 1, true);
  // The hook takes its wallets from the current card, so the card has to be selected before it is
  // rendered.
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  const { result } = renderHook(() => useQuendalionSupportedCoins('1'), { wrapper: WithStore });
  // A balance of '4' would mean that the hidden address was counted.
  expect(result.current.find(({ coinType }) => coinType === CoinType.ETH)?.balance).toBe('1');
});
