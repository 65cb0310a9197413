/*
 * Checks which chains and addresses a site is given, from its request through
 * findConnectableCoinTypes to useSelectedWallets, on a real store and database. The database is
 * prepared once and shared, so tests that need other wallets create them under card ids of their
 * own and leave SW1 as it was. Each test opens a request for a card, changes the selection through
 * the hook and compares the result, including the order of the chains.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { WalletConnectSupportedCoinTypes } from '@/coins/featureCoins';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import type { ConnectedWallets } from '@/state/walletConnect';
import { findConnectableCoinTypes } from '../pairing/proposal';
import { useSelectedWallets } from './useSelectedWallets';

const { ARETH, BASE, BSC, ETH, FLR } = CoinType;
const OLD_CARD = 'QDM0000001';

beforeAll(async () => {
  await prepareDatabase();
  getCardRepository().create(OLD_CARD);
  // It signs for Ethereum alone.
  getCardRepository().updateCardInfo(OLD_CARD, { seVersion: 100 });
  // Both cards get the same two Ethereum addresses and no other coin, so differences between their
  // results come from the card. Addresses on Base or Arbitrum have to be derived from those of
  // Ethereum.
  for (const cardId of ['SW1', OLD_CARD])
    getWalletRepository().createWallets(cardId, [newTestWallet(ETH, ['0x1', '0x2'])]);
});

/**
 * Gives one string per chain, such as the coin type followed by 0x1. A chain without an address is
 * the bare coin type, which is how the tables below expect Flare or BSC where the address is still
 * to come.
 */
const show = (wallets: ConnectedWallets) =>
  Object.entries(wallets).map(([coinType, addresses]) =>
    [coinType, ...addresses.map(({ address }) => address)].join(' '),
  );

/**
 * Switches the card before rendering, because the hook makes its first proposal from the wallet
 * that is current at that time. Callers must keep the returned result and read `current` anew
 * after each change.
 */
function open(cardId: string, chainIds: readonly number[], requiredChainIds: readonly number[] = []) {
  store.dispatch(currentCardActions.cardSwitched(cardId));
  const toNamespaces = (ids: readonly number[]) => ({
    eip155: { chains: ids.map(id => `eip155:${id}`), methods: [], events: [] },
  });
  // Computed once outside the render callback, so the list keeps its identity and the memos that
  // depend on it last across renders.
  const connectable = findConnectableCoinTypes(
    { requiredNamespaces: toNamespaces(requiredChainIds), optionalNamespaces: toNamespaces(chainIds) },
    WalletConnectSupportedCoinTypes[cardId === OLD_CARD ? 'M' : 'Uvo'],
  );
  return renderHook(() => useSelectedWallets(connectable), { wrapper: WithStore }).result;
}

// The first row drops Flare (14), which has another key and is neither first nor required. In the
// second it comes first, so it stays without an address and isReady is false. A required chain
// stays likewise, even if the card has an obstacle.
test.each<
  [string, cardId: string, chainIds: number[], required: number[], selected: string[], isReady: boolean]
>([
  ['only ether is in the wallet', 'SW1', [8453, 1, 14], [], [`${BASE} 0x1`, `${ETH} 0x1`], true],
  ['the site begins on a chain with another key', 'SW1', [14, 1], [], [FLR, `${ETH} 0x1`], false],
  ['the site begins on an unknown chain', 'SW1', [7777777, 14, 1], [], [`${ETH} 0x1`], true],
  ['the card can’t sign on the first chain yet', OLD_CARD, [56, 1], [], [`${ETH} 0x1`], true],
  [
    'the site needs a chain on which the card can’t sign yet',
    OLD_CARD,
    [1],
    [56],
    [BSC, `${ETH} 0x1`],
    false,
  ],
])(
  'a site gets the chains that it names, in its order: %s',
  (_, cardId, chainIds, required, selected, isReady) => {
    const { current } = open(cardId, chainIds, required);
    expect([show(current.selectedWallets), current.isReady]).toEqual([selected, isReady]);
  },
);

test('after another wallet was chosen, the site gets none of the first one’s addresses', () => {
  getWalletRepository().createWallets('QDU1', [newTestWallet(ETH, ['0xe']), newTestWallet(FLR, ['0xf'])]);
  const result = open('SW1', [14, 1]);
  // The new card id makes the hook propose again from scratch. Flare, which had no address with
  // SW1, now gets 0xf.
  act(() => void store.dispatch(currentCardActions.cardSwitched('QDU1')));
  expect(show(result.current.selectedWallets)).toEqual([`${FLR} 0xf`, `${ETH} 0xe`]);
});

test.each([
  ['its coin is in the wallet', ETH, [8453, 1, 42161]],
  ['none of the coins is in the wallet', BASE, [8453, 42161]],
])('an address that was taken off one chain isn’t given on the others: %s', (_, edited, chainIds) => {
  const result = open('SW1', chainIds);
  const readAddresses = () => Object.values(result.current.selectedWallets).map(([first]) => first?.address);
  const second = getWalletRepository().findOneByFilter({ cardId: 'SW1', coinType: ETH })?.addresses.slice(1);
  // Ethereum leads if it is among the chains and in the wallet. In the second case it isn't
  // requested, so Base, the first chain with that key, can be edited instead.
  expect(result.current.editable).toEqual([edited]);
  act(() => result.current.setSelectedWallets({ ...result.current.selectedWallets, [edited]: second ?? [] }));
  expect(readAddresses()).toEqual(chainIds.map(() => '0x2'));
  // Takes each chain off and puts it back. A returning chain has an empty list and must copy 0x2
  // from those that remain, not fall back to its first address, 0x1. Each toggle needs its own
  // act, since it works on the selection of the last render.
  for (const coinType of [edited, edited, ARETH, ARETH]) act(() => result.current.toggle(coinType));
  expect(readAddresses()).toEqual(chainIds.map(() => '0x2'));
});

test('networks without their coin follow Ethereum after each change, and no other one that is in the wallet', () => {
  getWalletRepository().createWallets('QDU2', [
    newTestWallet(BASE, ['0x1', '0x2']),
    newTestWallet(ETH, ['0x1', '0x2']),
  ]);
  const result = open('QDU2', [8453, 1, 42161]);
  const edit = (coinType: CoinType, index: number) => {
    const wallet = getWalletRepository().findOneByFilter({ cardId: 'QDU2', coinType });
    const addresses = wallet?.addresses.slice(index, index + 1) ?? [];
    act(() =>
      result.current.setSelectedWallets({ ...result.current.selectedWallets, [coinType]: addresses }),
    );
    return show(result.current.selectedWallets);
  };
  const toggle = (coinType: CoinType) => {
    act(() => result.current.toggle(coinType));
    return show(result.current.selectedWallets);
  };
  // Base has its own coin here and keeps 0x1, while Arbitrum has none and follows Ethereum to 0x2.
  expect(edit(ETH, 1)).toEqual([`${BASE} 0x1`, `${ETH} 0x2`, `${ARETH} 0x2`]);
  // With Ethereum gone, Base is the leader that remains, so Arbitrum moves from 0x2 to 0x1.
  expect(toggle(ETH)).toEqual([`${BASE} 0x1`, `${ARETH} 0x1`]);
  // Ethereum comes back at the end, as its key is added anew, and takes 0x1 from Base.
  expect(toggle(ETH)).toEqual([`${BASE} 0x1`, `${ARETH} 0x1`, `${ETH} 0x1`]);
  // Ethereum has an address again and goes before Base as leader, so Arbitrum stays on 0x1.
  expect(edit(BASE, 1)).toEqual([`${BASE} 0x2`, `${ARETH} 0x1`, `${ETH} 0x1`]);
});

test('a coin that a refused request has left hidden follows Ethereum, too', () => {
  getWalletRepository().createWallets('QDU3', [
    newTestWallet(ARETH, ['0x1'], { enabled: false }),
    newTestWallet(ETH, ['0x1', '0x2']),
  ]);
  const result = open('QDU3', [1, 42161]);
  const [, second] =
    getWalletRepository().findOneByFilter({ cardId: 'QDU3', coinType: ETH })?.addresses ?? [];
  act(() =>
    result.current.setSelectedWallets({ ...result.current.selectedWallets, [ETH]: second ? [second] : [] }),
  );
  // The hidden coin has 0x1 alone, so 0x2 shows that the addresses of Ethereum were used in its
  // place.
  expect(show(result.current.selectedWallets)).toEqual([`${ETH} 0x2`, `${ARETH} 0x2`]);
});

test('without Ethereum, the address of the others can still be edited', () => {
  const result = open('SW1', [8453, 1]);
  act(() => result.current.toggle(ETH));
  // Ethereum is in the wallet but no longer chosen, so it doesn't keep Base from being the one to
  // edit.
  expect(result.current.editable).toContain(BASE);
  const [, second] = getWalletRepository().findOneByFilter({ cardId: 'SW1', coinType: ETH })?.addresses ?? [];
  act(() => result.current.setSelectedWallets({ [BASE]: second ? [second] : [] }));
  expect(show(result.current.selectedWallets)).toEqual([`${BASE} 0x2`]);
  act(() => result.current.toggle(ETH));
  // Ethereum returns empty and takes over the address of Base, though its own first one is 0x1.
  expect(show(result.current.selectedWallets)).toEqual([`${BASE} 0x2`, `${ETH} 0x2`]);
});
