import { act, renderHook } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useCurrentWalletsByFilter, useOneAddressByFilter } from './walletHooks';

beforeAll(prepareDatabase);

test("screens follow the current card's wallets, and get anew only the wallet that changed", () => {
  const repository = getWalletRepository();
  repository.createWallets(
    'QDU1',
    ['3C', '90'].map(coinType => newTestWallet(coinType, ['0xAa'])),
  );
  const { result } = renderHook(
    () => ({
      wallets: useCurrentWalletsByFilter({ walletEnabled: true }),
      address: useOneAddressByFilter({ coinType: '3c', address: '0xAA' }),
    }),
    { wrapper: WithStore },
  );
  expect(result.current).toEqual({ wallets: [], address: undefined });

  act(() => void store.dispatch(currentCardActions.cardSwitched('QDU1')));
  const [ether, ripple] = result.current.wallets;
  expect([ether?.coinType, ripple?.coinType]).toEqual(['3C', '90']);
  expect(result.current.address?.balance).toBe('0');

  act(() =>
    repository.updateBalances('QDU1', [
      { coinType: '3C', balances: [{ address: '0xaa', balance: '7' }] },
      { coinType: '90', balances: [{ address: '0xaa', balance: '0' }] },
    ]),
  );
  expect(result.current.address?.balance).toBe('7');
  expect(result.current.wallets[0]).not.toBe(ether);
  expect(result.current.wallets[1]).toBe(ripple);
});
