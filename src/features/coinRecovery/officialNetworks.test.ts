/*
 * Follows the custom network with chain ID 8453 through its replacement by the official BASE. The
 * steps of the single test build on each other: it stores networks, wallets, a contact and a
 * browser tab, checks when a migration is due, lets one attempt fail, then repeats it and looks at
 * everything that referred to the old network.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository, WalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { addressBookActions } from '@/state/addressBook';
import { browserActions } from '@/state/browser';
import { getStore } from '@/state/store';
import { migrateCustomEvm, shouldMigrateCustomEvm } from './officialNetworks';

beforeAll(prepareDatabase);

test('a custom network is replaced by the official one, and stays while it has wallets', () => {
  const own = 'CustomEvm=8453';
  const contract = '0x00000000000000000000000000000000000000aa';
  const networks = getCustomEvmService();
  // Only 8453 is migrated below. The others show that the rest stays; 61, 14 and 19 are the chains
  // of ETC, FLR and SGB.
  networks.createMultiple(
    [8453, 5001, 61, 14, 19].map(chainId => ({
      chainId,
      name: 'Own',
      symbol: 'O',
      rpcUrl: 'https://node.example',
    })),
  );
  // One wallet for the network's own coin and one for a token, whose type is the network's
  // followed by the contract. Both have to be renamed.
  getWalletRepository().createWallets(
    'QDU1',
    [own, `${own}:${contract}`].map(coinType => newTestWallet(coinType, ['0xa'])),
  );
  const contact = { id: '1', coinType: own, address: '0xb', label: 'Bea' };
  getStore().dispatch(addressBookActions.contactAddressAdded(contact));
  getStore().dispatch(browserActions.initBrowserWithIdCompleted({ id: 'tab', url: 'https://a.example' }));
  getStore().dispatch(browserActions.changeBrowserNetwork({ id: 'tab', network: own }));
  const wallets = () =>
    getWalletRepository()
      .queryWalletsByFilter({ cardId: 'QDU1' })
      .map(({ coinType }) => coinType);

  expect([shouldMigrateCustomEvm([CoinType.BASE_USDC]), shouldMigrateCustomEvm([CoinType.ETH])]).toEqual([
    true,
    false,
  ]);
  // Their official keys have other paths: the coins of the own network could never be spent again.
  expect(shouldMigrateCustomEvm([CoinType.ETC, CoinType.FLR, CoinType.SGB])).toBe(false);

  // Makes the first step of the migration fail, the renaming of the wallets.
  const renaming = vi.spyOn(WalletRepository.prototype, 'updateCoinTypes').mockImplementationOnce(() => {
    throw new Error('disk full');
  });
  expect(() => migrateCustomEvm([8453])).toThrow('disk full');
  renaming.mockRestore();
  // All five networks are still there, because deleting comes after renaming. That is why the
  // attempt can simply be repeated.
  expect(networks.getCustomEvms()).toHaveLength(5);

  migrateCustomEvm([8453]);
  expect(wallets()).toEqual([CoinType.BASE, `${CoinType.BASE}:${contract}`]);
  expect(networks.getCustomEvms().map(({ chainId }) => chainId)).toEqual([5001, 61, 14, 19]);
  const { addressBook, browser } = getStore().getState().domain;
  expect([addressBook.contactAddresses[0]?.coinType, browser.browsers[0]?.network]).toEqual([
    CoinType.BASE,
    CoinType.BASE,
  ]);
  // The same question was answered with true above; with the custom network gone, nothing is left
  // to migrate.
  expect(shouldMigrateCustomEvm([CoinType.BASE_USDC])).toBe(false);
});
