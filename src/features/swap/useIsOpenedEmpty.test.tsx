/*
 * These tests render the hook against the store and database that the app itself uses, and change
 * only what lies beneath it: balances, loading status, stale balances, address searches and
 * stakes. Each test starts from a wallet whose single ETH address holds 0 and whose loading is
 * finished, which is the state in which the hook answers true. One test follows a page that stays
 * open while things change, the other opens the page after one thing has changed.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { newTestWallet } from '@/database/testing';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { IsGuestContext } from '@/features/guest/guestContext';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { LoadingStatus, walletActions } from '@/state/wallet';
import { useIsOpenedEmpty } from './useIsOpenedEmpty';

const { walletsLoadingStatusChanged, areBalancesStaleChanged } = walletActions;
let cards = 0;
let cardId = '';

/**
 * Reads `cardId` when it is called, so it writes to the current test's card. The wallet with the
 * address 0xa must have been created first.
 */
const hold = (balance: string) =>
  getWalletRepository().updateBalances(cardId, [
    { coinType: CoinType.ETH, balances: [{ address: '0xa', balance }] },
  ]);

beforeAll(prepareDatabase);
beforeEach(() => {
  // Gives each test a card of its own, SW1, SW2 and so on, so that balances, searches and stakes
  // left by an earlier test don't count.
  cards += 1;
  cardId = `SW${cards}`;
  store.dispatch(currentCardActions.cardSwitched(cardId));
  store.dispatch(walletsLoadingStatusChanged(LoadingStatus.Finished));
  getWalletRepository().createWallets(cardId, [newTestWallet(CoinType.ETH, ['0xa'])]);
  hold('0');
  AddressSearches.markAsNewSeed(cardId);
});

/**
 * Mounts the hook anew, so its first answer is taken from the store and database as they are at
 * this moment. The returned object follows later updates through `current`.
 */
const open = (isGuest = false) =>
  renderHook(useIsOpenedEmpty, {
    wrapper: ({ children }) => (
      <WithStore>
        <IsGuestContext value={{ isGuest }}>{children}</IsGuestContext>
      </WithStore>
    ),
  }).result;

test('an empty wallet is led on until it has something, and whoever swaps everything keeps the form', () => {
  const isOpenedEmpty = open();
  expect(isOpenedEmpty.current).toBe(true);
  act(() => void store.dispatch(walletsLoadingStatusChanged(LoadingStatus.Loading)));
  expect(isOpenedEmpty.current).toBe(true);
  act(() => void hold('2'));
  expect(isOpenedEmpty.current).toBe(false);
  // The hook's state only goes from true to false, so a balance that is back at 0 doesn't bring
  // the answer back.
  act(() => void hold('0'));
  expect(isOpenedEmpty.current).toBe(false);
  expect(open(true).current).toBe(false);
});

test.each([
  ['is still asked for', () => store.dispatch(walletsLoadingStatusChanged(LoadingStatus.Loading))],
  ['was never asked for', () => store.dispatch(walletsLoadingStatusChanged(LoadingStatus.Idle))],
  ['is old', () => store.dispatch(areBalancesStaleChanged(true))],
  ['is searched on further addresses', () => AddressSearches.begin(cardId, [CoinType.ETH])],
  [
    'is staked',
    () =>
      getDelegationRepository().saveDelegation(cardId, {
        id: 'stake',
        coinType: CoinType.ETH,
        address: '0xa',
        validatorAddress: '0xb',
        validatorName: 'Pool',
        validatorIconUrl: '',
        amount: '5',
        status: StakingStatus.ACTIVE,
      }),
  ],
])('nobody is told that there are no coins while something %s', (_, happen) => {
  // Must come before `open()`: an answer that had started as true would stay until coins are
  // found.
  happen();
  expect(open().current).toBe(false);
});
