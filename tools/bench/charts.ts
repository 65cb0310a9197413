/** The cost of a refresh for a wallet with a hundred coins and three charts for each, compared to the minimum. */
import { type MarketDataOutput, UsdRateStatus } from '@/database/prices/coinPrice';
import { PricePointRepository } from '@/database/prices/pricePointRepository';
import { RealmPricePoint } from '@/database/records';
import { createTestRealm } from '@/database/testing';
import { buildTrendPointsForPeriod } from '@/features/wallet/totals/trend';
import { toShortDateText } from '@/ui/i18n/dateText';
import { print, sideBySide } from './measure';

// From 16,384 entries on, a list costs Node.js twenty times as much. A hundred coins have just more.
const COINS = 90;
const MINUTE = 60_000;
const began = Date.parse('2026-01-01T10:00:00Z');

/**
 * Each step adds 0.1% of the starting price, so no two neighbouring prices are equal.
 */
const historyOf = (length: number, price: number) =>
  Array.from({ length }, (_, index) => price * (1 + index / 1000));
/**
 * Each coin brings 48 + 56 + 60 = 164 history prices: 14,760 for 90 coins, where 100 coins would
 * bring 16,400. Only the current rate depends on the minute.
 */
const outputsAt = (minute: number): MarketDataOutput[] =>
  Array.from({ length: COINS }, (_, coin) => ({
    coinType: `C2:0x${coin.toString(16).padStart(40, '0')}`,
    exchangeRate: String(coin + 1 + minute / 1000),
    usdRateStatus: UsdRateStatus.HaveData,
    assetTags: [],
    priceHistory1D: historyOf(48, coin + 1),
    priceHistory1W: historyOf(56, coin + 1),
    priceHistory1M: historyOf(60, coin + 1),
  }));

const realm = await createTestRealm();
const repository = new PricePointRepository(realm);
const points = realm.table(RealmPricePoint);
// Minute 0 is stored before measuring, so that even the first refresh has earlier points to
// replace.
repository.createOrReplacePricePoints(outputsAt(0), new Date(began));

let minute = 0;
const NOW = "searchKey = 'NOW'";
const [refresh = 0, newPrices = 0] = sideBySide(
  20,
  () => {
    // Gives each refresh new rates and a later time: the first coin goes from 1 to 1.001 in the
    // first run.
    minute += 1;
    repository.createOrReplacePricePoints(outputsAt(minute), new Date(began + minute * MINUTE));
    repository.queryPricePoints();
  },
  () =>
    realm.write(() => {
      // The baseline puts the same rows back in one transaction. They must be read before the
      // deletion, or there would be nothing left to write.
      const current = points.select({ where: NOW });
      points.deleteWhere(NOW);
      points.createMany(current);
    }),
);

const stored = repository.queryPricePoints();
/**
 * The balance of 1.25 is also the factor in the baseline below, so both sides value the same
 * holdings.
 */
const wallets = outputsAt(0).map(({ coinType, exchangeRate }) => ({
  coinType,
  usdRate: exchangeRate,
  enabled: true,
  addresses: [{ index: 0, address: '', label: '', keyId: '', balance: '1.25', hidden: false }],
}));
/**
 * The baseline multiplies every stored price, whatever its period, and rounds to cents: a rate of
 * 2 adds 250.
 */
const [trend = 0, products = 0] = sideBySide(
  30,
  () => buildTrendPointsForPeriod(stored, '1D', wallets, [], '1'),
  () => stored.reduce((sum, { usdRate }) => sum + Math.round(usdRate * 1.25 * 100), 0),
);

const dates = Array.from({ length: 500 }, (_, day) => new Date(began - day * 24 * 60 * MINUTE));
/**
 * Created once, outside the measured function, so that the baseline pays for formatting alone.
 */
const kept = new Intl.DateTimeFormat('en-GB', { day: 'numeric', month: 'short', year: 'numeric' });
const [texts = 0, formatted = 0] = sideBySide(
  20,
  () => dates.map(toShortDateText),
  () => dates.map(date => kept.format(date)),
);

print(`Charts of ${COINS} coins`, [
  { what: 'A refresh, against storing the new prices alone', measured: refresh, against: newPrices, aim: 4 },
  {
    what: 'The trend of a day, against one product for each price',
    measured: trend,
    against: products,
    aim: 5,
  },
  { what: '500 dates, against one formatter', measured: texts, against: formatted, aim: 4 },
]);
// Ends the process even if something still keeps it alive. tools/bench.mjs waits for this exit
// before it starts the next bench.
process.exit(0);
