/*
 * Checks that adding an address stays bound to the wallet that the hook was given, even if the
 * current card changes while the task is running. Two cards hold the same coin with different
 * keys, and the result is compared with an address derived directly from the key of the first
 * card.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { WalletFactory } from '@/chains/walletFactory';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getWalletService } from '@/services/wallets/walletService';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { HDKey } from '@/utils/curves/hdKey';
import { useAddNewAddress } from './useAddNewAddress';

vi.mock('@/services/refresh/loadWallets', () => ({ useLoadWalletBalances: () => async () => {} }));

const { BTC84 } = CoinType;
const [OPEN, NEXT] = ['QDU1', 'QDU2'];

test('a new address has the key of the wallet that it was asked for, also if another one is opened meanwhile', async () => {
  await prepareDatabase();
  for (const [position, card] of [OPEN, NEXT].entries()) {
    // The seeds are filled with 1 and 2, so the keys differ. With equal keys, an address from the
    // wrong card would go unnoticed.
    const extendedKey = HDKey.fromMasterSeed(new Uint8Array(32).fill(position + 1)).publicExtendedKey;
    getWalletRepository().createWallets(card, [newTestWallet(BTC84, [`first of ${card}`], { extendedKey })]);
  }
  store.dispatch(currentCardActions.cardSwitched(OPEN));
  // Names the card itself, so the switch doesn't affect what is read, and is called again after
  // adding to get the new address.
  const readWallet = () => {
    const [wallet] = getWalletService().queryWalletsByFilter({ cardId: OPEN });
    if (!wallet) throw new Error('no wallet');
    return wallet;
  };
  const { result } = renderHook(() => useAddNewAddress(readWallet()), { wrapper: WithStore });
  await act(async () => {
    // Not awaited yet: the hook pauses for 500 ms before it derives the address, so the switch
    // below comes before the derivation.
    const added = result.current.addNewAddress();
    store.dispatch(currentCardActions.cardSwitched(NEXT));
    await added;
  });
  const { addresses, extendedKey } = readWallet();
  // The wallet starts with one address, so the added one is expected at index 1.
  const own = await WalletFactory.createWallet(BTC84, OPEN).getAddressByExtendedKey({
    extendedKey,
    index: 1,
  });
  expect(addresses.map(({ address }) => address)).toEqual([`first of ${OPEN}`, own]);
});
