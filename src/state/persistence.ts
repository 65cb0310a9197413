/**
 * Storage of the slices, and the migrations of older records. Unreadable entries are left out and reported, so that one
 * of them neither loses the whole record nor stops the start.
 */
import { getTokenType, isStellerFamily } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { initOnce } from '@/utils/singleton';
import type { Migration } from './persistor';
import type { LegacyAddress, LegacyWallet } from './wallet';

/** Asynchronous only in its type. If the store is full or broken, the promise rejects. */
export const mmkvStorage = {
  // Being async, it turns a throw from save into a rejection, which SliceRecord.save catches so
  // that a later change can retry.
  async setItem(key: string, value: string): Promise<boolean> {
    getMmkv().save(key, value);
    return true;
  },
  async getItem(key: string): Promise<string | undefined> {
    return getMmkv().getString(key);
  },
  async removeItem(key: string): Promise<void> {
    getMmkv().remove(key);
  },
};

/** Facts about coins in older records. Set at start-up, because the coin registry is on a higher floor. */
export interface CoinFacts {
  getSymbolByCoinType(coinType: string): string;
  /**
   * If this is undefined, step 3 of the wallets keeps the stored name and symbol.
   */
  getTokenItemFromMap(coinType: string): { name: string; symbol: string } | undefined;
  createStellarAddressLabel(index: number): string;
}

/**
 * Wallet steps call the getter only while they run, so this module can be imported before
 * initCoinFacts, but no restore may start before it.
 */
export const { init: initCoinFacts, get: getCoinFacts } = initOnce(
  (facts: CoinFacts) => facts,
  'getCoinFacts >>> initCoinFacts must run before the state is restored',
);

type Step = Migration[number];

/**
 * For step 0, which only records below version 0 go through, such as those without a version.
 */
const unchanged: Step = record => record;

/** Keeps the valid entries. Only the number of others is reported, because they may contain addresses. */
export function leaveOutBroken<T>(entries: unknown, isWhole: (entry: T) => boolean, caller: string): T[] {
  // Anything but an array becomes an empty list, so callers can map the result directly.
  const all = Array.isArray(entries) ? entries : [];
  // The object check comes first because isWhole may destructure its entry. A null would throw
  // there, and a throw during migration makes the whole record count as damaged.
  const whole = all.filter(entry => entry && typeof entry === 'object' && isWhole(entry));
  if (whole.length < all.length) {
    const message = `${caller} >>> ${all.length - whole.length} of ${all.length} entries can't be read`;
    console.error(message);
    SentryWrapper.reportError(new Error(message), { domain: SentryDomain.AppMigration, caller });
  }
  return whole;
}

/**
 * Builds a step that filters the wallets before changing them, so that each change can rely on a
 * string coinType. A record without wallets passes through as it is.
 */
const changeWallets =
  (change: (wallet: LegacyWallet) => LegacyWallet): Step =>
  record =>
    record.wallets
      ? {
          ...record,
          wallets: leaveOutBroken<LegacyWallet>(
            record.wallets,
            ({ coinType }) => typeof coinType === 'string',
            'migrateWallets',
          ).map(change),
        }
      : record;

const OLD_ARBITRUM_TOKEN = getTokenType(CoinType.ARETH, '0xfd086bc7cd5c481dcc9c85ebe478a1c0b69fcbb9');
const XRP_EXPLORER = 'https://livenet.xrpl.org/transactions/';

/**
 * With this as the slice's version, a record at 2 goes through steps 3, 4 and 5 in that order. A
 * new step runs only once this number reaches it.
 */
export const WALLET_CONFIG_VERSION = 5;
export const migrateWallets: Migration = {
  0: unchanged,
  1: changeWallets(wallet =>
    wallet.coinType === CoinType.MATIC
      ? { ...wallet, symbol: getCoinFacts().getSymbolByCoinType(CoinType.MATIC) }
      : wallet,
  ),
  /** Icons used to be numbers in a table. */
  2: record => ({
    ...record,
    IconUrls: Object.fromEntries(
      Object.entries((record.IconUrls ?? {}) as Record<string, unknown>).filter(
        ([, url]) => url && !/^\d{1,2}$/.test(String(url)),
      ),
    ),
  }),
  3: changeWallets(wallet => {
    // Ignores case, because the contract address in a stored coinType may contain capitals.
    if (wallet.coinType.toLowerCase() !== OLD_ARBITRUM_TOKEN.toLowerCase()) return wallet;
    const official = getCoinFacts().getTokenItemFromMap(wallet.coinType);
    return {
      ...wallet,
      coinName: official?.name || wallet.coinName,
      symbol: official?.symbol || wallet.symbol,
    };
  }),
  4: changeWallets(wallet => {
    // Without the check for addresses, leaveOutBroken would give such a wallet an empty list.
    if (!isStellerFamily(wallet.coinType) || !wallet.addresses) return wallet;
    // Detached from its object, so the implementation can't rely on "this".
    const label = getCoinFacts().createStellarAddressLabel;
    return {
      ...wallet,
      addresses: leaveOutBroken<LegacyAddress>(wallet.addresses, () => true, 'migrateWallets').map(entry => ({
        ...entry,
        label: label(entry.index),
      })),
    };
  }),
  5: changeWallets(wallet =>
    wallet.coinType === CoinType.XRP
      ? { ...wallet, coinName: 'XRP Ledger', explorerUrl: XRP_EXPLORER }
      : wallet,
  ),
};

export const HISTORY_CONFIG_VERSION = 1;
export const migrateHistory: Migration = {
  0: unchanged,
  // Stored filters are discarded; all other fields stay.
  1: record => ({ ...record, filterOptions: {} }),
};

export const BROWSER_CONFIG_VERSION = 1;
export const migrateBrowsers: Migration = {
  0: unchanged,
  1: record => {
    // Joins two lists into one, software first: Software [a] and Hardware [b, c] become [a, b, c].
    // A missing list counts as empty.
    const { Software = [], Hardware = [] } = (record.browsers ?? {}) as Record<string, unknown[] | undefined>;
    return { ...record, browsers: [...Software, ...Hardware] };
  },
};

export const NFT_CONFIG_VERSION = 1;
/**
 * Discards the whole older record. No step 0 is needed, as the persistor runs only the steps it
 * finds.
 */
export const migrateNfts: Migration = { 1: () => ({ nftMap: {} }) };

export const NOTIFY_CONFIG_VERSION = 1;
export const migrateNotifies: Migration = {
  0: unchanged,
  // Moves the fields under notify and drops all others. Of the last viewed ids only the values
  // remain: { w1: 'a', w2: 'b' } becomes ['a', 'b'].
  1: record => ({
    notify: {
      unhandleNotify: record.unhandleNotify,
      notifications: {},
      lastViewedNotificationIds: Object.values(record.lastViewedNotificationIdByWallet ?? {}),
      readNotificationIds: record.readNotificationIds ?? [],
      hasMore: false,
    },
  }),
};

export const MARKET_CONFIG_VERSION = 1;
export const migrateMarket: Migration = {
  0: unchanged,
  // Destructuring takes the timestamp out of the record, and the banners start empty.
  1: ({ bannersUpdatedMillisAt: _, ...record }) => ({ ...record, banners: [] }),
};

export const STAKING_CONFIG_VERSION = 3;
export const migrateStaking: Migration = {
  // Keeps only stakingInfoMap. The map added here is removed again by step 2, so a record from
  // before step 1 ends without it.
  1: ({ stakingInfoMap }) => ({ stakingInfoMap, userDelegationsMap: {} }),
  2: ({ stakingInfoMap }) => ({ stakingInfoMap }),
  // Drops empty entries and uses the key where coinType is missing: { A: null, B: {} } becomes {
  // B: { coinType: 'B' } }.
  3: record => ({
    ...record,
    stakingInfoMap: Object.fromEntries(
      Object.entries((record.stakingInfoMap ?? {}) as Record<string, { coinType?: string } | null>)
        .filter(([, info]) => info)
        .map(([key, info]) => [key, { ...info, coinType: info?.coinType ?? key }]),
    ),
  }),
};

export const FEATURE_VERSION_CONFIG_VERSION = 1;
export const migrateFeatureVersion: Migration = {
  0: unchanged,
  // Overwrites a stored false too.
  1: record => ({ ...record, promotionExpanding: true }),
};
