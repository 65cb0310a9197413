/*
 * Checks how the stored history is merged, ordered, filtered and deleted, by what a query returns
 * afterwards. The tests store entries through `createOrUpdateTxs` and read them back through
 * `queryTxsByFilter`, often as bare transaction IDs. They share one variable for the repository,
 * which is replaced before each test, so expected counts start from an empty history.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { openDatabase, prepareDatabase } from '@/platform/database';
import { openRealm } from '../getRealm';
import { createTestRealm } from '../testing';
import { type HistoryEntity, HistoryTransactionType } from './historyEntity';
import { TransactionRepository } from './transactionRepository';

let transactions: TransactionRepository;

beforeEach(async () => {
  transactions = new TransactionRepository(await createTestRealm());
});

/**
 * Without changes, this is a confirmed payment whose fee has no amount, which is what the
 * repository takes for the phone's own entry. Changes replace whole fields: a new `feeInfo` isn't
 * merged with this one.
 */
const item = (txId: string, changes: Partial<HistoryEntity> = {}): HistoryEntity => ({
  coinType: '3C',
  amountInfo: { amount: '0.25', symbol: 'ETH' },
  feeInfo: { symbol: 'ETH' },
  senders: ['0xAa'],
  receivers: ['0xBb'],
  transactionType: HistoryTransactionType.SEND,
  txId,
  explorerUrl: '',
  confirmations: 1,
  timestamp: '100',
  userAddress: '0xAa',
  ...changes,
});

const ids = (filter: Parameters<TransactionRepository['queryTxsByFilter']>[0]) =>
  transactions.queryTxsByFilter(filter).map(({ txId }) => txId);

test('the newest of the wanted wallets come first', () => {
  transactions.createOrUpdateTxs([
    item('old'),
    item('new', { timestamp: '300', confirmations: 0 }),
    item('middle', { timestamp: '200', userAddress: '0xcc', confirmations: -1 }),
    item('other coin', { coinType: '90' }),
  ]);
  // Both the coin type and the addresses are in another case than the stored ones, and must match
  // anyway.
  const mine = [{ coinType: '3c', addresses: ['0xAA', '0xCC'] }];
  expect(ids({ wallets: mine })).toEqual(['new', 'middle', 'old']);
  expect(ids({ wallets: mine, limit: 1 })).toEqual(['new']);
  expect(ids({ wallets: mine, isPending: false })).toEqual(['old']);
  expect(ids({ isPending: true })).toEqual(['new', 'middle']);
  // An empty list of wallets means none, while a missing one means all, including the other coin.
  expect(ids({ wallets: [] })).toEqual([]);
  expect(ids({})).toHaveLength(4);
});

test('those of one block are in the order in which they came', () => {
  vi.useFakeTimers({ now: 5000, toFake: ['Date'] });
  // A batch is stored from its end, so "first" gets the lower rowid. With equal timestamps, the
  // higher rowid is listed first. The second batch only adds "third"; the other two keep their
  // rows and thus their places.
  transactions.createOrUpdateTxs([item('second'), item('first')]);
  vi.setSystemTime(9000);
  transactions.createOrUpdateTxs([item('third'), item('second'), item('first')]);
  vi.useRealTimers();
  expect(ids({})).toEqual(['third', 'second', 'first']);
});

test('a transaction is stored once, with the time when it was added', () => {
  vi.useFakeTimers({ now: 5000, toFake: ['Date'] });
  transactions.createOrUpdateTxs([item('0xAB', { confirmations: 0 })]);
  vi.setSystemTime(9000);
  // The same transaction and owner in another case lead to the same key, so this updates the
  // entry. The creation time is only set for new ones, hence 5000 and not 9000.
  transactions.createOrUpdateTxs([item('0xab', { userAddress: '0xaa', confirmations: 3 })]);
  vi.useRealTimers();
  const [stored, ...others] = transactions.queryTxsByFilter({});
  expect(others).toEqual([]);
  expect(stored).toMatchObject({ confirmations: 3, localCreatedAt: 5000, feeInfo: { symbol: 'ETH' } });
  expect(stored?.feeInfo.amount).toBeUndefined();
});

test('the phone’s own entry gives way to the backend’s, whatever kind that names, also once its chain has settled it', () => {
  const call = {
    transactionType: HistoryTransactionType.SMART_CONTRACT,
    feeInfo: { amount: '1', symbol: 'ETH' },
  };
  const sent = { feeInfo: call.feeInfo };
  // "0x1" is settled but lacks a fee amount, and "0x2" is still pending, so both give way. "0x3"
  // is settled and has its fee, so it stays beside the entry of the other kind.
  transactions.createOrUpdateTxs([item('0x1'), item('0x2', { confirmations: -1 }), item('0x3', sent)]);
  transactions.createOrUpdateTxs(['0x1', '0x2', '0x3'].map(txId => item(txId, call)));
  const stored = transactions.queryTxsByFilter({});
  expect(stored.map(({ txId, transactionType }) => `${txId} ${transactionType}`).sort()).toEqual([
    '0x1 smart_contract',
    '0x2 smart_contract',
    // These are two parts of one payment.
    '0x3 send',
    '0x3 smart_contract',
  ]);
});

test('a stored fee that can’t be read doesn’t keep the newest payments out', async () => {
  await prepareDatabase();
  const database = openDatabase();
  transactions = new TransactionRepository(openRealm(database));
  transactions.createOrUpdateTxs([item('old')]);
  // Cut off JSON, on which SQLite's `->>` raises an error. Since "old" is also in the next batch,
  // the deletion there looks at this fee; without the check by `json_valid`, "new" wouldn't be
  // stored either.
  database.run(`UPDATE "Transaction" SET feeInfo = '{"amou'`);
  transactions.createOrUpdateTxs([item('new', { timestamp: '200' }), item('old')]);
  expect(ids({})).toEqual(['new', 'old']);
});

test('a transaction without an owner fails its whole batch; one of an unknown kind doesn’t', () => {
  expect(() => transactions.createOrUpdateTxs([item('1'), item('2', { userAddress: '' })])).toThrow(
    'userAddress',
  );
  expect(ids({})).toEqual([]);
  transactions.createOrUpdateTxs([item('3', { transactionType: undefined })]);
  expect(transactions.queryTxsByFilter({})[0]?.transactionType).toBeUndefined();
});

test('deleting an address’s history keeps that of an address that begins alike', () => {
  transactions.createOrUpdateTxs([item('mine'), item('other', { userAddress: '0xAab' })]);
  // The address is followed by a separator in the key, so "0xaa" doesn't cover "0xAab", although
  // case is ignored.
  transactions.deleteTxsOf([{ coinType: '3c', addresses: ['0xaa'] }]);
  expect(ids({})).toEqual(['other']);
});
