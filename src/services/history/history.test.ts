/*
 * Drives the transaction history end to end against simulated servers: a fetch asks the backend
 * and the nodes, stores what it hears in the database, and the assertions read it back from there.
 * Stored transactions are deleted and the simulators reset before each test, while the wallets
 * from the setup stay, so tests that need other wallets use card ids of their own. Signed payments
 * are a second shared record, which decides how an entry that the backend doesn't list is settled.
 * The later tests call the settling functions and the mapper directly, with hand-made entries and
 * answers.
 */
import { HDNodeWallet } from 'ethers';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import type { RawData } from '@/chains/wallet/rawData';
import { eraseWallet } from '@/chains/walletStores';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { isSolanaToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getTokenMapKeys } from '@/coins/tokenMap';
import { newTestWallet } from '@/database/testing';
import {
  type HistoryEntity,
  HistoryTransactionType,
  ONLY_LISTED_HERE,
} from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { refreshNFTCollections } from '@/services/nft/nftCollections';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { getNodeProxyUrl } from '@/services/nodes/nodeProxyFetcher';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { currentCardActions } from '@/state/currentCard';
import { selectStoredNfts } from '@/state/nft';
import { getStore } from '@/state/store';
import { readAnswer } from '@/utils/schema';
import { GraphHistoryDataSource, GraphHistoryDataSourceMapper } from './graphHistoryDataSource';
import { HistoryEntityMapper } from './historyEntityMapper';
import { getTxHistoryPagination } from './historyGaps';
import { historyAnswer } from './historyQuery';
import { settleAsMissing, settleUnlisted, tellRecords } from './settlePending';
import { getTransactionService } from './transactionService';
import { fetchVisibleTxs, queryVisibleTxs } from './visibleHistory';

const CARD = 'QDU1';
const ETH = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const BTC = 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr';
const XRP = 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3';
/**
 * The part after the dot is the issuer, which the trust line case further down expects as the
 * receiver instead of the address in the raw data.
 */
const RLUSD = `${CoinType.XRP}:524C555344000000000000000000000000000000.rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De`;
/**
 * Same issuer but another currency code, so one XRP address holds two tokens and their pending
 * payments can be settled in one refresh.
 */
const OTHER = `${CoinType.XRP}:4F54484552000000000000000000000000000000.rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De`;
/**
 * The number has to be the chain id under which the setup creates the custom network.
 */
const MINE = 'CustomEvm=777';

/**
 * Assigned in beforeAll, which runs after the tables of test.each are evaluated, so those tables
 * can't use it.
 */
let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  provideCustomEvms(getCustomEvmService());
  // The custom network gets the proxy address of chain 1. A transaction sent through MINE is
  // therefore also found when the same hash is looked up as an Ethereum payment, which several
  // tests below rely on.
  const rpcUrl = getNodeProxyUrl(1);
  getCustomEvmService().createOrUpdate({ chainId: 777, name: 'Mine', symbol: 'ME', rpcUrl });
  const wallet = (coinType: CoinType, symbol: string, address: string) =>
    newTestWallet(coinType, [address], { coinName: symbol, symbol });
  getWalletRepository().createWallets(CARD, [
    wallet(CoinType.ETH, 'ETH', ETH),
    wallet(CoinType.BTC86, 'BTC', BTC),
    wallet(RLUSD, 'RLUSD', XRP),
    wallet(OTHER, 'OTHER', XRP),
    wallet(MINE, 'ME', ETH),
  ]);
});
// The tests read the same card, so entries left by one would show up in the next. The reset also
// clears prepared failures and the record of requests, which two tests count.
beforeEach(async () => {
  getTransactionRepository().deleteAll();
  await services.reset();
});
afterAll(() => services.close());

/**
 * Without arguments the list of coin types is empty, which asks for all coins of the card.
 */
const refresh = (...coinTypes: CoinType[]) => getTransactionService().fetchTxs({ cardId: CARD, coinTypes });
/**
 * Reads what is stored and sends nothing, so it shows what a refresh has really written.
 */
const read = (...coinTypes: CoinType[]) =>
  getTransactionService().queryTxsByFilter({ cardId: CARD, coinTypes });

/**
 * Zero confirmations make it pending. The timestamp is fixed and long past, so tests in which the
 * payment should look recent override it; the age of the stored record is set separately by store.
 */
const pending = (coinType: CoinType, txId: string, userAddress: string): HistoryEntity => ({
  coinType,
  txId,
  userAddress,
  amountInfo: { amount: '1', symbol: 'ME' },
  feeInfo: { amount: '0', symbol: 'ME' },
  senders: [userAddress],
  receivers: ['somebody'],
  transactionType: HistoryTransactionType.SEND,
  explorerUrl: '',
  confirmations: 0,
  timestamp: '1700000000',
});

/** As if it had been stored a while ago. */
function store(entity: HistoryEntity, secondsAgo = 61): void {
  // Only Date is faked, so promises and timers go on as usual. The default of 61 seconds lies just
  // beyond the minute that an unknown payment is given: at 59 it stays pending, at 61 it has
  // failed.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() - secondsAgo * 1000 });
  getTransactionRepository().createOrUpdateTxs([entity]);
  // The real clock has to be back before the refresh, or the entry would seem to have been stored
  // this very moment.
  vi.useRealTimers();
}

test('one question brings the history of all coins, the newest first', async () => {
  await refresh();
  const all = read(CoinType.ETH, CoinType.BTC86);
  // Compared with its own sorted copy, so the test doesn't depend on the simulator's times. They
  // are stored as text and need Number to be subtracted.
  expect(all.map(({ timestamp }) => Number(timestamp))).toEqual(
    all.map(({ timestamp }) => Number(timestamp)).sort((a, b) => b - a),
  );
  expect(read(CoinType.ETH)[0]).toMatchObject({
    transactionType: HistoryTransactionType.SEND,
    amountInfo: { amount: '0.042', symbol: 'ETH' },
    userAddress: ETH,
  });
  expect(read(CoinType.BTC86)).toHaveLength(2);
  // Asking coin by coin would give more than one request here.
  expect(await services.requests('/api')).toHaveLength(1);
});

test('a coin without visible addresses, and one of another release, leave the others’ history', async () => {
  const all = { cardId: 'QDU2', coinTypes: [] };
  const hidden = AddressEntityFactory.createAddressEntity(CoinType.ETH, 0, ETH, '', true);
  // Three kinds of wallet in one card: no visible address to ask about, a coin type that the table
  // doesn't have, and an ordinary one that must still get its history.
  getWalletRepository().createWallets(all.cardId, [
    newTestWallet(CoinType.ETH, [], { addresses: [hidden] }),
    newTestWallet('NEWCOIN', ['new1']),
    newTestWallet(CoinType.BTC86, [BTC]),
  ]);
  await fetchVisibleTxs(all);
  // The exact list also shows that nothing was stored or returned for the other two wallets.
  expect(queryVisibleTxs(all).map(({ coinType }) => coinType)).toEqual([CoinType.BTC86, CoinType.BTC86]);
});

test('with half of the backend down, old entries stay and new ones are added', async () => {
  await refresh(CoinType.ETH);
  const known = read(CoinType.ETH);
  // Refuses just the Ethereum part of the answer; the Bitcoin part arrives as usual.
  await services.fail({
    path: '/api',
    refusals: [{ field: 'getWallets', coin: 'ETH', message: 'node down' }],
  });
  // Otherwise, lists would say that there are no payments; also while one of this coin waits for its block.
  store(pending(CoinType.ETH, '0x1', ETH));
  // The caller hears of the failure although the readable half was stored, so a rejected fetch
  // doesn't mean that nothing has changed.
  await expect(refresh(CoinType.ETH, CoinType.BTC86)).rejects.toThrow('No answer');
  // The pending entry comes last because the list is newest first and its fixed timestamp is the
  // oldest.
  expect(read(CoinType.ETH)).toEqual([...known, expect.objectContaining({ txId: '0x1' })]);
  expect(read(CoinType.BTC86)).toHaveLength(2);
  getTransactionRepository().deleteTx('0x1');
  await services.reset();
  // Now the whole request fails, not one coin of it. Entries may not be deleted for lack of an
  // answer in this case either.
  await services.fail({ path: '/api', status: 500 });
  await expect(refresh(CoinType.ETH)).rejects.toThrow('500');
  expect(read(CoinType.ETH)).toEqual(known);
});

test('a chain that the backend doesn’t know only costs its own payments', async () => {
  await services.fail({ path: '/api', unknownChain: 'FLR' });
  // Puts the unknown chain next to Ethereum in one card. The fetch has to resolve, since a
  // rejection would fail the test here.
  const fetchBeside = async (cardId: string, address: string) => {
    getWalletRepository().createWallets(cardId, [
      newTestWallet(CoinType.FLR, [ETH]),
      newTestWallet(CoinType.ETH, [address]),
    ]);
    await getTransactionService().fetchTxs({ cardId, coinTypes: [] });
  };
  await fetchBeside('QDU4', ETH);
  // Read through CARD although QDU4 fetched it: both have this address, and the history is found
  // by coin and address.
  expect(read(CoinType.ETH).length).toBeGreaterThan(0);
  // Also in a new wallet, which has none yet.
  await fetchBeside('QDU5', HDNodeWallet.createRandom().address);
  // Asked for alone, the unknown chain leaves nothing to show for the request, so the error
  // reaches the caller.
  await expect(
    getTransactionService().fetchTxs({ cardId: 'QDU4', coinTypes: [CoinType.FLR] }),
  ).rejects.toThrow();
});

test('a Solana token without an account, and a payment whose question is refused, leave the new payments of all coins', async () => {
  const [token = ''] = getTokenMapKeys().filter(isSolanaToken);
  const cardId = 'QDU3';
  getWalletRepository().createWallets(cardId, [
    newTestWallet(token, ['no address']),
    newTestWallet(CoinType.BTC86, [BTC]),
  ]);
  store(pending(CoinType.BTC86, 'f'.repeat(64), BTC));
  // Fails just the requests that ask for the details of a payment. The one for the lists still
  // succeeds.
  await services.fail({ path: '/api', contains: 'getTransactionDetail', status: 500 });
  await getTransactionService().fetchTxs({ cardId, coinTypes: [] });
  // The two listed payments are confirmed, and the pending one, oldest and so last, stays at 0: a
  // refused question says nothing about whether it failed.
  expect(read(CoinType.BTC86).map(({ confirmations }) => confirmations > 0)).toEqual([true, true, false]);
});

test('a payment that waits for its block at a silent node holds up no new payments', async () => {
  const txId = `0x${'5'.repeat(64)}`;
  signedPayments.add({ txId, mainCoinType: CoinType.ETH, fromAddress: ETH, recipient: 'you' });
  store(pending(CoinType.ETH, txId, ETH));
  // A placeholder until the promise below hands over its resolve. That happens synchronously, so
  // answer is the real one before the refresh starts.
  let answer = (_: 'mined') => {};
  const find = vi.spyOn(chainAccess, 'findPayment').mockReturnValue(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  const refreshed = refresh(CoinType.ETH, CoinType.BTC86);
  // The node hasn't answered yet at this point. If the refresh waited for it before storing the
  // lists, this would time out.
  await vi.waitFor(() => expect(read(CoinType.BTC86)).toHaveLength(2));
  answer('mined');
  await refreshed;
  expect(read(CoinType.ETH).find(entity => entity.txId === txId)).toMatchObject({ confirmations: 1 });
  signedPayments.eraseAll();
  // chainAccess is one shared object, so a spy left on it would answer for later tests too.
  find.mockRestore();
});

test('an unclear payment is known to be sent as soon as the history lists it', async () => {
  await refresh(CoinType.ETH);
  const [listed, failed] = read(CoinType.ETH);
  const sender = { mainCoinType: CoinType.ETH, fromAddress: ETH };
  // Upper case on purpose: the payments have to be matched with the listed ids whatever the case
  // of their letters.
  const txIds = [listed, failed].map(entity => entity?.txId.toUpperCase() ?? '');
  for (const txId of txIds) signedPayments.add({ ...sender, txId, recipient: 'you' });
  for (const txId of txIds) signedPayments.leaveToNext(txId);
  // Only the second payment is reported, and with an error, so it alone counts as lost in the next
  // assertion.
  tellRecords([{ ...(failed as HistoryEntity), errorMessage: 'out of gas' }]);
  // isLost is passed without its object, so it mustn't rely on this.
  expect(txIds.map(signedPayments.isLost)).toEqual([false, true]);
  await refresh(CoinType.ETH);
  // Matching an array also checks its length: the lost payment isn't among those that still have
  // to be told.
  expect(signedPayments.findUntold(sender)).toMatchObject([{ txId: txIds[0] }]);
  expect(signedPayments.findUnclear(sender)).toEqual([]);
  signedPayments.eraseAll();
});

test('an unclear payment isn’t called sent because its own entry is pending, as earlier versions stored it', async () => {
  const txId = `0x${'6'.repeat(64)}`;
  // One round for a custom network and one for a chain whose history comes from the backend. Both
  // use the same id, so the record and the entry are removed at the end of each round.
  for (const mainCoinType of [MINE, CoinType.ETH]) {
    signedPayments.add({ mainCoinType, fromAddress: ETH, txId, recipient: 'you' });
    signedPayments.note(txId, 'noAnswer');
    store({ ...pending(mainCoinType, txId, ETH), timestamp: String(Math.floor(Date.now() / 1000)) });
    await refresh(mainCoinType);
    // The refresh sees the stored entry, but that was written by this phone and proves nothing
    // about the network, so what was heard stays as it was.
    expect(signedPayments.find(txId)).toMatchObject({ heard: 'noAnswer' });
    signedPayments.eraseAll();
    getTransactionRepository().deleteTx(txId);
  }
});

test('a payment in two parts is one, NFTs that were minted together are all there, and what a stranger moved for nothing isn’t', async () => {
  const cardId = 'QDU4';
  getWalletRepository().createWallets(cardId, [
    newTestWallet(CoinType.ETH, [ETH]),
    newTestWallet(CoinType.ETH_USDT, [ETH]),
  ]);
  await getTransactionService().fetchTxs({ cardId, coinTypes: [] });
  const list = (coinType: CoinType) =>
    getTransactionService().queryTxsByFilter({ cardId, coinTypes: [coinType] });
  // The mapper joins the parts of one transaction into a single entry, so the two of 250 are
  // separate payments. An entry of 0 would be one that isBait should have dropped.
  expect(list(CoinType.ETH_USDT).map(({ amountInfo }) => amountInfo.amount)).toEqual([
    '250',
    '250',
    '1250.5',
  ]);
  // Long token ids are cut to three characters to compare them. Order and further NFTs don't
  // matter here.
  expect(list(CoinType.ETH).flatMap(({ nft }) => nft?.tokenId.slice(0, 3) ?? [])).toEqual(
    expect.arrayContaining(['1', '2', '115', '7']),
  );
});

test('what arrives once its wallet was removed isn’t stored', async () => {
  const cardId = 'QDU6';
  getWalletRepository().createWallets(cardId, [newTestWallet(CoinType.ETH, [ETH])]);
  // Started but not awaited, so both requests are still under way when the wallet is erased in the
  // same turn.
  const arriving = [
    getTransactionService().fetchTxs({ cardId, coinTypes: [] }),
    refreshNFTCollections({ cardId, coinType: CoinType.ETH, userAddress: ETH }),
  ];
  eraseWallet(cardId);
  await Promise.all(arriving);
  // CARD still has a wallet with this address. What counts is that the card that asked is gone.
  expect(getTransactionRepository().queryTxsByFilter({})).toEqual([]);
  expect(selectStoredNfts(getStore().getState(), cardId)).toBeUndefined();
});

test('without a card or wallets, no request is sent', async () => {
  await getTransactionService().fetchTxs({ cardId: '', coinTypes: [] });
  // The card has no wallet for this coin, so there is no address to ask about.
  await refresh(CoinType.DOT);
  expect(await services.requests()).toEqual([]);
  // Reading is stricter than fetching: an address that isn't the card's throws, and does so
  // synchronously, hence the wrapping function.
  expect(() =>
    getTransactionService().queryTxsByFilter({ cardId: CARD, coinTypes: [CoinType.ETH], address: '0xother' }),
  ).toThrow('HistoryServiceMapper.mapFilteredWalletDTOs >>> addresses are not found.');
});

test.each([
  ['that the chain no longer knows has failed', 'Transaction failed to be recorded on the blockchain', null],
  ['that is in a block has arrived', undefined, { isConfirmed: true }],
])('a pending Bitcoin transaction %s, though it isn’t listed', async (_, errorMessage, BTC_DETAIL) => {
  const txId = 'f'.repeat(64);
  store(pending(CoinType.BTC86, txId, BTC));
  // In the table, null stands for a transaction that the chain doesn't know. This body answers
  // only the question for details; the lists come from the simulator and don't have this id.
  const body = { data: { getTransactionDetail: { BTC: BTC_DETAIL } } };
  await services.fail({ path: '/api', contains: 'getTransactionDetail', status: 200, body });
  await refresh(CoinType.BTC86);
  const settled = read(CoinType.BTC86).find(entity => entity.txId === txId);
  // Both outcomes end with one confirmation, because a failed payment is settled too. Only the
  // error message tells them apart.
  expect(settled).toMatchObject({ confirmations: 1, errorMessage });
});

test.each([
  ['SEND', 'its place is taken by the one that was sped up', ['new']],
  ['RECEIVE', 'what was taken back has failed', ['new', 'old']],
])('a %s in Bitcoin that another phone has replaced: %s', async (type, _, expected) => {
  const paid = { sender: ['a'], receiver: ['b'], amount: '1', confirmation: 0, type };
  // Each call makes the given transaction the only one listed, and the chain denies knowing any
  // other. After the second call, the old one is therefore both unlisted and unknown.
  const list = async (txId: string, timestamp: number) => {
    const txs = [{ ...paid, txId, timestamp }];
    const getWallets = [{ cryptoCurrency: 'BTC', infoList: [{ address: BTC, txs }] }];
    const body = { data: { getWallets, getTransactionDetail: { BTC: null } } };
    await services.fail({ path: '/api', status: 200, body });
    await refresh(CoinType.BTC86);
    await services.reset();
  };
  // The first listing happens two minutes in the past, so the old payment is beyond its minute of
  // grace when the second one comes without it.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() - 120_000 });
  await list('old', 1_700_000_000);
  vi.useRealTimers();
  await list('new', 1_700_000_060);
  // An own payment that was replaced would otherwise be shown twice, so it goes. A received one
  // stays as failed, since the user may have seen it arriving.
  expect(read(CoinType.BTC86).map(({ txId, errorMessage }) => [txId, !!errorMessage])).toEqual(
    expected.map(txId => [txId, txId === 'old']),
  );
});

test('a payment has failed only if the backend says so, in whatever words', async () => {
  // Success comes in many forms: words, codes, numbers and booleans. The mapper itself drops only
  // falsy errors, so the others have to be recognised outside of it.
  const fine = ['SUCCESS', 'tesSUCCESS', '0', 0, 'false', false, '', null];
  const failed = ['out of gas', 'REVERT', true, 5];
  const paid = { sender: ['a'], receiver: ['b'], amount: '1', confirmation: 1, type: 'SEND', timestamp: 1 };
  // The id is the position, which leads from a stored entry back to its error: 0 to 7 are fine,
  // and 8, 'out of gas', is the first that failed.
  const txs = [...fine, ...failed].map((error, index) => ({ ...paid, txId: `${index}`, error }));
  const getWallets = [{ cryptoCurrency: 'BTC', infoList: [{ address: BTC, txs }] }];
  await services.fail({ path: '/api', status: 200, body: { data: { getWallets } } });
  await refresh(CoinType.BTC86);
  const told = read(CoinType.BTC86).filter(({ errorMessage }) => errorMessage);
  expect(told.map(({ txId }) => txs[Number(txId)]?.error)).toEqual(expect.arrayContaining(failed));
  // arrayContaining ignores extra elements, so the count is what catches a success that is taken
  // for an error.
  expect(told).toHaveLength(failed.length);
});

test('a Bitcoin payment that was sped up here gives way to the new one, though the answer got lost', async () => {
  const [old, next] = ['old', 'new'].map(txId => pending(CoinType.BTC86, txId, BTC)) as [
    HistoryEntity,
    HistoryEntity,
  ];
  signedPayments.add({ txId: 'old', mainCoinType: CoinType.BTC86, fromAddress: BTC, recipient: 'somebody' });
  // Records of what was sent more than a day ago stay.
  const find = vi.spyOn(chainAccess, 'findPayment').mockResolvedValue('never');
  // Both payments have the same sender, receiver and amount. The node says that the old one will
  // never arrive, so the very object of the new one is returned in its place.
  expect(await settleUnlisted(old, CARD, [next])).toBe(next);
  find.mockRestore();
});

describe('a payment on a custom network', () => {
  test('gets its fee from the receipt', async () => {
    const node = await chainAccess.getEvmProvider(MINE);
    // Twelve words of a widely used test phrase, whose first account has the address in ETH. The
    // stored entries and this wallet therefore belong together.
    const wallet = HDNodeWallet.fromPhrase(`${'abandon '.repeat(11)}about`).connect(node);
    const { hash } = await wallet.sendTransaction({ to: `0x${'1'.repeat(40)}`, value: 1n });
    store(pending(MINE, hash, ETH));
    await refresh(MINE);
    const [settled] = read(MINE);
    expect(settled).toMatchObject({ txId: hash, confirmations: 1, errorMessage: undefined });
    // The entry was stored with a fee of 0, so a higher one can only have come from the settling.
    expect(Number(settled?.feeInfo.amount)).toBeGreaterThan(0.00001);
  });

  test.each([
    ['has a minute to reach the node', 59, 0, undefined],
    [
      'has failed when the node still does not know it',
      61,
      1,
      'Transaction failed to be recorded on the blockchain',
    ],
  ])('%s', async (_, age, confirmations, errorMessage) => {
    // The hash was never sent, so only the age decides: one second on either side of the minute.
    store(pending(MINE, `0x${'9'.repeat(64)}`, ETH), age);
    await refresh(MINE);
    expect(read(MINE)).toMatchObject([{ confirmations, errorMessage }]);
  });
});

test('what a node says of a payment is stored, though another one or the backend is silent', async () => {
  const rpcUrl = `${services.url}/silent`;
  getCustomEvmService().createOrUpdate({ chainId: 778, name: 'Silent', symbol: 'SI', rpcUrl });
  getWalletRepository().createWallets(CARD, [newTestWallet('CustomEvm=778', [ETH])]);
  // This node answers after five seconds and then with an error, while the backend fails at once.
  // MINE has its own node, which does answer.
  await services.fail({ path: '/silent', delay: 5000, status: 500 });
  await services.fail({ path: '/api', status: 500 });
  store(pending('CustomEvm=778', '0x1', ETH));
  store(pending(MINE, `0x${'9'.repeat(64)}`, ETH));
  await expect(refresh(CoinType.ETH, 'CustomEvm=778', MINE)).rejects.toThrow('500');
  // Repeated until it holds, because a node's answer may be stored after the refresh was rejected
  // for the backend's error.
  await vi.waitFor(() => expect(read(MINE)).toMatchObject([{ confirmations: 1 }]));
});

test('a payment that its node forgets has failed once its number is used up, whoever hears it first', async () => {
  const node = await chainAccess.getEvmProvider(MINE);
  const wallet = HDNodeWallet.fromPhrase(`${'abandon '.repeat(11)}about`).connect(node);
  // The next unused number of the account. As long as it is free, the payment could still be
  // mined.
  const sequence = await wallet.getNonce();
  const txId = `0x${'7'.repeat(64)}`;
  for (const coinType of [MINE, CoinType.ETH]) {
    signedPayments.add({ txId, mainCoinType: coinType, fromAddress: ETH, recipient: 'you', sequence });
    signedPayments.note(txId, 'sent');
    store({ ...pending(coinType, txId, ETH), timestamp: String(Math.floor(Date.now() / 1000)) });
    await refresh(coinType);
    const find = () => read(coinType).find(entity => entity.txId === txId);
    // The entry is 61 seconds old and unknown to the node, yet stays pending, because a signed
    // payment with an unused number is on record.
    expect(find()).toMatchObject({ confirmations: 0 });
    signedPayments.eraseAll();
  }
  // Dates the signed payment an hour back, as the time of a record is taken when it is added.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() - 3_600_000 });
  signedPayments.add({ txId, mainCoinType: CoinType.ETH, fromAddress: ETH, recipient: 'you', sequence });
  vi.useRealTimers();
  // Takes the number that the forgotten payment was signed with, so that one can't be mined any
  // more.
  const other = await wallet.sendTransaction({ to: `0x${'1'.repeat(40)}`, value: 1n });
  await other.wait();
  expect(await chainAccess.findPayment(signedPayments.find(txId) as SignedPayment, CARD)).toBe('never');
  // The pending Ethereum entry from the second round of the loop is still stored, and this refresh
  // settles it.
  await refresh(CoinType.ETH);
  expect(read(CoinType.ETH).find(entity => entity.txId === txId)).toMatchObject({
    errorMessage: 'Transaction failed to be recorded on the blockchain',
  });
});

// The failing request has no receiver, so it creates a contract, and its code 0xfe is an invalid
// instruction. The gas limit is given because an estimate would already fail and nothing would be
// sent.
test.each([
  ['has arrived', { to: ETH, value: 1 }, undefined],
  ['has failed there', { data: '0xfe', gasLimit: 100_000 }, 'failure'],
])(
  'a payment that is in a block and %s isn’t pending, though the backend doesn’t list it',
  async (_, request, errorMessage) => {
    const node = await chainAccess.getEvmProvider(MINE);
    const wallet = HDNodeWallet.fromPhrase(`${'abandon '.repeat(11)}about`).connect(node);
    const { hash } = await wallet.sendTransaction(request);
    // Only waits until the transaction is in a block. A rejection is ignored, since failing there
    // is one of the two cases.
    await node.waitForTransaction(hash).catch(() => {});
    signedPayments.add({ txId: hash, mainCoinType: CoinType.ETH, fromAddress: ETH, recipient: 'you' });
    // Sent through the custom network but looked up as Ethereum, which works because both use the
    // same node.
    const settled = await settleUnlisted(pending(CoinType.ETH, hash, ETH), CARD);
    expect([settled.confirmations, settled.errorMessage]).toEqual([1, errorMessage]);
    signedPayments.eraseAll();
  },
);

test('a pending payment that is listed with another kind doesn’t stand there twice', async () => {
  await refresh(CoinType.ETH);
  const listed = read(CoinType.ETH);
  const [{ txId } = { txId: '' }] = listed;
  // Same id as the newest listed payment but another kind. The refresh has to replace this entry
  // instead of keeping it beside the listed one.
  store({ ...pending(CoinType.ETH, txId, ETH), transactionType: HistoryTransactionType.SEND_NFT });
  await refresh(CoinType.ETH);
  expect(read(CoinType.ETH)).toEqual(listed);
});

// Until the ledger is validated, even a success isn't final and the payment stays pending. A
// validated refusal keeps its code as the message. Ledger time starts in the year 2000, so date 0
// becomes 946684800 in Unix seconds.
test.each([
  [
    'unknown',
    { status: 'error' },
    { confirmations: 1, errorMessage: 'Transaction failed to be recorded on the blockchain' },
  ],
  ['not validated yet', { status: 'success', validated: false }, { confirmations: 0 }],
  [
    'refused',
    { status: 'success', validated: true, meta: { TransactionResult: 'tecPATH_DRY' } },
    { confirmations: 1, errorMessage: 'tecPATH_DRY' },
  ],
  [
    'done',
    { status: 'success', validated: true, meta: { TransactionResult: 'tesSUCCESS' }, date: 0 },
    { confirmations: 1, errorMessage: undefined, timestamp: '946684800' },
  ],
])('a token payment on the XRP Ledger that is %s', async (_, result, expected) => {
  await services.fail({ path: '/proxy/web3/ripple', status: 200, body: { result } });
  // Each token gets an id of its own. The marker in place of 0 confirmations must not hinder the
  // settling: a result that isn't validated yet brings them back to 0.
  for (const coinType of [RLUSD, OTHER])
    store({ ...pending(coinType, `A${coinType}`, XRP), confirmations: ONLY_LISTED_HERE });
  await refresh(RLUSD, OTHER);
  for (const coinType of [RLUSD, OTHER]) expect(read(coinType)).toMatchObject([expected]);
});

/**
 * The selector of an ERC-20 transfer, then the receiver and the amount, each padded to 32 bytes.
 * The amount is 15 units, which is 1.5 for a token with one decimal.
 */
const transferData = `0xa9059cbb${'1'.repeat(40).padStart(64, '0')}${(15).toString(16).padStart(64, '0')}`;
const tokenInfo = { symbol: 'TOK', contractAddress: '0xc0', decimals: '1' };

// Each row changes a payment of 2 on the custom network. A token transfer ignores that 2 and reads
// receiver and amount from its call data, with the token found under fee. Any other contract call
// moves to the main coin. For a trust line, a limit of '0' means its end.
test.each<
  [string, Partial<RawData> & { transactionType?: string; limitAmount?: string }, Partial<HistoryEntity>]
>([
  [
    'a token transfer tells what the call moves',
    {
      coinType: `${MINE}:0xc0`,
      toAddress: '0xc0',
      data: transferData,
      // Forms leave it to the estimate.
      fee: { tokenInfo } as RawData['fee'],
      dataType: 'SmartContract',
    },
    {
      coinType: `${MINE}:0xc0`,
      amountInfo: { amount: '1.5', symbol: 'TOK' },
      receivers: [`0x${'1'.repeat(40)}`],
      transactionType: HistoryTransactionType.SEND,
    },
  ],
  [
    'another call belongs to the chain’s own coin',
    { coinType: `${MINE}:0xc0`, toAddress: '0xc0', data: '0x095ea7b3', tokenInfo, dataType: 'SmartContract' },
    {
      coinType: MINE,
      amountInfo: { amount: '2', symbol: 'ME' },
      transactionType: HistoryTransactionType.SMART_CONTRACT,
    },
  ],
  [
    'a trust line goes to the issuer',
    { coinType: RLUSD, toAddress: 'rOther', transactionType: 'TrustSet', tokenInfo },
    {
      receivers: ['rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De'],
      amountInfo: { amount: '2', symbol: 'TOK' },
      transactionType: HistoryTransactionType.TRUST_SET,
    },
  ],
  [
    'the end of a trust line is told apart',
    { coinType: RLUSD, toAddress: 'rOther', transactionType: 'TrustSet', limitAmount: '0', tokenInfo },
    { transactionType: HistoryTransactionType.TRUST_END },
  ],
  [
    'a Zcash payment',
    { coinType: CoinType.ZEC, toAddress: 't1b' },
    { receivers: ['t1b'], amountInfo: { amount: '2', symbol: 'ZEC' }, confirmations: 0 },
  ],
])('noted when it is sent: %s', (_, changes, expected) => {
  // The changes are spread last, so a row can replace the coin and the receiver as well.
  const rawData: RawData = { coinType: MINE, fromAddress: 'me', toAddress: 'you', amount: '2', ...changes };
  const entity = HistoryEntityMapper.mapHistoryEntityFromRawData(rawData, 'tx');
  expect(entity).toMatchObject({ txId: 'tx', senders: ['me'], userAddress: 'me', ...expected });
});

test('an NFT’s transfer has the user’s address in the stored spelling', () => {
  const nftTx = {
    txId: 't',
    from: ETH.toLowerCase(),
    to: '0xb',
    tokenId: '7',
    tokenName: 'Cats',
    confirmation: 3,
    timestamp: '1',
    contractAddress: '0xc',
    explorerUrl: '',
  };
  // The null is a coin that failed and has to keep its place, since coins are matched by position
  // and not by the name of the currency. The second NFT entry has nothing but an id and is dropped
  // while the rest is read.
  const data = readAnswer(
    historyAnswer,
    {
      getWallets: [
        null,
        { cryptoCurrency: 'A_NEW_CHAIN', infoList: [{ address: ETH, nftTxs: [nftTx, { txId: 't' }] }] },
      ],
    },
    'history',
  );
  const coin = { coinType: CoinType.ETH, symbol: 'ETH', addresses: [ETH] };
  // The same coin is asked for twice: the first place gives nothing and the second gives one
  // entry. Without a token value, the amount is 1.
  expect(HistoryEntityMapper.mapHistoryEntitiesFromGql(data, { historyCoins: [coin, coin] })).toMatchObject([
    {
      coinType: CoinType.ETH,
      senders: [ETH],
      transactionType: HistoryTransactionType.SEND_NFT,
      amountInfo: { amount: '1', symbol: 'Cats' },
    },
  ]);
});

const part = { txId: 't', type: 'RECEIVE', confirmation: 3, timestamp: '1', sender: 'a', receiver: 'b' };
/**
 * The parts share one id and one address, so those of one type end up as one transaction. They
 * pass the answer schema first, which lets a row set fields to null.
 */
function mapParts(coinType: CoinType, parts: object[]): HistoryEntity[] {
  const txs = parts.map(changes => ({ ...part, ...changes }));
  const data = readAnswer(historyAnswer, { getWallets: [{ infoList: [{ txs }] }] }, 'history');
  const historyCoins = [{ coinType, symbol: 'X', addresses: ['b'] }];
  return HistoryEntityMapper.mapHistoryEntitiesFromGql(data, { historyCoins });
}

// 10 and 2.5 from different senders make 12.5, while two equal parts of 10 can't be told from a
// repetition and stay 10. An amount of zero is dropped only for tokens and only without an error;
// an untold amount stays empty and isn't taken for zero.
test.each<[string, CoinType, object[], string[]]>([
  ['parts are added up', CoinType.ETH, [{ amount: '10' }, { amount: '2.5', sender: 'c' }], ['12.5']],
  ['what is listed twice counts once', CoinType.TRX, [{ amount: '10' }, { amount: '10' }], ['10']],
  ['the sign goes', CoinType.ATOM, [{ type: 'SEND', amountInfo: { value: '-3' } }], ['3']],
  ['an amount that isn’t told isn’t 0', CoinType.TRX_USDT, [{ amount: null }], ['']],
  ['a token’s payment of 0 is left out', CoinType.TRX_USDT, [{ amount: '0.00' }], []],
  ['also while it is pending', CoinType.TRX_USDT, [{ amount: '0', confirmation: 0 }], []],
  ['unless it has failed', CoinType.ETH_USDT, [{ amount: '0', error: 'reverted' }], ['0']],
  ['or is a payment of the chain’s own coin', CoinType.ETH, [{ amount: '0' }], ['0']],
])('of one transaction, %s', (_, coinType, parts, amounts) => {
  expect(mapParts(coinType, parts).map(({ amountInfo }) => amountInfo.amount)).toEqual(amounts);
});

// 5, 90 and 3 add up to 98, and the receivers are ordered by what they get. Someone who copies the
// first one to pay again then gets the person and not the contract that took the fee.
test('where a token takes a fee for its contract, the one who is paid is named first', () => {
  const parts = ['5', '90', '3'].map(amount => ({ amount, type: 'SEND', receiver: `gets ${amount}` }));
  expect(mapParts(CoinType.ETH_USDT, parts)).toMatchObject([
    { amountInfo: { amount: '98' }, receivers: ['gets 90', 'gets 5', 'gets 3'] },
  ]);
});

test('the request for the history', () => {
  // A token gets the same page size as its chain, here 10, where Ethereum gets 50.
  expect([CoinType.OETH, `${CoinType.OETH}:0x1`, CoinType.ETH].map(getTxHistoryPagination)).toMatchObject([
    { to: 10 },
    { to: 10 },
    { to: 50 },
  ]);
  // Two entries can share a transaction, so its id is asked for once, in the order of first
  // appearance.
  const entities = ['a', 'b', 'a'].map(txId => pending(CoinType.BTC86, txId, BTC));
  expect(GraphHistoryDataSourceMapper.mapGqlTxDetailRequests(entities)).toEqual([
    { currency: 'BTC', txId: 'a' },
    { currency: 'BTC', txId: 'b' },
  ]);
});

// The offsets are milliseconds from now. A creation time a year ahead can't be right and counts as
// long ago, or the payment would stay pending until the clock catches up.
test.each([
  ['a moment ago stays pending', -1000, 0],
  ['long ago has failed', -120_000, 1],
  ['while the clock was ahead has failed', 365 * 86_400_000, 1],
])('a transaction unknown to its node and sent %s', (_, sentAfter, confirmations) => {
  const entity = { confirmations: 0, localCreatedAt: Date.now() + sentAfter } as HistoryEntity;
  expect(settleAsMissing(entity).confirmations).toBe(confirmations);
});

test('an unreadable pending payment leaves the rest of the history', async () => {
  const answers = [
    { getWallets: [{ cryptoCurrency: 'BTC', infoList: [{ txs: [{ txId: 'a' }] }] }] },
    { getTransactionDetail: { BTC: { txId: 'b', fee: null } } },
  ];
  // The answers are handed out in the order of the calls, so the source has to ask for the lists
  // first and for the pending payment second.
  const source = new GraphHistoryDataSource({
    queryDataAndErrors: async () => ({ data: answers.shift() }),
  } as never);
  const input = { coinType: CoinType.BTC86, symbol: 'BTC', addresses: [BTC] };
  const pendingTxs = [pending(CoinType.BTC86, 'b', BTC)];
  // The detail with a null fee can't be read, so that payment is left out of the result, and the
  // listed one is still returned.
  expect(await source.getHistories({ inputs: [{ ...input, pendingTxs }], cardId: CARD })).toMatchObject([
    { txId: 'a' },
  ]);
});
