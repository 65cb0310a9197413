/*
 * Starts the whole application on what a phone may have stored, and checks the records, flags and
 * state that come out. `storage` and `indexedDb` keep the phone's data between runs, while `start`
 * loads the application's modules anew, like a new process. A test first fills the stores, by
 * `leaveOlderInstallation`, `openStoredFile` or `keepSecrets`, and then calls `start`, whose
 * `disturb` can make platform functions fail. Modules of the application are imported inside the
 * tests, after the start, so that they are the instances which that run has used.
 */
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import * as indexedDb from '@/platform/indexedDb';
import type { Sender, SignedFacts } from '@/services/payments/paymentFacts';
import { stubLocalStorage } from '../../../tools/testing/localStorage';

const storage = stubLocalStorage();

/** Loads the application once before the tests, because that takes long on a busy machine. */
beforeAll(async () => void (await import('./initializeApplication')), 120_000);

/** Everything that a phone stores: both key-value stores, the keychain and the database file. */
beforeEach(async () => {
  storage.clear();
  for (const name of await indexedDb.listEntries('')) await indexedDb.removeEntry(name);
});

/**
 * Both key-value stores share one local storage and differ by prefix. Synchronous values are JSON,
 * so a flag that is set reads as the text `true`, while asynchronous ones are stored as they are.
 */
const putSync = (key: string, value: unknown) => storage.setItem(`sync:${key}`, JSON.stringify(value));
const putAsync = (key: string, value: string) => storage.setItem(`async:${key}`, value);

/** Writes a slice as the persistence layer does: each field is a separate JSON text. */
const putSlice = (key: string, fields: object) =>
  putSync(
    `persist:${key}`,
    JSON.stringify(
      Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)])),
    ),
  );

/** The platform functions of one run, in which a test can cause failures before the start. */
async function loadPorts() {
  // Has to run after the modules were reset: these are then the same objects that the application
  // gets, and a spy on them takes effect there.
  const { asyncStore } = await import('@/platform/asyncStore');
  const { keychain } = await import('@/platform/keychain');
  const { Config } = await import('@/platform/config/config');
  const { logFolder } = await import('@/platform/logs');
  const { Table } = await import('@/database/realm');
  return { asyncStore, keychain, Config, logFolder, Table };
}
type Ports = Awaited<ReturnType<typeof loadPorts>>;

/** Starts a new process with the data of the last one. */
async function start(disturb: (ports: Ports) => void = () => {}) {
  // The order matters. Old spies go first, then the modules, and `disturb` gets the new ones
  // before `initializeApplication` is imported, so that code which runs on import meets the
  // failure as well.
  vi.restoreAllMocks();
  vi.resetModules();
  // Tests write the database file with the instance imported above. Each run gets that same
  // instance, although the reset would otherwise load another.
  vi.doMock('@/platform/indexedDb', () => indexedDb);
  disturb(await loadPorts());
  const { initializeApplication } = await import('./initializeApplication');
  // A failure becomes a text instead of a rejection, so that `start` can go on to its clean-up and
  // a test can look at what a failed start left behind.
  const outcome = await initializeApplication().then(
    () => 'started' as const,
    error => String(error),
  );
  // The second call in the same process shows whether a repeated start gives the same answer as
  // the first.
  const again = await initializeApplication().then(
    () => 'started' as const,
    error => String(error),
  );
  const { getStore, getPersistor } = await import('@/state/store');
  // Ends the process. Pending writes must not reach the next one.
  if (outcome === 'started') {
    // What the store still has to write is written now, and nothing after that. A start that
    // failed skips this, as its state may never have been restored.
    await getPersistor().flush();
    getPersistor().pause();
  }
  // Also runs after a failed start. The tests with unreadable files rely on this not replacing the
  // file.
  const { saveDatabase } = await import('@/platform/database');
  await saveDatabase();
  const { getCardRepository } = await import('@/database/cards/cardRepository');
  const { getWalletRepository } = await import('@/database/wallets/walletRepository');
  const { getTransactionRepository } = await import('@/database/transactions/transactionRepository');
  return {
    outcome,
    again,
    state: getStore().getState().domain,
    // These are functions because reading throws if the database wasn't opened, which would break
    // `start` itself. They also show records that a test adds later.
    cards: () => getCardRepository().query({}),
    wallets: (cardId: string) => getWalletRepository().queryWalletsByFilter({ cardId }),
    history: () => getTransactionRepository().queryTxsByFilter({}),
  };
}

/**
 * Their order counts: the test of killed starts removes a flag together with all that follow it,
 * and so takes this for the order in which a start sets them. The flag of a new conversion belongs
 * at its place in that order.
 */
const flags = [
  'hasMigratedFromAsyncStorage',
  'isHardwareRealmCardMigrated',
  'isHardwareCardanoSeedFlagMigrated',
  'isSoftwareRealmCardMigrated',
  'persistedVirtualCard.hasMigrateWithNormalizedMnemonic',
  'isRealmWalletMigrated',
  'transaction.hasMigrateWithOldHistory',
  'customEvm.hasMigrated',
  'hasTodaysForm3',
];
const isSet = (flag: string) => storage.getItem(`sync:${flag}`) === 'true';

/** The data of an older version with a card and a software wallet. */
function leaveOlderInstallation() {
  // A `keyId` is the coin type followed by the address index in eight digits, here `3C` and index
  // 0.
  const addresses = [{ index: 0, address: '0xAa', label: '1', keyId: '3C00000000', balance: '1.5' }];
  putSlice('persistedCard', {
    cardId: 'QDU00001',
    cardInfo: { accountDigest: 'abcdef0123', SEVersion: 340 },
  });
  putSlice('persistedVirtualCard', {
    cardId: 'SWold',
    accountDigest: '0123456789',
    accountDigest20: 'b'.repeat(40),
  });
  // One list holds the wallets of both kinds. `walletType` decides where each goes: Hardware ones
  // to QDU00001, Software ones to SWold.
  putSlice('wallet', {
    walletMode: 'Hardware',
    wallets: [
      {
        coinType: '3C',
        walletType: 'Hardware',
        symbol: 'ETH',
        extendedKey: 'xpub',
        enabled: true,
        addresses,
      },
      { coinType: '00BIP86', walletType: 'Software', symbol: 'BTC', enabled: true, extendedKey: 'xpub' },
      { coinType: 'ADA', walletType: 'Hardware', symbol: 'ADA', enabled: true },
      // A token without the coin that pays its fees.
      {
        coinType: CoinType.TRX_USDT,
        walletType: 'Hardware',
        extendedKey: 'xpub',
        enabled: true,
        addresses: [{ index: 0, address: 'TUEZ' }],
      },
    ],
  });
  putSlice('customEvm', {
    customEvmMap: { a: { chainId: 5, name: 'Mine', symbol: 'M', rpcUrl: 'https://m' } },
  });
  const item = {
    coinType: '3C',
    txId: '0x1',
    amountInfo: { amount: '1', symbol: 'ETH' },
    feeInfo: { symbol: 'ETH' },
  };
  const history = [
    { ...item, senders: [], receivers: [], explorerUrl: '', confirmations: 1, timestamp: '9' },
  ];
  // The same payment is stored twice, once with its owner and once without. A single record with
  // `userAddress` may come of it.
  const owned = history.map(entry => ({ ...entry, userAddress: '0xAa' }));
  // Here the history lies in the asynchronous store, but has the form that `putSlice` writes: JSON
  // whose fields are JSON texts again.
  putAsync('persist:history', JSON.stringify({ historyEntities: JSON.stringify([...owned, ...history]) }));
  const account = { keyId: 'ADA00000000', publicKey: 'ab'.repeat(64), chainCode: 'cd'.repeat(32) };
  putAsync('HDAccount', JSON.stringify([account]));
  putAsync('hasCardanoHdAccountKeys', 'true');
}

/**
 * Used after an undisturbed start as well as after interrupted ones, so that all of them must end
 * with the same records. The lists are compared with their lengths, which means that a wallet or
 * card that was migrated twice fails here.
 */
async function expectMigrated(run: Awaited<ReturnType<typeof start>>) {
  expect(run.outcome).toBe('started');
  expect(flags.filter(flag => !isSet(flag))).toEqual([]);
  expect(run.state.currentCard.cardId).toBe('QDU00001');
  expect(run.cards()).toMatchObject([
    {
      cardId: 'QDU00001',
      onboarded: true,
      seVersion: 340,
      accountDigest: 'abcdef0123',
      hasCardanoSeed: true,
    },
    { cardId: 'SWold', onboarded: true, accountDigest20: 'b'.repeat(40) },
  ]);
  // Four wallets come from three: the TRX_USDT token had no main coin to pay its fees, so TRX is
  // added at the end. It is enabled and has the token's address, as the next check shows.
  expect(run.wallets('QDU00001').map(({ coinType }) => coinType)).toEqual([
    '3C',
    CoinType.TRX_USDT,
    'ADA',
    CoinType.TRX,
  ]);
  expect(run.wallets('QDU00001')[3]).toMatchObject({ enabled: true, addresses: [{ address: 'TUEZ' }] });
  expect(run.wallets('QDU00001')[0]?.addresses).toMatchObject([{ address: '0xAa', balance: '1.5' }]);
  expect(run.wallets('SWold').map(({ coinType }) => coinType)).toEqual(['00BIP86']);
  expect(run.history()).toMatchObject([{ txId: '0x1', userAddress: '0xAa' }]);
  // Moved entries must leave the state, or the history would be held in two places.
  expect(run.state.history.historyEntities).toEqual([]);
}

test('the first start creates the record of the phone’s wallet, and selects none', async () => {
  const run = await start();
  expect([run.outcome, run.again]).toEqual(['started', 'started']);
  // `toEqual` allows no further fields with a value, so this record isn't onboarded yet and has no
  // digest.
  expect(run.cards()).toEqual([
    { cardId: expect.stringMatching(/^SW[a-z\d]{24}$/), manuallySortedCoinTypes: [] },
  ]);
  expect(run.state.currentCard.cardId).toBeUndefined();
  expect(flags.filter(flag => !isSet(flag))).toEqual([]);
  expect(storage.getItem('async:SEPubKey')).toMatch(/^04/);
});

test('an older installation keeps its cards, wallets, history and networks', async () => {
  leaveOlderInstallation();
  const log = vi.spyOn(console, 'log');
  await expectMigrated(await start());
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/abab|cdcd|xpub/);
});

/** What an installation has stored: the statements that build its database, and the synchronous store. */
interface StoredFile {
  database: string[];
  keyValues: Record<string, unknown>;
}

/** As they were written at the time. Never changed: phones hold files like these for ever. */
const STORED = path.join(import.meta.dirname, 'stored');
/**
 * Holds secrets instead of a database, so it is left out of the list below and read by a test of
 * its own.
 */
const KEYCHAIN = 'keychain.json';
/**
 * Whatever is put into the folder is picked up here, and then has to pass each test that runs over
 * the stored files.
 */
const STORED_FILES = readdirSync(STORED).filter(name => name !== KEYCHAIN);

const readStored = (name: string) => JSON.parse(readFileSync(path.join(STORED, name), 'utf8'));

/**
 * Builds a real SQLite file from the stored statements and puts it where the application looks for
 * its database. `changes` run last, so that a test can bend single rows. Has to be called before
 * `start`.
 */
async function openStoredFile(name: string, changes: readonly string[] = []): Promise<void> {
  const { database, keyValues }: StoredFile = readStored(name);
  const { default: initSqlJs } = await import('sql.js');
  const file = new (await initSqlJs()).Database();
  for (const statement of [...database, ...changes]) file.run(statement);
  await indexedDb.writeEntry('quendalion.db', file.export());
  for (const [key, value] of Object.entries(keyValues)) putSync(key, value);
}

/**
 * Tells arrays, null and plain objects apart, for all of which `typeof` says "object".
 */
const kindOf = (value: unknown) => Object.prototype.toString.call(value);

/** The fields whose values have another type than those of the example. What the example lacks may be anything. */
function findOddFields(value: unknown, example: unknown, at: string): string[] {
  // A null or undefined example says nothing about the type, so any value passes.
  if (example === null || example === undefined) return [];
  if (kindOf(value) !== kindOf(example)) return [`${at}: ${kindOf(value)}`];
  // Arrays are compared by their kind alone, not by their items.
  if (kindOf(example) !== '[object Object]') return [];
  // Goes by the example's fields and reports paths: `{ a: 1 }` against `{ a: 'x' }` at `state`
  // gives `state.a: [object Number]`. A field that the value lacks is reported as undefined, and
  // one that the example lacks isn't looked at.
  return Object.entries(example).flatMap(([name, field]) =>
    findOddFields((value as Record<string, unknown>)[name], field, `${at}.${name}`),
  );
}

/** All nodes say the same of each payment. */
async function openPayingWallet(mainCoinType: string, isMined: boolean) {
  // Imported here, not at the top, so that the wallet works with the stores of the current run.
  const { BaseApiAdapter } = await import('@/chains/wallet/apiAdapter');
  const { Wallet } = await import('@/chains/wallet/wallet');
  class Nodes extends BaseApiAdapter {
    /**
     * Fees and sending fail on purpose: the tests need a wallet that can sign and ask about
     * payments, and nothing else should succeed unnoticed.
     */
    estimateTxFee = () => Promise.reject(new Error('no fees here'));
    sendTransaction = () => Promise.reject(new Error('nothing is sent here'));
    readBack = async () => undefined;
    override findPayment = async () => (isMined ? 'mined' : 'replaced');
  }
  const keys = { getMainCoinType: () => mainCoinType, signData: async () => 'signed' };
  return new Wallet(new Nodes(mainCoinType), keys as never);
}

test.each(STORED_FILES)('the file %s is opened, and each field has a value of its type', async name => {
  await openStoredFile(name);
  const run = await start();
  expect(run.outcome).toBe('started');
  const { RECORDS } = await import('@/database/records');
  const { getRealm } = await import('@/database/getRealm');
  const { domainReducer } = await import('@/state/domain');
  for (const record of RECORDS) {
    const { name, properties } = record.schema;
    const rows = getRealm().table(record).select() as Record<string, unknown>[];
    // Without rows, the checks of the columns below would pass without having checked anything.
    expect(rows).not.toEqual([]);
    // `missing`, which the schema gives for each property, serves as the example of its type.
    // Where it is null or undefined, any type passes.
    for (const [field, { missing }] of Object.entries(properties)) {
      expect(rows.flatMap(row => findOddFields(row[field], missing, `${name}.${field}`))).toEqual([]);
      // What SQLite answers for a column that isn't there.
      expect(rows.map(row => row[field])).not.toContain(field);
    }
  }
  // An action that no reducer knows yields the first state, which is the example for the restored
  // one.
  expect(findOddFields(run.state, domainReducer(undefined, { type: 'first' }), 'state')).toEqual([]);

  expect(run.state.setting).toMatchObject({
    Hardware: { fiatCurrencyName: 'EUR' },
    fiatRateMap: { EUR: '0.9' },
  });
  expect(run.cards().at(-1)).toMatchObject({ cardId: 'QDU00001', cardLabel: 'Savings' });
  expect(run.wallets('QDU00001').map(({ addresses }) => addresses[0]?.balance)).toEqual(['0.25', '4.5', '']);
  // This is the address that paid in the stored file. The wallet is asked for it as if a new
  // payment were about to be made.
  const owner = { fromAddress: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', toAddress: '0x02', amount: '1' };
  const wallet = await openPayingWallet(CoinType.ETH, true);
  const told = await wallet.findEarlierPayments({ ...owner, coinType: CoinType.ETH });
  // No news any more: its page said at the time that it was sent.
  expect(told.map(({ txId }) => txId)).not.toContain('0x01');
  const { getCardRepository } = await import('@/database/cards/cardRepository');
  getCardRepository().create('QDU00002');
  // Two cards from the file and the one just created: an old database must also take new records.
  expect(run.cards()).toHaveLength(3);
  // Otherwise it is saved a moment later, over the next test's file.
  const { saveDatabase } = await import('@/platform/database');
  await saveDatabase();
});

/**
 * Puts all rows of each table under its name, so that two databases can be compared in one step.
 */
async function readRecords() {
  const { RECORDS } = await import('@/database/records');
  const { getRealm } = await import('@/database/getRealm');
  return Object.fromEntries(
    RECORDS.map(record => [record.schema.name, getRealm().table(record).select() as object[]]),
  );
}

// A conversion without a new number in its flag reaches the older file alone, and no phone that has today's.
test('the files of all times are opened to the same records', async () => {
  const opened = [];
  for (const name of STORED_FILES) {
    // `beforeEach` runs once for the whole test, so what the last file left in the key-value
    // stores has to go here. The database is replaced by the next call.
    storage.clear();
    await openStoredFile(name);
    await start();
    opened.push(await readRecords());
  }
  // The files describe the same data in the forms of different times, so the first one can stand
  // for all. Where one conversion is skipped, its file differs from the others.
  for (const records of opened) expect(records).toEqual(opened[0]);
});

test('orders still know what became of their payments, which was told in four places', async () => {
  const name = '2027-01-01.json';
  await openStoredFile(name);
  // One odd entry costs itself alone.
  putSync('paymentsGone', `[{}, ${String(readStored(name).keyValues.paymentsGone).slice(1)}`);
  await start();
  const { signedPayments } = await import('@/services/payments/signedPayments');
  // In their order: failed by the history, replaced, sent, expired, unclear. The last ones were sped up twice.
  expect(['0x01', '0x11', '0x12', '0x31', '0x41', '21', '22', '23'].map(signedPayments.isLost)).toEqual([
    ...[true, true, false, true, false],
    ...[false, false, false],
  ]);
  // A payment that was sped up leads to its last successor: 21 became 22, and 22 became 23, so
  // both end at 23.
  expect(['21', '22'].map(txId => signedPayments.findMade(txId)?.txId)).toEqual(['23', '23']);
});

type LeftPayment = SignedFacts & Sender & { recipient: string };
/**
 * The fate that `findEarlierPayments` gives for a payment. Undefined means that it says nothing of
 * it.
 */
type Told = 'sent' | 'replaced' | 'beside' | undefined;

/** What became of the payments in a file, and what follows from it after the start. */
const LEFT: [
  what: string,
  txId: string,
  is: 'open' | 'lost' | 'made',
  /** The next payment takes its place, goes by what nodes say, or comes after it, even if they have forgotten it. */
  place: 'reused' | 'free' | 'kept',
  /** Whoever hasn't read the next sheet. */
  canSign: boolean,
  told: Told,
  toldOnceMined: Told,
][] = [
  ['its broadcast was running', '0x9f6f0bd', 'open', 'reused', true, 'replaced', 'sent'],
  ['another one had its place', '0x19edb8d', 'open', 'reused', true, 'replaced', 'sent'],
  ['nobody has answered', '0x40f69fa', 'open', 'reused', true, 'replaced', 'sent'],
  ['nobody has answered, and it pays nobody', '0x827e34c', 'open', 'reused', true, 'replaced', undefined],
  ['both may arrive, as was read', '0x5248d75', 'open', 'free', true, 'replaced', 'sent'],
  ['the same, on a chain without numbers', '1f7ecaafc', 'open', 'free', true, 'replaced', 'sent'],
  ['refused', '0xc972c94', 'lost', 'free', true, undefined, 'sent'],
  ['refused, and found nowhere since', '0xe1da4c4', 'lost', 'free', true, undefined, undefined],
  ['sent, which nobody has read', '0x8e90445', 'made', 'kept', false, 'sent', 'sent'],
  ['sent, as was read', '0x6300b97', 'made', 'kept', true, undefined, undefined],
  ['mined', '0x8eecfae', 'made', 'kept', true, undefined, undefined],
  ['failed', '0xe76327e', 'lost', 'kept', true, undefined, undefined],
  ['a relay has it', '0x211c24f', 'made', 'kept', true, undefined, undefined],
  ['a relay has it, and both may arrive, as was read', '0x934013b', 'made', 'kept', true, 'beside', 'sent'],
  ['a relay has dropped it', '0x62bb95e', 'open', 'reused', true, 'replaced', 'sent'],
  ['the same, and both may arrive, as was read', '0xaf8ecb5', 'open', 'reused', true, 'replaced', 'sent'],
  ['dropped, which nobody has read', '45e735ac4', 'open', 'reused', false, 'replaced', undefined],
  ['replaced by one that was dropped', '0393b7fc4', 'open', 'reused', false, undefined, 'sent'],
  ['sped up', 'f832ecfcd', 'made', 'kept', true, undefined, undefined],
  ['another one with a higher fee', '88beed0fb', 'made', 'kept', true, undefined, undefined],
];

test.each([false, true])(
  'what became of each payment is still known, and told (mined since: %s)',
  async isMined => {
    const name = '2027-01-02.json';
    await openStoredFile(name);
    // Fixed before the start, so that the stored payments have the same age whenever the test
    // runs. Timers aren't faked, and go on as usual.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2027, 0, 2, 10, 52) });
    const run = await start();
    const { signedPayments } = await import('@/services/payments/signedPayments');
    const stored: LeftPayment[] = JSON.parse(String(readStored(name).keyValues.paymentsSigned));
    const found: unknown[] = [];
    for (const [what, id] of LEFT) {
      // The table names payments by the beginning of their IDs. One that the file doesn't have
      // fails in the next line, where its fields are read.
      const one = stored.find(payment => payment.txId.startsWith(id)) as LeftPayment;
      const { txId, recipient: toAddress, mainCoinType, fromAddress, sequence = 0 } = one;
      // `isLost` decides first, then `findMade`. What neither of them knows is open.
      const is = signedPayments.isLost(txId) ? 'lost' : signedPayments.findMade(txId) ? 'made' : 'open';
      // Asks twice which number the next payment gets: once as if nodes still offered this
      // payment's own number, and once as if they offered the one after it. The results are
      // distances from its own number.
      const [low, high] = [sequence, sequence + 1].map(
        next => signedPayments.chooseSequence({ mainCoinType, fromAddress }, next, sequence) - sequence,
      );
      // With number 7, the answers for 7 and 8 tell the place. If even 7 gives 8, the payment
      // keeps its number. If 7 gives 7 and 8 gives 8, nodes decide, and the place is free. If both
      // give 7, the next payment reuses it.
      const place = low ? 'kept' : high ? 'free' : 'reused';
      const wallet = await openPayingWallet(mainCoinType, isMined);
      const rawData = { coinType: mainCoinType, fromAddress, toAddress, amount: '1' };
      // Signing is tried before this round asks for earlier payments, because asking may be what
      // informs the owner. A refusal to sign rejects, and becomes an empty text and so false. If
      // the payment is mined, nothing is signed.
      const canSign = isMined || !!(await wallet.signData({ rawData }).catch(() => ''));
      const told = (await wallet.findEarlierPayments(rawData)).find(earlier => earlier.txId === txId)?.fate;
      found.push([what, id, is, place, canSign, told]);
    }
    vi.useRealTimers();
    // All rows are compared at once, so a failure shows the whole table. `is` and `place` must be
    // the same in both runs, as they are read before nodes are asked in that round. Being mined
    // changes `canSign` and what is told.
    expect(found).toEqual(
      LEFT.map(([what, id, is, place, canSign, told, toldOnceMined]) => [
        ...[what, id, is, place, isMined || canSign, isMined ? toldOnceMined : told],
      ]),
    );
    // A refused payment has left the history, and comes back.
    expect(run.history().some(({ txId }) => txId.startsWith('0xc972c94'))).toBe(isMined);
    // What its chain asks with.
    const factsOf = ({ spends, expiresAt, builtOn }: SignedFacts) => ({ spends, expiresAt, builtOn });
    // A payment that is no longer known drops out of the list, which makes it shorter than the
    // stored one and fails the comparison.
    const known = stored.flatMap(({ txId }) => signedPayments.find(txId) ?? []);
    expect(known.map(factsOf)).toEqual(stored.map(factsOf));
    const { saveDatabase } = await import('@/platform/database');
    await saveDatabase();
  },
);

/** Empty in the first state, as nobody has chosen anything yet. */
const WITHOUT_FIRST_VALUE = ['currentCard.cardId', 'featureVersion.featureVersion'];

test.each(STORED_FILES)('no column or field of %s was renamed: its values would be gone', async name => {
  const { database, keyValues }: StoredFile = readStored(name);
  const { RECORDS } = await import('@/database/records');
  const { domainReducer } = await import('@/state/domain');
  // Reads the names from the statements themselves: `CREATE TABLE "Card" ("cardId" TEXT)` gives
  // `Card.cardId`. Other statements don't fit the pattern and give nothing.
  const columns = database.flatMap(statement => {
    const [, table, rest = ''] = /^CREATE TABLE "(\w+)" \((.*)\)$/.exec(statement) ?? [];
    return [...rest.matchAll(/"(\w+)"/g)].map(([, column]) => `${table}.${column}`);
  });
  const known = RECORDS.flatMap(({ schema }) =>
    Object.keys(schema.properties).map(column => `${schema.name}.${column}`),
  );
  // If the pattern stopped fitting the statements, the list would be empty and the next check
  // would pass for nothing.
  expect(columns).not.toEqual([]);
  expect(columns.filter(column => !known.includes(column))).toEqual([]);

  const first = domainReducer(undefined, { type: 'first' }) as unknown as Record<string, object>;
  // Takes the entries that begin with `persist:` and looks for their fields in the first state of
  // the slice of that name. `_persist` is redux-persist's own entry, not a field of the state.
  const fields = Object.entries(keyValues).flatMap(([key, text]) => {
    const [, slice = ''] = /^persist:(.*)/.exec(key) ?? [];
    const names = slice ? Object.keys(JSON.parse(String(text))) : [];
    return names
      .filter(field => field !== '_persist' && !(field in (first[slice] ?? {})))
      .map(field => `${slice}.${field}`);
  });
  expect(fields.filter(field => !WITHOUT_FIRST_VALUE.includes(field))).toEqual([]);
});

test('a recovery phrase and a password that were stored once are read', async () => {
  const { keychain } = await loadPorts();
  // The entries are written directly, past `SecureKeychainManager`. Written and read by the
  // manager, they would still fit each other after a change of its names or format, and old phones
  // would lose theirs without a failing test.
  for (const [name, secret] of Object.entries<string>(readStored(KEYCHAIN))) await keychain.set(name, secret);
  const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
  expect(await SecureKeychainManager.getGenericMnemonic()).toBe(`${'test '.repeat(11)}junk`);
  expect(await SecureKeychainManager.getGenericPassword()).toEqual({ password: 'first-password-1' });
});

test('coins’ names, account keys, addresses and keys of records get today’s form, and what was cut off comes back', async () => {
  const { openCardanoMasterKey, deriveCardanoKey, toAccountKey } = await import(
    '@/chains/cardano/bip32Ed25519'
  );
  const { ACCOUNT_PATH, fromExtendedKey } = await import('@/chains/cardano/account');
  const master = await openCardanoMasterKey(`${'test '.repeat(11)}junk`);
  const cardanoKey = toAccountKey(deriveCardanoKey(master, ACCOUNT_PATH));
  // Makes an address list as JSON, without any `keyId`. The label is one more than the index, so
  // index 2 has label 3.
  const list = (...addresses: [index: number, address: string, balance: string][]) =>
    JSON.stringify(
      addresses.map(([index, address, balance]) => ({ index, address, balance, label: `${index + 1}` })),
    );
  const first = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
  // The number is put behind 23 zeros, which gives an ID of 24 characters for numbers below ten.
  const wallet = (id: number, coinType: string, key: string, addresses: string) =>
    `INSERT INTO "Wallet" VALUES ('${'0'.repeat(23)}${id}', 'QDU00001', '${coinType}', '', '${key}', '${addresses}', '', 18, '', 1)`;
  // Each statement brings one old defect: a coin type in the wrong case, a token without a key and
  // with a gap in its addresses, a list cut after 30 characters, account keys in an older form,
  // and a token transfer of zero that nobody made.
  await openStoredFile('2026-12.json', [
    `UPDATE "Wallet" SET coinType = '3c', addresses = '${list([0, first, '4.5'], [1, '0xB', '0'], [2, '0xC', '1'])}' WHERE coinType = '3C'`,
    `UPDATE "Wallet" SET coinType = upper(coinType), extendedKey = NULL, addresses = '${list([0, first, '0'], [1, '0xC', '77'])}' WHERE symbol = 'USDT'`,
    `UPDATE "Wallet" SET addresses = substr(addresses, 1, 30) WHERE symbol = 'BTC'`,
    wallet(1, 'ADA', cardanoKey, list([0, 'addr1', '3'])),
    wallet(2, 'SOL', `00${'ab'.repeat(32)}`, list([0, 'So1', '2'])),
    `UPDATE "Delegation" SET delegationId = 'stake-1'`,
    `INSERT INTO "Transaction" SELECT 'bait', '${CoinType.ETH_USDT}', userAddress, feeInfo, '{"amount":"0","symbol":"USDT"}', senders, receivers, '0x02', 'send', '', 5, NULL, updatedAt, createdAt, 0, NULL FROM "Transaction"`,
  ]);
  // The selected wallet was deleted just before the application ended.
  putSlice('currentCard', { cardId: 'QDU00009' });
  const run = await start();
  // No card has the stored ID, so an existing one must be selected instead.
  expect(run.state.currentCard.cardId).toBe('QDU00001');
  const [btc, eth, usdt, ada, sol] = run.wallets('QDU00001');
  expect([eth, usdt].map(one => [one?.coinType, one?.addresses.map(({ address }) => address)])).toEqual([
    [CoinType.ETH, [first, '0xB', '0xC']],
    [CoinType.ETH_USDT, [first, '0xB', '0xC']],
  ]);
  // Balances follow the address, not the place. `0xC` was second in the token's list with 77 and
  // is third in its coin's list, so 77 moves to index 2. `0xB` is new to the token and has no
  // balance yet.
  expect(usdt?.addresses.map(({ balance }) => balance)).toEqual(['0', '', '77']);
  expect(usdt?.addresses[2]).toMatchObject({ index: 2, label: '3', keyId: `${CoinType.ETH_USDT}00000002` });
  expect(usdt?.extendedKey).toBe(eth?.extendedKey);
  // The cut text is no longer valid JSON. The address is there again, but its balance is lost and
  // stays empty until it is read anew.
  expect(btc?.addresses).toMatchObject([{ address: expect.stringMatching(/^bc1pfzhx49/), balance: '' }]);
  expect([fromExtendedKey(ada?.extendedKey ?? ''), sol?.extendedKey]).toEqual([cardanoKey, '']);
  const { getRealm } = await import('@/database/getRealm');
  const { RealmTransaction } = await import('@/database/records');
  // One row remains, so the transfer of zero is gone. The coin type and the address in its key are
  // in lower case.
  expect(getRealm().table(RealmTransaction).select()).toMatchObject([
    { compositeKey: `3c-${first.toLowerCase()}-0x01-send_nft-0x03-7` },
  ]);
  const { getDelegationRepository } = await import('@/database/delegations/delegationRepository');
  // The start has to leave a record that can still be found by its card and `delegationId`,
  // although that ID was changed directly in the file.
  getDelegationRepository().deleteDelegation('QDU00001', 'stake-1');
  expect(getDelegationRepository().queryDelegationsByFilter({ cardId: 'QDU00001' })).toEqual([]);
  const { saveDatabase } = await import('@/platform/database');
  await saveDatabase();
});

/** The keychain must keep its secrets, whatever else is lost. */
async function keepSecrets(): Promise<void> {
  // The manager is loaded anew and writes before the application starts. `start` resets the
  // modules once more, so what it finds comes from the keychain and not from memory.
  vi.resetModules();
  vi.doMock('@/platform/indexedDb', () => indexedDb);
  const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
  await SecureKeychainManager.setGenericMnemonic(`${'test '.repeat(11)}junk`);
  await SecureKeychainManager.setGenericPassword('first-password-1');
}

test.each<[string, object]>([
  ['left on the side of cards', { accountDigest: '0123456789' }],
  ['that kept no digest', {}],
])('a phone’s wallet of an older installation %s is there after the update', async (_, digests) => {
  await keepSecrets();
  putSlice('persistedVirtualCard', { cardId: 'SWold', ...digests });
  // The mode names the side of cards, although there is no card. The phone's wallet must be
  // selected all the same.
  putSlice('wallet', { walletMode: 'Hardware', wallets: [] });
  const run = await start();
  expect(run.state.currentCard.cardId).toBe('SWold');
  // Both rows must end with a digest of ten hexadecimal digits, also the one whose old data had
  // none.
  expect(run.cards()).toMatchObject([
    { cardId: 'SWold', onboarded: true, accountDigest: expect.stringMatching(/^[\da-f]{10}$/) },
  ]);
});

/**
 * With `get` and `set` both refused, the start can't find out whether there is a password. The
 * test below expects it to assume one.
 */
const lockedKeychain = ({ keychain }: Ports) => {
  for (const name of ['get', 'set'] as const)
    vi.spyOn(keychain, name).mockRejectedValue(new Error('User interaction is not allowed.'));
};

test.each<[string, ((ports: Ports) => void) | undefined]>([
  ['', undefined],
  [', or may have had one', lockedKeychain],
])('a phone that has lost its settings is locked, where its owner had a password%s', async (_, disturb) => {
  leaveOlderInstallation();
  // This start moves the older data into the database, which is then all that is left of the cards
  // when the settings are lost.
  await start();
  await keepSecrets();
  // The names are collected first, because each removal shifts the places that `storage.key`
  // counts by.
  const keys = Array.from({ length: storage.length }, (_, place) => storage.key(place) ?? '');
  // Settings and the flags of conversions are gone with this. The database, the keychain and the
  // asynchronous store remain.
  for (const key of keys) if (key.startsWith('sync:')) storage.removeItem(key);
  const { state } = await start(disturb);
  expect(state.setting).toMatchObject({
    hasPassword: true,
    hasAuthenticated: false,
    screenLockType: expect.not.stringMatching('Disable'),
  });
  // The selection was lost with the settings too, and is found again from the cards in the
  // database.
  expect(state.currentCard.cardId).toBe('QDU00001');
});

test('history that could not be moved at one start is there after the next', async () => {
  leaveOlderInstallation();
  const first = await start(({ asyncStore }) => {
    // Kept before the spy takes its place. Otherwise the reads of other keys would call the spy
    // again without end.
    const read = asyncStore.getItem;
    vi.spyOn(asyncStore, 'getItem').mockImplementation(key =>
      key === 'persist:history' ? Promise.reject(new Error('busy')) : read(key),
    );
  });
  // The history is missing after this start, and its flag must not have been set, or the next
  // start would skip the move.
  expect(first.history()).toEqual([]);
  const second = await start();
  expect(second.history()).toMatchObject([{ txId: '0x1' }]);
});

test('a full disk at the update loses nothing: the next start moves it all', async () => {
  leaveOlderInstallation();
  // No table can take a record, so the first one that has to be created ends the start with this
  // error. The older data must still be in its place then.
  const full = await start(({ Table }) => {
    vi.spyOn(Table.prototype, 'create').mockImplementation(() => {
      throw new Error('database or disk is full');
    });
  });
  expect(full.outcome).toContain('disk is full');
  await expectMigrated(await start());
});

test('a phone’s wallet that couldn’t be migrated at one start is there once after the next', async () => {
  leaveOlderInstallation();
  await start(({ Table }) => {
    const create = Table.prototype.create;
    // A `function` instead of an arrow, because `create` needs the table that it was called on as
    // `this`. Every record but the one of SWold is created as usual.
    vi.spyOn(Table.prototype, 'create').mockImplementation(function (this: object, fields) {
      if ('cardId' in fields && fields.cardId === 'SWold') throw new Error('database or disk is full');
      create.call(this, fields);
    });
  });
  // Checks for exactly two cards, so SWold must have been added without a second copy of QDU00001.
  await expectMigrated(await start());
});

test('broken entries of an older installation are left out, and the others moved', async () => {
  const evm = { chainId: 5, name: 'Mine', symbol: 'M', rpcUrl: 'https://m' };
  const eth = { coinType: '3C', walletType: 'Software', symbol: 'ETH', addresses: [null] };
  // The middle address is empty. The others have no index, so their places in the list count: `a`
  // gets 0 and `c` gets 2, not 1.
  const lost = {
    coinType: '00BIP86',
    walletType: 'Software',
    addresses: [{ address: 'a' }, {}, { address: 'c' }],
  };
  // The same coin is stored twice, disabled with one address and enabled with two. One wallet must
  // come of it, enabled and with both addresses.
  const twins = [
    { ...eth, enabled: false, addresses: [{ index: 0, address: '0x1' }] },
    { ...eth, enabled: true, addresses: [0, 1].map(index => ({ index, address: `0x${index}` })) },
  ];
  const item = { coinType: '3C', userAddress: '0xAa', amountInfo: { amount: '1', symbol: 'ETH' } };
  putSlice('persistedVirtualCard', { cardId: 'SWold', accountDigest: '0123456789' });
  putSlice('wallet', { wallets: [null, { symbol: 'ETH' }, ...twins, lost] });
  putSlice('customEvm', { customEvmMap: { a: null, b: evm } });
  // The first entry has no `feeInfo` and the last is null. The one between them is complete, and
  // is the only one expected below.
  putSlice('history', {
    historyEntities: [{ ...item, txId: '1' }, { ...item, txId: '2', feeInfo: { symbol: 'ETH' } }, null],
  });
  const run = await start();
  expect(run.outcome).toBe('started');
  expect(run.wallets('SWold')).toMatchObject([
    { enabled: true, addresses: [{}, {}] },
    { addresses: [{ index: 0 }, { index: 2, address: 'c' }] },
  ]);
  expect(run.history()).toMatchObject([{ txId: '2' }]);
  // The flags are set in spite of the broken entries, so these don't make each later start try the
  // conversions again.
  expect(flags.filter(flag => !isSet(flag))).toEqual([]);
  const { getCustomEvmService } = await import('@/services/coins/customEvmService');
  expect(getCustomEvmService().getCustomEvms()).toEqual([evm]);
});

describe('a start that was killed', () => {
  test.each(flags.slice(1))('before "%s" was set loses nothing', async flag => {
    leaveOlderInstallation();
    await start();
    // The process is killed after the database was saved, but before the flag was set.
    leaveOlderInstallation();
    // For `isRealmWalletMigrated`, that flag and the three after it are unset, and the first five
    // stay. The start then repeats those conversions over a database that already holds their
    // results, which must not add anything twice.
    for (const unset of flags.slice(flags.indexOf(flag))) storage.removeItem(`sync:${unset}`);
    await expectMigrated(await start());
  });
});

describe('a failure', () => {
  const refuse = () => Promise.reject(new Error('refused'));

  // Each row has the part that fails, how it is made to fail, and a piece of the expected outcome.
  // The application starts without log files or a readable keychain, but not without a stored card
  // key or its configuration.
  test.each<[string, (ports: Ports) => void, string]>([
    [
      'of the log files',
      ({ logFolder }) => vi.spyOn(logFolder, 'list').mockImplementation(refuse),
      'started',
    ],
    [
      'to read the keychain',
      ({ keychain }) => vi.spyOn(keychain, 'get').mockImplementation(refuse),
      'started',
    ],
    [
      'to store the card key',
      ({ asyncStore }) => vi.spyOn(asyncStore, 'setItem').mockImplementation(refuse),
      'refused',
    ],
    [
      'to find a card key in the build',
      ({ Config }) => vi.spyOn(Config, 'getSePublicKey').mockReturnValue(''),
      'no secure-element key',
    ],
    [
      'to find the report address',
      ({ Config }) => vi.spyOn(Config, 'getSentryUrl').mockReturnValue(undefined as never),
      'sentry_url has inappropriate type.',
    ],
  ])('%s', async (_, disturb, expected) => {
    const run = await start(disturb);
    expect(run.outcome).toContain(expected);
    // The second call must repeat the first one's answer. If it reported success after a failure,
    // the application would open half prepared.
    expect(run.again).toBe(run.outcome);
  });

  test('to open the database stops the start, also when the screen is drawn again', async () => {
    // Replaces the whole module, with nothing but the two functions that opening needs. `start`
    // can't be used here, as it ends with `saveDatabase`, which this mock doesn't have.
    vi.doMock('@/platform/database', () => ({
      prepareDatabase: async () => {},
      openDatabase: () => {
        throw new Error('no database');
      },
    }));
    vi.resetModules();
    vi.doMock('@/platform/indexedDb', () => indexedDb);
    const { initializeApplication } = await import('./initializeApplication');
    await expect(initializeApplication()).rejects.toThrow('no database');
    await expect(initializeApplication()).rejects.toThrow('no database');
    // The mock would outlive the reset of the modules, and the tests after this one need the real
    // database.
    vi.doUnmock('@/platform/database');
  });

  test.each<[string, () => Promise<Uint8Array>]>([
    [
      'is broken',
      async () =>
        new TextEncoder().encode('no database at all, but as long as its header would be '.repeat(20)),
    ],
    [
      'comes from a newer version',
      async () => {
        const { default: initSqlJs } = await import('sql.js');
        const newer = new (await initSqlJs()).Database();
        // SQLite keeps `user_version` in the file's header. The start must read it there and
        // refuse the file, and its message names the 1000.
        newer.run('CREATE TABLE "Card" ("cardId" TEXT); PRAGMA user_version = 1000');
        return newer.export();
      },
    ],
  ])('to read a database that %s leaves the file alone', async (_, makeFile) => {
    const file = await makeFile();
    await indexedDb.writeEntry('quendalion.db', file);
    const run = await start();
    expect(run.outcome).toMatch(/not a database|version 1000/);
    // The function itself is passed, and `expect` calls it. It throws because no database was
    // opened.
    expect(run.cards).toThrow();
    // Saving happens with a delay, so a write that was set off by the failed start would only show
    // after a while.
    await new Promise(resolve => setTimeout(resolve, 300));
    expect(await indexedDb.readEntry('quendalion.db')).toEqual(file);
  });

  test('to restore the state in time leaves the cards unchanged', async () => {
    // Nothing but these two is faked, so that the time limit can be reached at once while other
    // asynchronous work runs on.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    vi.resetModules();
    vi.doMock('@/platform/indexedDb', () => indexedDb);
    const { mmkvStorage } = await import('@/state/persistence');
    // A promise that never settles: restoring the state hangs, instead of failing at once.
    vi.spyOn(mmkvStorage, 'getItem').mockReturnValue(new Promise(() => {}));
    const { initializeApplication } = await import('./initializeApplication');
    // The handler is attached right away. The rejection comes while the clock is being advanced,
    // and would otherwise count as unhandled.
    const outcome = initializeApplication().catch(String);
    // Goes past the limit of 30,000 ms that the error names. The asynchronous form also lets
    // promises continue between the timers.
    await vi.advanceTimersByTimeAsync(40_000);
    vi.useRealTimers();
    expect(await outcome).toContain('30000 ms');
    // A complete start stores this key, as the test of the first start shows. That it is absent
    // proves that this one ended before the step for cards.
    expect(storage.getItem('async:SEPubKey')).toBeNull();
  });
});
