/*
 * Checks which address the receive context selects when it mounts. A wallet with a hidden address
 * at index 0 and a visible one at index 1 is stored, its card becomes the current one, and the
 * hook is rendered inside the provider.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { beforeAll, expect, test } from 'vitest';
import { type AddressEntity, AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { ReceiveContextProvider, useReceiveContext } from './receiveContext';

const { createAddressEntity } = AddressEntityFactory;
/**
 * It comes first in the wallet, so a default that ignored `hidden` would pick it and be noticed.
 */
const HIDDEN = createAddressEntity(CoinType.ETH, 0, '0xAb5801a7D398351b8bE11C439e05C5B3259aeC9B', '0', true);
const OPEN = createAddressEntity(CoinType.ETH, 1, '0x4E9ce36E442e55EcD9025B9a6E0D88485d628A67');

beforeAll(async () => {
  await prepareDatabase();
  getWalletRepository().createWallets('SW1', [
    newTestWallet(CoinType.ETH, [], { addresses: [HIDDEN, OPEN] }),
  ]);
  store.dispatch(currentCardActions.cardSwitched('SW1'));
});

test.each([
  ['the first address in sight: nobody sees what a hidden one gets', undefined, OPEN],
  ['the address that it was opened for', HIDDEN, HIDDEN],
])('receiving begins with %s', (_, initial: AddressEntity | undefined, expected) => {
  // The provider throws if it finds no wallet for the coin type, so the setup above has to be done
  // before the first render.
  const wrapper = ({ children }: PropsWithChildren) => (
    <WithStore>
      <ReceiveContextProvider coinType={CoinType.ETH} initialAddressEntity={initial}>
        {children}
      </ReceiveContextProvider>
    </WithStore>
  );
  const { result } = renderHook(useReceiveContext, { wrapper });
  expect(result.current.selectedAddress?.address).toBe(expected.address);
});
