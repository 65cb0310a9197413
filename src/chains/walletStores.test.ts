/*
 * Follows one seed through four card IDs and checks what remains of it in the database, the
 * key-value store and the app state. `setUp` gives a card the shared address and digest, `use`
 * fills the stores, and `findTraces` names the places that still mention a text. The single long
 * test then moves, fails to move, erases, fails to replace and finally replaces the wallet. Its
 * steps build on each other, so their order matters.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { getRealm } from '@/database/getRealm';
import { RECORDS, RealmCard } from '@/database/records';
import { newTestWallet } from '@/database/testing';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { balancesKnownAt } from '@/database/wallets/coinTimes';
import { FormerAddresses } from '@/database/wallets/formerAddresses';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getTransferKey } from '@/features/energyRental/rental';
import { prepareDatabase } from '@/platform/database';
import { getMmkv } from '@/platform/keyValueStore';
import { keptRentals, type Rental } from '@/services/energyRental/keptRentals';
import { txDeeds } from '@/services/history/txDeeds';
import { refreshedAtKey } from '@/services/history/visibleHistory';
import { inputValues } from '@/services/payments/inputValues';
import { signedPayments } from '@/services/payments/signedPayments';
import { askedStakes } from '@/services/refresh/askedStakes';
import { journeys } from '@/services/staking/countStaked';
import { listedAt } from '@/services/staking/listedAt';
import { type SentPayment, sentPayments } from '@/services/walletConnect/sentPayments';
import { WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { addressActions, RevealedStatus } from '@/state/address';
import { browserActions } from '@/state/browser';
import { exchangeOrderActions } from '@/state/exchangeOrder';
import { historyActions } from '@/state/history';
import { nftActions } from '@/state/nft';
import { getStore } from '@/state/store';
import { CARD_STORES, changeWallets, eraseWallet, moveWallet, SEED_STORES } from './walletStores';

const [PRIMARY, BACKUP, TWIN, LATE] = ['QDR0000001', 'QDR0000002', 'QDR0000003', 'QDR0000004'];
const ADDRESS = '0x00000000000000000000000000000000000000A1';
const DIGEST = 'd1ge57d1ge';
const { ETH } = CoinType;
const { dispatch, getState } = getStore();

const stake = {
  id: 'deposit',
  coinType: ETH,
  address: ADDRESS,
  validatorAddress: '0x02',
  validatorName: 'Pool',
  validatorIconUrl: '',
  amount: '5',
  status: StakingStatus.LOCAL_PENDING,
  excludeFromStakedTotal: true,
};

/**
 * Each card set up here gets the same digests and address, so they count as cards of one seed.
 */
function setUp(cardId: string): void {
  getCardRepository().create(cardId);
  getCardRepository().updateAccountDigests(cardId, DIGEST, DIGEST + DIGEST);
  getWalletRepository().createWallets(cardId, [newTestWallet(ETH, [ADDRESS])]);
}

/** Uses the wallet as its features do, until each of them has stored something. */
function use(cardId: string): void {
  getDelegationRepository().saveDelegation(cardId, stake);
  const before = { balance: '5', staked: '0', leaving: '0' };
  journeys.write(cardId, { [ETH]: { before, askedAt: 0, payments: [], payouts: [] } });
  askedStakes.add(cardId, [{ coinType: ETH, addresses: [ADDRESS] }]);
  listedAt.note(cardId, [ETH], 1);
  balancesKnownAt.note(cardId, [ETH], 1);
  AddressSearches.begin(cardId, [ETH]);
  FormerAddresses.remember(cardId, CoinType.XRP, [
    { index: 0, address: 'r1', label: 'Savings', hidden: false },
  ]);
  WalletPageAddCoinHintStorage.markVisible(cardId);
  getMmkv().set(refreshedAtKey(cardId), 1);
  dispatch(historyActions.historyFilterOptionChange({ cardId, filterOptions: { coinTypes: [ETH] } }));
  dispatch(nftActions.collectionHidden({ cardId, contractAddress: '0x03', isHidden: true }));
  dispatch(browserActions.initBrowserWithIdCompleted({ id: 'tab', url: 'https://a.example' }));
  dispatch(browserActions.changeBrowser({ id: 'tab', connections: [`${cardId} https://a.example`] }));

  // The address is part of the transaction ID, so that a search for it also finds stores that keep
  // nothing but this ID, such as the deeds.
  const txId = `tx of ${ADDRESS}`;
  const amount = { amount: '1', symbol: 'ETH' };
  const sides = {
    senders: [ADDRESS],
    receivers: [],
    explorerUrl: '',
    confirmations: 0,
    updatedAt: new Date(),
  };
  const payment = { txId, coinType: ETH, userAddress: ADDRESS, feeInfo: amount, amountInfo: amount };
  getTransactionRepository().createOrUpdateTxs([{ ...payment, ...sides } as never]);
  txDeeds.note({ txId, deed: 'stake' });
  signedPayments.add({ txId, mainCoinType: ETH, fromAddress: ADDRESS, recipient: '0x04' });
  inputValues.areAsBefore(ADDRESS, '', '');
  const transfer = {
    coinType: ETH,
    fromAddress: { address: ADDRESS, balance: '' },
    toAddress: '0x05',
    amount: '1',
  };
  const order = { tronFee: { expiration: Date.now() } } as Rental['order'];
  keptRentals.keep({ key: getTransferKey(transfer), order, tx1: '' });
  const option = { account: `eip155:1:${ADDRESS}` } as SentPayment['option'];
  sentPayments.keep({ paymentId: '1', option, actions: [], results: [] });
  dispatch(
    addressActions.revealStatusChange({ address: ADDRESS, revealStatus: RevealedStatus.HAS_REVEALED }),
  );
  // Swap orders are kept by digest, not by address, so they need a search of their own.
  dispatch(exchangeOrderActions.exchangeOrdersLoaded({ accountDigest: DIGEST, orders: [] }));
}

/** All places that know a text, such as a card's ID. The cards' own records don't count. */
function findTraces(text: string): string[] {
  const rows = RECORDS.filter(record => record !== RealmCard).map(record => [
    record.schema.name,
    getRealm().table(record).select(),
  ]);
  // The key is searched along with its value. A card ID in a key is therefore found even where the
  // value is a number or a flag and not a string.
  const entries = getMmkv()
    .getAllKeys()
    .map(key => [key, getMmkv().getString(key)]);
  // Case is ignored, so an address stored in lower case is found as well. Names come out as tables
  // first, then keys, then state slices, and the exact lists below rely on that order.
  return [...rows, ...entries, ...Object.entries(getState().domain)]
    .filter(place => JSON.stringify(place).toLowerCase().includes(text.toLowerCase()))
    .map(([name]) => String(name));
}

/** A full disk also refuses whatever would undo the change. */
function refuseWrites(): never {
  const refuse = () => {
    throw new Error('the disk is full');
  };
  // Replaces `write` for later calls only. A transaction that is already running goes on until the
  // error below ends it, and writes stay refused until the mocks are restored.
  vi.spyOn(getRealm(), 'write').mockImplementation(refuse);
  return refuse();
}

beforeAll(prepareDatabase);

test('all stored data of a wallet are moved, restored and deleted together', async () => {
  setUp(PRIMARY);
  use(PRIMARY);
  const stored = () => Object.entries(CARD_STORES).map(([name, { read }]) => [name, read(BACKUP)]);
  // Makes the later checks mean something: a store that `use` leaves empty fails here by name, so
  // a new line in `CARD_STORES` needs its counterpart in `use`.
  for (const [name, { read }] of Object.entries(CARD_STORES)) expect(read(PRIMARY), name).toBeDefined();

  getCardRepository().create(BACKUP);
  getCardRepository().updateAccountDigests(BACKUP, DIGEST, DIGEST + DIGEST);
  moveWallet(PRIMARY, BACKUP);
  getCardRepository().deleteOneById(PRIMARY);
  expect(findTraces(PRIMARY)).toEqual([]);
  // The stake comes back unchanged, although its stored row now has an ID that begins with the new
  // card's ID.
  expect(getDelegationRepository().queryDelegationsByFilter({ cardId: BACKUP })).toEqual([stake]);
  expect(journeys.read(BACKUP)).toHaveProperty(ETH);
  expect(findTraces(ADDRESS)).toEqual(
    expect.arrayContaining(['Delegation', 'Transaction', 'paymentsSigned']),
  );

  // Another card with the same seed still needs what the seed has done.
  setUp(TWIN);
  const before = stored();
  // The move has really happened before the disk fails, as the check inside shows. The database
  // rolls back by itself; the key-value store and the app state have to be written back by
  // `changeWallets`.
  const failed = changeWallets([BACKUP, LATE], () => {
    moveWallet(BACKUP, LATE);
    expect(findTraces(BACKUP)).toEqual([]);
    return refuseWrites();
  });
  await expect(failed).rejects.toThrow('the disk is full');
  // The promise has to settle first, so that the undoing also runs while writes are refused.
  vi.restoreAllMocks();
  // The former owner has its values back, and the card that should have received them keeps
  // nothing.
  expect([stored(), findTraces(LATE)]).toEqual([before, []]);
  // Without a second argument the seed's data would be forgotten at once, but the twin still holds
  // the same address and digest, so `readSeed` leaves both out.
  eraseWallet(BACKUP);
  expect(findTraces(BACKUP)).toEqual([]);
  // The wallet row is the twin's own. The delegation is gone because it was stored by card ID,
  // while the rest belongs to the seed and stays.
  expect(findTraces(ADDRESS)).toEqual([
    'Wallet',
    'Transaction',
    'history.deeds',
    'paymentsSigned',
    'payments.inputValues',
    'energyRental.signed',
    'walletConnect.sentPayments',
    'address',
  ]);
  expect(findTraces(DIGEST)).toEqual(['exchangeOrder']);

  // As long as this record exists, its digest counts as another card of the seed and the swap
  // orders would outlive the twin.
  getCardRepository().deleteOneById(BACKUP);
  // Another seed takes the card, and the disk is full: what its payments need is still known.
  const traces = [findTraces(TWIN), findTraces(ADDRESS), findTraces(DIGEST)];
  // Forgetting the seed is only queued by `afterSaving`. The transaction fails before the queue
  // runs, so payments and orders are never touched.
  const replaced = changeWallets([TWIN], afterSaving => {
    eraseWallet(TWIN, afterSaving);
    return refuseWrites();
  });
  await expect(replaced).rejects.toThrow('the disk is full');
  vi.restoreAllMocks();
  expect([findTraces(TWIN), findTraces(ADDRESS), findTraces(DIGEST)]).toEqual(traces);
  // Now the deletion is saved first and the queue runs afterwards. No other card has this seed, so
  // nothing may be left.
  await changeWallets([TWIN], afterSaving => eraseWallet(TWIN, afterSaving));
  expect([...findTraces(TWIN), ...findTraces(ADDRESS), ...findTraces(DIGEST)]).toEqual([]);
  // Seed stores can only forget, not read, so no loop can prove that `use` fills them. The fixed
  // count fails when one is added, as a reminder to extend `use` too.
  expect(Object.keys(SEED_STORES)).toHaveLength(7);
});
