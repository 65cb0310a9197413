/*
 * Runs the history service against a made-up backend and checks that its lists have no holes and
 * take few requests. Payments go into the histories, a stub client cuts pages out of them, and
 * look drives the service as a user would: first page, older pages, then what the database holds.
 * The first test compares this with the backend's lists after random events, the others count
 * requests, also where paging wouldn't end by itself. The state is in module variables, the
 * database and historyGaps, so begin has to run before each test and each random run.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getCustomNetworkRepository } from '@/database/wallets/customNetworkRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import type { Asset } from '@/services/backend/walletQueries';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { GraphHistoryDataSource } from './graphHistoryDataSource';
import { historyGaps } from './historyGaps';
import {
  DeprecatedHistoryDataSource,
  MorePages,
  TransactionComposer,
  TransactionService,
} from './transactionService';

const CARD = 'QDU1';
const { OETH, ETH } = CoinType;

/** What the backend lists for one address, the newest first. Entries without an ID can't be read. */
class History {
  readonly coinType: CoinType;
  readonly coin: string;
  readonly address: string;
  entries: { txId: string; timestamp: number; confirmation: number; type: string; amount: string }[] = [];

  constructor(coinType: CoinType, coin: string, address: string) {
    this.coinType = coinType;
    this.coin = coin;
    this.address = address;
  }

  add(count: number, type = 'RECEIVE', isReadable = true): void {
    for (let index = 0; index < count; index += 1) {
      // All histories share this clock, so no ID occurs in two of them. It starts at a multiple of
      // 9, and 12 leaves 3, so the remainders go 3, 6, 0 and so on.
      now += 12;
      const txId = isReadable ? String(now) : '';
      // Each third payment has five parts.
      for (const amount of type === 'RECEIVE' && now % 9 === 0 ? ['1', '2', '4', '8', '16'] : ['1'])
        this.entries.unshift({ txId, timestamp: now, confirmation: 1, type, amount });
    }
  }

  /** A payment that the phone has stored when it was sent. */
  pay(): void {
    // Comes first, because it sets the time that the stored entry takes as its ID. Both are then
    // one payment, mined on the backend but without confirmations in the database, and a list must
    // show it once.
    this.add(1, 'SEND');
    const info = { amount: '1', symbol: '' };
    const { coinType, address } = this;
    const shared = { coinType, userAddress: address, senders: [address], receivers: [], explorerUrl: '' };
    const paid = { txId: String(now), timestamp: String(now), transactionType: HistoryTransactionType.SEND };
    getTransactionRepository().createOrUpdateTxs([
      { ...shared, ...paid, amountInfo: info, feeInfo: info, confirmations: 0 },
    ]);
  }
}

let now: number;
let histories: History[];
let questions: number;
/** What happens before each answer. */
let meanwhile: () => void;
let refusedCoin: string | undefined;
let isStuck: boolean;
/** On a page, however many are asked for. */
let mostEntries: number;

const client = {
  async queryDataAndErrors({ variables }: { variables: { arg: Asset[] } }) {
    questions += 1;
    // Runs before the pages are cut. Payments added here push the older ones down, so a position
    // kept from the last page now points at entries that were already read.
    meanwhile();
    const getWallets = variables.arg.map(({ cryptoCurrency, addresses = [], pagination }) => {
      // Without an answer for the wallet, historyGaps.note finds no page and leaves what it knows
      // of this coin as it was.
      if (cryptoCurrency === refusedCoin) return null;
      const { from = 0, to } = pagination ?? {};
      const infoList = addresses.map(address => {
        const { entries = [] } =
          histories.find(one => one.coin === cryptoCurrency && one.address === address) ?? {};
        // When stuck, the position is ignored but the size is kept: asked for 8 to 18, it gives
        // the first ten entries again.
        const start = isStuck ? 0 : from;
        return { txs: entries.slice(start, start + Math.min(Number(to) - from, mostEntries)), nftTxs: [] };
      });
      return { cryptoCurrency, infoList };
    });
    return { data: { getWallets } };
  },
};

let service: TransactionService;

beforeAll(async () => {
  await prepareDatabase();
  getWalletRepository().createWallets(CARD, [
    newTestWallet(OETH, ['0xa', '0xb']),
    newTestWallet(ETH, ['0xa']),
  ]);
  const none = new DeprecatedHistoryDataSource();
  const graph = new GraphHistoryDataSource(client as never);
  service = new TransactionService({
    composer: new TransactionComposer(
      { deprecated: none, customEvm: none, zcash: none, xrpl: none, graph },
      getTransactionRepository(),
    ),
    transactionRepo: getTransactionRepository(),
    walletRepo: getWalletRepository(),
    coinConfigRepo: getCoinConfigRepo,
    customNetworkRepo: getCustomNetworkRepository(),
  });
  provideChainAccess({ findPayment: async () => 'mined' } as never);
  vi.spyOn(console, 'warn').mockReturnValue();
});

function begin(): void {
  // This and the next line belong together. If historyGaps still knew the old pages, it would take
  // deleted entries for stored ones and leave them out.
  getTransactionRepository().deleteAll();
  historyGaps.forgetAll();
  // Coins and addresses must match the wallets made in beforeAll, or the client answers with empty
  // lists.
  histories = [
    new History(OETH, 'OETH', '0xa'),
    new History(OETH, 'OETH', '0xb'),
    new History(ETH, 'ETH', '0xa'),
  ];
  now = 1_700_000_001;
  questions = 0;
  meanwhile = () => {};
  refusedCoin = undefined;
  isStuck = false;
  mostEntries = 50;
}
beforeEach(begin);

/** Opens a list, scrolls until it has read so many entries, and presses "Load more" at its end. Returns them. */
async function look(limit: number, coinTypes: CoinType[] = []): Promise<HistoryEntity[]> {
  const filter = { cardId: CARD, coinTypes, limit };
  const read = () => service.queryTxsByFilter(filter);
  // Reads the list anew for each search, because the pages stored meanwhile change how far down it
  // reaches.
  const fill = () => service.fillGaps(CARD, () => service.findGaps(filter, read()));
  await service.fetchTxs(filter);
  // MorePages means that gaps are left, so filling starts again, as often as it takes. Other
  // errors go to the caller.
  const goOn = (error: unknown): Promise<void> => {
    if (!(error instanceof MorePages)) throw error;
    return fill().catch(goOn);
  };
  await fill().catch(goOn);
  return read();
}

test('whatever happens between two visits, a list has all payments down to where somebody has scrolled', async () => {
  let seed = 1;
  const random = (end: number): number => {
    // The fixed start gives the same sequence each time, so a failure can be repeated. The product
    // stays below 2 ** 53 and is exact.
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % end;
  };
  // The number of events must agree with random(7) below, or some are never picked or the pick is
  // undefined.
  const events: Record<string, (history: History) => unknown> = {
    'payments come': () => {},
    'the phone pays': history => history.pay(),
    'entries come that can’t be read': history => history.add(random(30), 'RECEIVE', false),
    // Looks while the unreadable entries are listed, then removes them. The list gets shorter, so
    // the position kept for the next page may lie too far down.
    async 'entries leave the list'(history) {
      history.add(random(60), 'RECEIVE', false);
      await look(50);
      history.entries = history.entries.filter(({ txId }) => txId);
    },
    'the application starts anew': () => historyGaps.forgetAll(),
    async 'a coin is refused'({ coin }) {
      refusedCoin = coin;
      // A failure is expected here. What counts is that a later look, with the coin answering
      // again, fills what was left open.
      await look(100).catch(() => {});
    },
    async 'the list moves while it is read'(history) {
      meanwhile = () => history.add(random(30));
      await look(100);
    },
  };
  for (let run = 0; run < 8; run += 1) {
    // The seed isn't reset with the rest, so the runs differ although each starts from empty
    // histories.
    begin();
    // Some backends cut what is asked for.
    mostEntries = [50, 10, 20, 25][run % 4] ?? 0;
    const log: string[] = [];
    for (let step = 0; step < 10; step += 1) {
      const history = histories[random(3)] as History;
      // OETH is read 10 at a time and ETH 50, so either count can be more than a first page holds.
      const count = random(history.coinType === ETH ? 130 : 30);
      const [name, happen] = Object.entries(events)[random(7)] as [string, (typeof events)[string]];
      log.push(`${name}, ${count} ${history.coin} ${history.address}`);
      history.add(count);
      await happen(history);
      // Ends what the event has switched on, so that the look below meets a backend that answers
      // and a list that stands still.
      meanwhile = () => {};
      refusedCoin = undefined;
      // About one step in three has no look, so changes pile up before the next one.
      if (!random(3)) continue;

      const limit = 50 * (1 + random(4));
      const coinTypes: CoinType[] = random(2) ? [OETH] : [];
      const listed = histories
        .filter(({ coinType }) => !coinTypes.length || coinTypes.includes(coinType))
        .flatMap(({ entries }) => entries.flatMap(({ txId }) => txId || []));
      // An ID is also the payment's time, so sorting by it puts the newest first. The set makes
      // one item of a payment's five parts.
      const expected = [...new Set(listed)].sort((a, b) => Number(b) - Number(a)).slice(0, limit);
      const found = await look(limit, coinTypes);
      // The log tells the steps that led here. The amounts are checked next: 1, 2, 4, 8 and 16
      // make 31, so a lost part shows in the sum.
      expect(
        found.map(({ txId }) => txId),
        log.join('; '),
      ).toEqual(expected);
      // The last one may go on below.
      for (const { txId, transactionType, amountInfo } of found.slice(0, -1))
        expect([txId, amountInfo.amount], log.join('; ')).toEqual([
          txId,
          transactionType === 'receive' && Number(txId) % 9 === 0 ? '31' : '1',
        ]);
    }
  }
});

// Each row gives the requests expected in total, the first page included, and at last the number
// of payments found.
test.each<[string, number, (history: History) => unknown, number]>([
  ['has a short history', 1, history => history.add(9, 'SEND'), 9],
  ['has a full page, which may not be all', 2, history => history.add(10, 'SEND'), 10],
  [
    'has two payments in one block, where a page ends',
    2,
    history => {
      history.add(12, 'SEND');
      // Entries 8 and 9 share a time, and the page ends after them. The last newer one is 7, so
      // the second page begins there and brings 7 to 11.
      for (const [index, entry] of history.entries.entries()) entry.timestamp = now - Math.floor(index / 2);
    },
    12,
  ],
  [
    'has got more in one block than a page can tell',
    4,
    history => {
      history.add(30, 'SEND');
      // The first page, 0 to 9, has a single time, so the next begins at its last entry. Further
      // pages begin at 9, 17 and 25, and the last has only five entries.
      for (const [index, entry] of history.entries.entries()) if (index < 15) entry.timestamp = now;
    },
    30,
  ],
  [
    'was looked at before, and has few new payments',
    1,
    async history => {
      history.add(30, 'SEND');
      await look(50, [OETH]);
      // With 9 new payments, the tenth entry of the first page is the newest one known before.
      // Nothing is missing in between, so one request is enough.
      history.add(9, 'SEND');
    },
    39,
  ],
  [
    'gets the same page again and again',
    3,
    history => {
      history.add(30, 'SEND');
      // The second page has nothing older and is remembered. The third equals it, which ends the
      // search with 10 of 30 payments.
      isStuck = true;
    },
    10,
  ],
])('no more is asked than needed for an address that %s', async (_, expected, happen, count) => {
  await happen(histories[0] as History);
  // The preparation may have looked already, and those requests don't count.
  questions = 0;
  expect(await look(50, [OETH])).toHaveLength(count);
  expect(questions).toBe(expected);
});

test.each<[string, (history: History) => unknown]>([
  ['thousands of entries that aren’t listed', history => history.add(5000, 'SEND', false)],
  [
    'always the same page, with a payment that is pending',
    history => {
      history.add(30, 'SEND');
      const [newest] = history.entries as [History['entries'][number]];
      newest.confirmation = 0;
      isStuck = true;
      // The page's text differs each time, so it never equals a remembered one, and comparing
      // pages can't end the search.
      meanwhile = () => {
        newest.timestamp += 1;
      };
    },
  ],
])('no list asks for page after page without an end: %s', async (_, happen) => {
  happen(histories[0] as History);
  const filter = { cardId: CARD, coinTypes: [OETH], limit: 50 };
  await service.fetchTxs(filter);
  questions = 0;
  // Offers no more gaps after 50 requests, so that without a limit in fillGaps the test would fail
  // instead of running on.
  const find = () => (questions < 50 ? service.findGaps(filter, service.queryTxsByFilter(filter)) : []);
  await expect(service.fillGaps(CARD, find)).rejects.toThrow(MorePages);
  expect(questions).toBe(10);
});
