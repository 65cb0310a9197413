/*
 * Checks that the wallet hooks follow the current card, stored balances, prices and network names.
 * Changes made after a hook is rendered run inside act, so that React has applied the updates
 * before the next expectation. The first test keeps wallet objects from an earlier render and
 * compares them by identity later, so its steps depend on their order.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useCurrentWalletsByFilter, useOneAddressByFilter, useWalletsByFilter } from './walletHooks';

// The database is prepared once for both tests; their different card IDs keep the wallets apart.
beforeAll(async () => {
  await prepareDatabase();
  provideCustomEvms(getCustomEvmService());
});

test('screens follow the current card’s wallets, and only a changed wallet is a new object', () => {
  const repository = getWalletRepository();
  repository.createWallets(
    'QDU1',
    ['3C', '90'].map(coinType => newTestWallet(coinType, ['0xAa'])),
  );
  // The filter's '3c' and '0xAA' differ in case from the stored '3C' and '0xAa', so the address is
  // only found if case is ignored.
  const { result } = renderHook(
    () => ({
      wallets: useCurrentWalletsByFilter({ walletEnabled: true }),
      address: useOneAddressByFilter({ coinType: '3c', address: '0xAA' }),
    }),
    { wrapper: WithStore },
  );
  // The wallets are stored already, but no card is current yet.
  expect(result.current).toEqual({ wallets: [], address: undefined });

  act(() => void store.dispatch(currentCardActions.cardSwitched('QDU1')));
  // Kept to find out later which of the two objects was replaced.
  const [ether, ripple] = result.current.wallets;
  expect([ether?.coinType, ripple?.coinType]).toEqual(['3C', '90']);
  expect(result.current.address?.balance).toBe('0');

  // The second coin is written too, but with the '0' that it already has. A write that changes
  // nothing must not produce a new object, or whatever compares wallets by identity would see a
  // change.
  act(() =>
    repository.updateBalances('QDU1', [
      { coinType: '3C', balances: [{ address: '0xaa', balance: '7' }] },
      { coinType: '90', balances: [{ address: '0xaa', balance: '0' }] },
    ]),
  );
  expect(result.current.address?.balance).toBe('7');
  expect(result.current.wallets[0]).not.toBe(ether);
  expect(result.current.wallets[1]).toBe(ripple);

  const rise = { coinType: '3C', exchangeRate: '3000', usdRateStatus: UsdRateStatus.HaveData, assetTags: [] };
  act(() => getCoinPriceRepository().createOrUpdateCoinPrices([rise]));
  expect(result.current.address?.balance).toBe('7');
  // The second coin's price was never fetched, so its rate is undefined and not '0', which would
  // mean that the market has no price.
  expect(result.current.wallets.map(({ usdRate }) => usdRate)).toEqual(['3000', undefined]);
  // A price for one coin leaves the other's wallet object as it was.
  expect(result.current.wallets[1]).toBe(ripple);
});

test('a wallet is named by its network’s current name', () => {
  const network = (name: string) => ({ chainId: 777, name, symbol: 'ME', rpcUrl: '' });
  getCustomEvmService().createOrUpdate(network('Mine'));
  // The number in the coin type is the network's chainId, which links the wallet to the network
  // created above.
  getWalletRepository().createWallets('QDU2', [newTestWallet('CustomEvm=777', ['0xAa'])]);
  const { result } = renderHook(() => useWalletsByFilter({ cardId: 'QDU2' })[0]?.coinName, {
    wrapper: WithStore,
  });
  expect(result.current).toBe('Mine');
  // The same chainId updates the network instead of adding one. The stored wallet isn't written
  // again, so the new name can only come from the network's configuration, which takes precedence
  // over the name stored with the wallet.
  act(() => getCustomEvmService().createOrUpdate(network('Ours')));
  expect(result.current).toBe('Ours');
});
