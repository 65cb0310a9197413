/*
 * Checks the rules by which a card's wallets are created, found, extended and renamed. The tests
 * write through the repository and compare what its queries return, mostly reduced to coin types
 * or addresses. Coins of one network have separate wallets but share changes to their addresses,
 * so several tests change one wallet and look at another. The last test also opens the transaction
 * history on the same realm, because renaming a coin has to reach both.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { Realm } from '../realm';
import { createTestRealm, newTestWallet as wallet } from '../testing';
import { HistoryTransactionType } from '../transactions/historyEntity';
import { TransactionRepository } from '../transactions/transactionRepository';
import { WalletRepository } from './walletRepository';

const CARD = 'QDU1';
/**
 * Its main coin is "3C", although the text before the colon differs: a query for the network of
 * either finds both.
 */
const TOKEN = 'C2:0xdac17f958d2ee523a2206206994597c13d831ec7';

let realm: Realm;
let wallets: WalletRepository;

beforeEach(async () => {
  realm = await createTestRealm();
  wallets = new WalletRepository(realm);
});

const coinTypes = (filter: object) =>
  wallets.queryWalletsByFilter({ cardId: CARD, ...filter }).map(w => w.coinType);
const addressesOf = (coinType: string) =>
  wallets.findOneByFilter({ cardId: CARD, coinType })?.addresses ?? [];

test('a card has one wallet per coin, also when the coin type’s case differs', () => {
  const listener = vi.fn();
  wallets.subscribe(listener);
  wallets.createWallets(CARD, [wallet('3C'), wallet('3c'), wallet('90')]);
  // Nothing new is stored here, so the listener isn't called again. The first call has notified it
  // once for both of its wallets.
  wallets.createWallets(CARD, [wallet('90')]);
  expect(coinTypes({})).toEqual(['3C', '90']);
  expect(listener).toHaveBeenCalledTimes(1);
});

test('a coin that has lost its addresses gets them back when it is added again', () => {
  wallets.createWallets(CARD, [wallet('SOL')]);
  wallets.createWallets(CARD, [wallet('SOL', ['So1'])]);
  // Only an empty list is filled. Now that "So1" is there, another address for the same coin
  // changes nothing.
  wallets.createWallets(CARD, [wallet('SOL', ['So2'])]);
  expect(coinTypes({})).toEqual(['SOL']);
  expect(addressesOf('SOL')).toMatchObject([{ address: 'So1' }]);
});

describe('a query', () => {
  beforeEach(() => {
    wallets.createWallets(CARD, [
      wallet('3C', ['0xAa', '0xBb']),
      wallet(TOKEN, ['0xAa', '0xBb'], { enabled: false }),
      wallet('CustomEvm=5', ['0xAa']),
      wallet('90', ['rXrp']),
    ]);
    // The same coin on another card, which must not appear in any result below.
    wallets.createWallets('QDU2', [wallet('3C')]);
  });

  // An empty `coinTypes` counts as no condition, so all four are found. "CustomEvm=5" shares an
  // address with "3C" but not its network, so only the search by address finds it.
  test.each([
    [{ walletEnabled: false }, [TOKEN]],
    [{ coinType: TOKEN.toUpperCase() }, [TOKEN]],
    [{ coinTypes: ['3c', '90'] }, ['3C', '90']],
    [{ coinTypes: [] }, ['3C', TOKEN, 'CustomEvm=5', '90']],
    [{ address: '0xaa' }, ['3C', TOKEN, 'CustomEvm=5']],
    [{ isMainCoin: false }, [TOKEN]],
    [{ sameNetworkCoinType: TOKEN }, ['3C', TOKEN]],
    [{ sameNetworkCoinType: '3C', isMainCoin: true, walletEnabled: true }, ['3C']],
  ])('found by %j', (filter, expected) => {
    expect(coinTypes(filter)).toEqual(expected);
  });

  test('leaves out hidden addresses only on request, and keeps the one it is told to', () => {
    // Hides index 0 through the token, while the queries below read the main coin: hiding applies
    // to the whole network.
    wallets.updateSameNetworkAddressesHidden(CARD, TOKEN, 0, true);
    const seen = (filter: object) =>
      wallets
        .queryWalletsByFilter({ cardId: CARD, coinType: '3C', ...filter })[0]
        ?.addresses.map(a => a.address);
    expect(seen({})).toEqual(['0xAa', '0xBb']);
    expect(seen({ includeAllAddresses: false })).toEqual(['0xBb']);
    // Asking for an address by name returns it even though it is hidden. When none matches, the
    // wallet is still found, with an empty list.
    expect(seen({ filterAddresses: ['0xAA'] })).toEqual(['0xAa']);
    expect(seen({ filterAddresses: ['other'] })).toEqual([]);
  });

  test('needs a card', () => {
    expect(() => wallets.queryWalletsByFilter({ cardId: '' })).toThrow('cardId is required');
  });
});

test('a new address is added to all wallets of its network, at each one’s next index', () => {
  wallets.createWallets(CARD, [wallet('3C', ['0xa', '0xb']), wallet(TOKEN, ['0xa']), wallet('90', ['r'])]);
  const walletId = wallets.findOneByFilter({ cardId: CARD, coinType: TOKEN })?.walletId ?? '';
  wallets.createAddressesForSameNetwork(walletId, '0xc');
  // "3C" had two addresses, so the new one has index 2 and the label "3", which counts from one.
  // The token had only one, so there the same address gets index 1, which also ends its key ID.
  expect(addressesOf('3C').map(({ address, label }) => [address, label])).toContainEqual(['0xc', '3']);
  expect(addressesOf(TOKEN)[1]).toMatchObject({
    address: '0xc',
    index: 1,
    keyId: `${TOKEN}00000001`,
    balance: '',
  });
  // "0xC" is already known in another case and is skipped, while "0xd" from the same call is
  // added.
  wallets.createAddressesForSameNetwork(walletId, '0xC', '0xd');
  expect(addressesOf(TOKEN).map(({ address }) => address)).toEqual(['0xa', '0xc', '0xd']);
  expect(addressesOf('90')).toHaveLength(1);
  expect(() => wallets.createAddressesForSameNetwork('0'.repeat(24), '0xd')).toThrow('not found');
});

test('only known balances are updated, and a missing payload keeps the stored one', () => {
  wallets.createWallets(CARD, [wallet('00BIP86', ['bc1a', 'bc1b'])]);
  const update = (
    balances: { address: string; balance?: string; payload?: object }[],
    coinType = '00BIP86',
  ) => wallets.updateBalances(CARD, [{ coinType, balances }]);
  update([{ address: 'BC1A', balance: '0.5', payload: { utxoBalance: '0.4' } }]);
  update([
    { address: 'bc1a', balance: '0.6' },
    { address: 'bc1b', balance: '' },
    { address: 'other', balance: '9' },
  ]);
  // Unlike in filters, the case of the coin type matters here: nothing matches, so the balance
  // stays "0.6". Addresses are compared ignoring case, as "BC1A" above shows.
  update([{ address: 'bc1a', balance: '7' }], '00bip86');
  // The empty balance has left "0" in place, and the unknown address hasn't been added.
  expect(addressesOf('00BIP86')).toMatchObject([
    { balance: '0.6', payload: { utxoBalance: '0.4' } },
    { balance: '0' },
  ]);
});

test('a network that becomes official renames its wallets and their history, and never doubles a coin', () => {
  const contract = '0xdac17f958d2ee523a2206206994597c13d831ec7';
  wallets.createWallets(CARD, [
    wallet('CustomEvm=8453', ['0xa', '0xb']),
    wallet('BASE', ['0xa']),
    wallet(`CustomEvm=8453:${contract}`, ['0xa']),
  ]);
  const history = new TransactionRepository(realm);
  const item = {
    coinType: 'CustomEvm=8453',
    amountInfo: { amount: '1', symbol: 'ETH' },
    feeInfo: { amount: '0', symbol: 'ETH' },
    senders: ['0xa'],
    receivers: ['0xb'],
    transactionType: HistoryTransactionType.SEND,
    txId: '0x1',
    explorerUrl: '',
    confirmations: 1,
    timestamp: '1',
    userAddress: '0xa',
  };
  // No wallet exists for this token, yet its history has to be renamed too.
  const ofSoldToken = { ...item, coinType: 'CustomEvm=8453:0xsold' };
  // Begins with the renamed coin type but is another network, so a plain comparison of prefixes
  // would wrongly include it.
  const ofNeighbour = { ...item, coinType: 'CustomEvm=84531' };
  history.createOrUpdateTxs([item, ofSoldToken, ofNeighbour]);
  wallets.updateCoinTypes({ 'CustomEvm=8453': 'BASE' });
  expect(coinTypes({})).toEqual(['BASE', `BASE:${contract}`]);
  // "BASE" existed with one address and the custom network had two. One wallet remains with both,
  // and its key IDs carry the new coin type.
  expect(addressesOf('BASE').map(({ keyId }) => keyId)).toEqual(['BASE00000000', 'BASE00000001']);
  const listed = history.queryTxsByFilter({}).map(({ coinType }) => coinType);
  expect(listed.sort()).toEqual(['BASE', 'BASE:0xsold', 'CustomEvm=84531']);
  // Queries by wallet go by the beginning of the composite key, so this only finds the entry if
  // its key was rewritten along with its coin type.
  const ofBase = history.queryTxsByFilter({ wallets: [{ coinType: 'BASE', addresses: ['0xa'] }] });
  expect(ofBase).toHaveLength(1);
});
