/*
 * Checks how a database file is opened, upgraded and written, and what remains when a write fails
 * or a stored text is damaged. Before each test, the platform's database is opened as raw SQL.
 * Tests use it to plant an older or damaged state beneath the realm, or wrap it to refuse chosen
 * statements, and then read the result through the realm or its repositories. They need an empty
 * file at the start, since some create the wallet table themselves or expect no cards.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { openDatabase, prepareDatabase } from '@/platform/database';
import type { SqlDatabase } from '@/platform/database/sqlDatabase';
import { flowActions } from '@/state/flow';
import { store } from '@/state/store';
import { DelegationRepository } from './delegations/delegationRepository';
import { StakingStatus } from './delegations/userDelegation';
import { openRealm } from './getRealm';
import { RealmCard, RealmWallet, SCHEMA_VERSION } from './records';
import { newTestWallet } from './testing';
import { TransactionRepository } from './transactions/transactionRepository';
import { WalletRepository } from './wallets/walletRepository';

let sql: SqlDatabase;

beforeEach(async () => {
  await prepareDatabase();
  sql = openDatabase();
});

const address = (index: number) => ({
  index,
  address: `0x${index}`,
  label: null,
  keyId: null,
  balance: null,
  hidden: null,
  payload: null,
});

interface StoredWallet {
  id: string;
  card?: string;
  coinType?: string;
  addresses?: number;
  enabled?: boolean;
}

/** A file as an older version left it: today's tables without the columns that came later. */
function storeOlderFile(version: number, wallets: StoredWallet[]) {
  // Columns such as symbol and decimals are left out, so applySchema has to add them. Because a
  // table exists, openRealm doesn't take the file for a new one and goes on to migrateRealm.
  sql.run(
    'CREATE TABLE "Wallet" ("_id" TEXT PRIMARY KEY NOT NULL, "cardId", "coinType", "addresses", "enabled")',
  );
  for (const { id, card = 'QDU1', coinType = 'ETH', addresses = 0, enabled } of wallets) {
    const list = JSON.stringify(Array.from({ length: addresses }, (_, index) => address(index)));
    // SQLite has no boolean type: true becomes 1, false 0, and an omitted flag null.
    const flag = enabled === undefined ? null : Number(enabled);
    sql.run('INSERT INTO "Wallet" VALUES (?, ?, ?, ?, ?)', [id, card, coinType, list, flag]);
  }
  sql.run(`PRAGMA user_version = ${version}`);
}

describe('opening an older file', () => {
  // Each row holds a title, the stored wallets and the IDs that must remain. In the third, c has
  // one address against two, and a beats b by being enabled.
  test.each<[string, StoredWallet[], string[]]>([
    ['one coin in two cases', [{ id: 'a' }, { id: 'b', coinType: 'eth' }], ['b']],
    ['two cards are no duplicates', [{ id: 'a' }, { id: 'b', card: 'QDU2' }], ['a', 'b']],
    [
      'more addresses, then enabled',
      [
        { id: 'a', addresses: 2, enabled: true },
        { id: 'b', addresses: 2 },
        { id: 'c', addresses: 1, enabled: true },
      ],
      ['a'],
    ],
    [
      'nothing without a card or a coin goes',
      [
        { id: 'a', card: '' },
        { id: 'b', card: '' },
      ],
      ['a', 'b'],
    ],
  ])('version 4: %s', (_, wallets, kept) => {
    storeOlderFile(4, wallets);
    const left = openRealm(sql).table(RealmWallet).select();
    expect(left.map(({ _id }) => _id)).toEqual(kept);
  });

  test('version 5 keeps every record, and what it lacked reads as empty', () => {
    // Under version 4, the same pair would lose a.
    storeOlderFile(5, [{ id: 'a' }, { id: 'b', coinType: 'eth' }]);
    const wallets = openRealm(sql).table(RealmWallet).select();
    expect(wallets).toHaveLength(2);
    // Columns added to existing rows hold null, while the addresses were stored as an empty list.
    expect(wallets[0]).toMatchObject({ symbol: null, decimals: null, addresses: [] });
  });

  test('a file of a newer version is refused', () => {
    sql.run(`PRAGMA user_version = ${SCHEMA_VERSION + 1}`);
    expect(() => openRealm(sql)).toThrow(`version ${SCHEMA_VERSION + 1}`);
  });
});

test('a file of the same version gets the indexes that came later', () => {
  // Creates everything and sets the version, so the later calls take the path for files of the
  // same version.
  openRealm(sql);
  const findIndexes = () => sql.all("SELECT name FROM sqlite_master WHERE name LIKE 'Transaction_%'");
  const all = findIndexes();
  sql.run('DROP INDEX "Transaction_updatedAt"');
  // Reads work and every write fails. As the tables are complete, the missing index is the only
  // thing openRealm tries to write, and it must survive that error.
  const fullPhone: SqlDatabase = {
    ...sql,
    all: (...query) => sql.all(...query),
    run() {
      throw new Error('disk full');
    },
  };
  expect(openRealm(fullPhone).table(RealmCard).select()).toEqual([]);
  openRealm(sql);
  // Sorted, because a recreated index may be listed in another place.
  expect(findIndexes().sort()).toEqual(all.sort());
});

test('a text that was cut off costs its own field, and no other row', () => {
  const realm = openRealm(sql);
  const wallets = new WalletRepository(realm);
  const stakes = new DelegationRepository(realm);
  wallets.createWallets('QDU1', [
    newTestWallet('3C', ['0xAa']),
    newTestWallet('90', ['r1']),
    newTestWallet('C3', ['T1']),
  ]);
  // Gives this address a payload whose end can be cut off below.
  wallets.updateAddressPayload('QDU1', '90', 'r1', { tag: 1 });
  const stake = {
    coinType: 'SOL',
    address: 's1',
    validatorAddress: '',
    validatorName: '',
    validatorIconUrl: '',
  };
  stakes.saveDelegation('QDU1', {
    ...stake,
    amount: '1',
    status: StakingStatus.ACTIVE,
    payload: { cut: 'off' },
    extra: { stakeAccount: 'a' },
  });
  const history = new TransactionRepository(realm);
  const symbol = 'ETH';
  history.createOrUpdateTxs([
    {
      coinType: '3C',
      txId: '0x1',
      userAddress: '0xAa',
      amountInfo: { amount: '1', symbol },
      feeInfo: { amount: '2', symbol },
      senders: [],
      receivers: [],
      explorerUrl: '',
      confirmations: 1,
      timestamp: '9',
    },
  ]);
  sql.run('UPDATE "Transaction" SET amountInfo = substr(amountInfo, 1, 5)');
  sql.run(`UPDATE "Wallet" SET addresses = substr(addresses, 1, 20) WHERE coinType = '3C'`);
  // Damages the payload inside the list and puts null and an empty object before the address. The
  // list itself can still be parsed, so r1 must be found and the two useless entries dropped.
  sql.run(
    `UPDATE "Wallet" SET addresses = replace(replace(addresses, ':1}', ''), '[', '[null,{},') WHERE coinType = '90'`,
  );
  sql.run('UPDATE "Delegation" SET payload = substr(payload, 1, 5)');
  expect(wallets.queryWalletsByFilter({ cardId: 'QDU1' })).toMatchObject([
    { coinType: '3C', addresses: [], lacksAddresses: true },
    { coinType: '90', addresses: [{ address: 'r1' }] },
    { coinType: 'C3', addresses: [{ address: 'T1' }] },
  ]);
  // The search ignores case and has to get past the damaged wallets to reach this one.
  expect(wallets.findOneByFilter({ cardId: 'QDU1', address: 't1' })?.coinType).toBe('C3');
  expect(history.queryTxsByFilter({})).toMatchObject([
    { amountInfo: { amount: '' }, feeInfo: { amount: '2' } },
  ]);
  const [read] = stakes.queryDelegationsByFilter({ cardId: 'QDU1' });
  expect([read?.amount, read?.payload, read?.extra]).toEqual(['1', undefined, { stakeAccount: 'a' }]);
});

describe('a write', () => {
  test('that throws changes nothing and notifies nobody', () => {
    const realm = openRealm(sql);
    const listener = vi.fn();
    realm.subscribe(RealmCard, listener);
    const failing = () =>
      realm.write(() => {
        realm.table(RealmCard).create({ cardId: 'QDU1' });
        // The repeated cardId makes the inner write throw. Its error must also undo the card that
        // the outer write had already created.
        realm.write(() => realm.table(RealmCard).create({ cardId: 'QDU1' }));
      });
    expect(failing).toThrow();
    expect(realm.table(RealmCard).select()).toEqual([]);
    expect(listener).not.toHaveBeenCalled();
    realm.write(() => realm.table(RealmCard).create({ cardId: 'QDU1' }));
    // One call in total: the failed write left no notification behind to be delivered late.
    expect(listener).toHaveBeenCalledTimes(1);
  });

  test.each(['BEGIN', 'COMMIT', 'ROLLBACK'])('with a failing %s doesn’t break the next one', refused => {
    let isFull = false;
    const realm = openRealm({
      ...sql,
      all: (...query) => sql.all(...query),
      run(statement, args) {
        if (isFull && statement === refused) throw new Error('disk full');
        return sql.run(statement, args);
      },
    });
    const create = (cardId: string) => () => realm.table(RealmCard).create({ cardId });
    // Throws after creating a card, so that the write has to roll back. For COMMIT, the callback
    // must succeed instead, or that statement would never be reached.
    const failing = () => {
      create('QDU1')();
      // The engine has rolled back by itself, and so refuses to.
      if (refused === 'ROLLBACK') sql.run('ROLLBACK');
      throw new Error('disk full');
    };
    isFull = true;
    expect(() => realm.write(refused === 'COMMIT' ? create('QDU1') : failing)).toThrow('disk full');
    isFull = false;
    // The second create fails on the repeated cardId. An empty table afterwards proves that this
    // write began a transaction of its own and rolled it back, and that QDU1 didn't stay either.
    expect(() => realm.write(() => [create('QDU2'), create('QDU2')].map(run => run()))).toThrow();
    expect(realm.table(RealmCard).select()).toEqual([]);
  });

  test('that a full disk refuses is told once in a run, though the disk takes others', async () => {
    openRealm(sql);
    let isLarger = false;
    const realm = openRealm({
      all: (...query) => sql.all(...query),
      // Imitates a disk with no room for growth: a transaction with an INSERT fails at COMMIT,
      // while one that only deletes passes. BEGIN resets the flag.
      run(statement, args) {
        if (statement === 'BEGIN') isLarger = false;
        if (statement.startsWith('INSERT')) isLarger = true;
        // The words "disk is full" matter, as openRealm looks for them. The "disk full" of the
        // other tests doesn't match, and so doesn't use up the single alert.
        if (isLarger && statement === 'COMMIT') throw new Error('Error code 13: database or disk is full');
        return sql.run(statement, args);
      },
    });
    const cards = realm.table(RealmCard);
    const create = () => realm.write(() => cards.create({ cardId: 'QDU1' }));
    const isTold = async () => {
      // The alert is dispatched in a promise callback, so it's visible only after waiting.
      await Promise.resolve();
      return store.getState().domain.flow.isStorageFullAlertVisible;
    };
    realm.write(() => cards.deleteAll());
    expect(await isTold()).toBe(false);
    expect(create).toThrow('disk is full');
    expect(await isTold()).toBe(true);
    store.dispatch(flowActions.storageFullAlertHidden());
    realm.write(() => cards.deleteAll());
    expect(create).toThrow('disk is full');
    // The second refusal still throws, but the alert that was hidden stays hidden.
    expect(await isTold()).toBe(false);
  });

  test('notifies only the listeners of what it changed, once and after the change', () => {
    const realm = openRealm(sql);
    const seen: number[] = [];
    const wallets = vi.fn();
    // Reads inside the listener: a call after each create would give 1, 2, 3 instead of a single
    // 3.
    realm.subscribe(RealmCard, () => seen.push(realm.table(RealmCard).select().length));
    realm.subscribe(RealmWallet, wallets);
    realm.write(() => {
      for (const cardId of ['a', 'b', 'c']) realm.table(RealmCard).create({ cardId });
    });
    expect(seen).toEqual([3]);
    expect(wallets).not.toHaveBeenCalled();
  });

  test('is the only place where records can be changed', () => {
    expect(() => openRealm(sql).table(RealmCard).create({ cardId: 'a' })).toThrow('outside of a write');
  });
});
