/** The cost of the database layer compared to plain SQL, and whether a small change gets slower in a large database. */
import { openRealm } from '@/database/getRealm';
import type { Realm } from '@/database/realm';
import { type RealmAddress, RealmTransaction, RealmWallet } from '@/database/records';
import { TransactionRepository } from '@/database/transactions/transactionRepository';
import { openDatabase, prepareDatabase } from '@/platform/database';
import { print, sideBySide } from './measure';
import { type Amounts, cardIdOf, fillRealm, walletIdOf } from './records';

/**
 * 30 wallets here and 3,000 in the large database, 200 payments and 20,000: a factor of 100 for
 * both.
 */
const SMALL: Amounts = { cards: 1, walletsPerCard: 30, addressesPerWallet: 10, transactions: 200 };
const LARGE: Amounts = { cards: 10, walletsPerCard: 300, addressesPerWallet: 10, transactions: 20_000 };

/**
 * The realm works on the same connection that is returned as `sql`, so a plain query sees the rows
 * that were filled in through the realm.
 */
function createFilled(amounts: Amounts) {
  const sql = openDatabase();
  const realm = openRealm(sql);
  fillRealm(realm, amounts);
  return { sql, realm };
}

/**
 * Card 0 and wallet 7 lie within both sizes, so the same change can be made in each. The random
 * name keeps an update from writing the value that is already there.
 */
function changeOneWallet(realm: Realm) {
  const wallets = realm.table(RealmWallet);
  realm.write(() => wallets.update(walletIdOf(0, 7), { coinName: `Renamed ${Math.random()}` }));
}

// Has to finish before `createFilled` opens the first database.
await prepareDatabase();
const small = createFilled(SMALL);
const large = createFilled(LARGE);

/**
 * Only the large database has a card with index 3, so both ways of reading use that one.
 */
const selection = { where: 'cardId = ?', args: [cardIdOf(3)] };
const BY_HAND = `SELECT _id, cardId, coinType, coinName, extendedKey, addresses, symbol, decimals, explorerUrl, enabled
  FROM Wallet WHERE cardId = ?`;

/** The same records, read with one SQL query written for a single screen. */
function readByHand() {
  // Columns are taken by position, so these indexes must follow the order in `BY_HAND`. The
  // addresses are parsed and `enabled` becomes a boolean here, so that the baseline includes this
  // conversion too.
  return large.sql.all(BY_HAND, [cardIdOf(3)]).map(row => ({
    _id: row[0],
    cardId: row[1],
    coinType: row[2],
    coinName: row[3],
    extendedKey: row[4],
    addresses: JSON.parse(row[5] as string) as RealmAddress[],
    symbol: row[6],
    decimals: row[7],
    explorerUrl: row[8],
    enabled: row[9] === 1,
  }));
}

const [read = 0, readPlain = 0] = sideBySide(
  200,
  () => large.realm.table(RealmWallet).select(selection),
  readByHand,
);
const [inLarge = 0, inSmall = 0] = sideBySide(
  500,
  () => changeOneWallet(large.realm),
  () => changeOneWallet(small.realm),
);

const transactions = new TransactionRepository(large.realm);
/**
 * Each wallet has one address, its index in hex: the last, 299, ends in 12b.
 */
const wallets = Array.from({ length: 300 }, (_, index) => ({
  coinType: '3C',
  addresses: [`0x${index.toString(16).padStart(40, '0')}`],
}));
/**
 * The baseline has neither a filter nor an order, so it can stop at the first 50 rows it meets.
 */
const [newest = 0, anyFifty = 0] = sideBySide(
  20,
  () => transactions.queryTxsByFilter({ wallets, limit: 50 }),
  () => large.realm.table(RealmTransaction).select({ limit: 50 }),
);

print('Database', [
  {
    what: "The newest 50 of a wallet's 20,000 payments, against any 50",
    measured: newest,
    against: anyFifty,
    aim: 100,
  },
  {
    what: "One card's 300 wallets, against the same query by hand",
    measured: read,
    against: readPlain,
    aim: 1.5,
  },
  {
    what: 'One changed wallet in a database 100 times larger',
    measured: inLarge,
    against: inSmall,
    aim: 1.5,
  },
]);
process.exit(0);
