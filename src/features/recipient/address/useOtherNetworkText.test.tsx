/*
 * Checks which warning `useOtherNetworkText` gives when a coin is sent to an address known from
 * another network. The setup stores one card with wallets on four networks and four contacts, and
 * all cases read this shared state without changing it. Each case renders the hook with a coin and
 * an address, and compares the start of its text.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { addressBookActions } from '@/state/addressBook';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useOtherNetworkText } from './useOtherNetworkText';

const { APTOS, BASE, ETC, ETH, ETH_USDT, FLR, LUNA, LUNC, SGB, SUI } = CoinType;

const ANNA = `0x${'1'.repeat(40)}`;
const BEN = `0x${'2'.repeat(40)}`;
/**
 * Each own address is on a single network here, so a payment on a network with other keys finds no
 * match and falls back to that one.
 */
const OWN = {
  [ETH]: `0x${'a'.repeat(40)}`,
  [FLR]: `0x${'b'.repeat(40)}`,
  [APTOS]: `0x${'c'.repeat(64)}`,
  [LUNA]: 'terra1',
};

beforeAll(async () => {
  await prepareDatabase();
  getCardRepository().create('SW1');
  getCardRepository().markAsOnboarded('SW1', true);
  getWalletRepository().createWallets(
    'SW1',
    Object.entries(OWN).map(([coinType, address]) => newTestWallet(coinType, [address])),
  );
  // Ben is saved for two networks, so the contact that fits the paid coin has to win. The last
  // entry saves the own Ethereum address for Songbird, which has Flare's keys: when Flare is sent
  // there, going by the contact would give no warning, but the own wallet comes first and gives
  // one.
  for (const [id, address, coinType] of [
    ['1', ANNA, ETH],
    ['2', BEN, ETH],
    ['3', BEN, FLR],
    ['4', OWN[ETH], SGB],
  ] as const)
    act(
      () =>
        void store.dispatch(addressBookActions.contactAddressAdded({ id, address, coinType, label: 'x' })),
    );
  act(() => void store.dispatch(currentCardActions.cardSwitched('SW1')));
});

const saved = (network: string) =>
  `You saved this contact for Ethereum. On ${network}, they may have another address. Ask them first.`;
const only = (network: string) => `Only send to this address over the ${network} network.`;

// `undefined` stands for no warning, as with Base, which shares Ethereum's keys, or with a
// stranger, who is neither a contact nor an own wallet.
test.each([
  ['a contact for Ethereum', ANNA, FLR, saved('Flare')],
  ['a contact for Ethereum', ANNA, ETC, saved('Ethereum Classic')],
  ['a contact for Ethereum', ANNA, BASE, undefined],
  ['a contact for both', BEN, FLR, undefined],
  ['a contact for Flare, which has the keys of Songbird', BEN, SGB, undefined],
  ['one’s own Flare address', OWN[FLR], ETH, only('Flare')],
  ['one’s own Flare address', OWN[FLR], ETH_USDT, only('Flare')],
  ['one’s own Ethereum address, also if it was saved as a contact there', OWN[ETH], FLR, only('Ethereum')],
  ['one’s own Ethereum address', OWN[ETH], BASE, undefined],
  ['one’s own Aptos address', OWN[APTOS], SUI, only('Aptos')],
  ['one’s own Terra address', OWN[LUNA], LUNC, undefined],
  ['a stranger', `0x${'d'.repeat(40)}`, FLR, undefined],
])('%s: %s, when %s is sent there', (_, address, coinType, text) => {
  const { result } = renderHook(() => useOtherNetworkText(coinType, address ?? ''), { wrapper: WithStore });
  // Cuts the text to the expected length, so words that follow don't matter. Where none is
  // expected, `slice(0, undefined)` keeps the whole text, and any warning fails the case.
  expect(result.current?.slice(0, text?.length)).toBe(text);
});
