/**
 * Which slices survive a restart, which of their fields, and the steps that bring older records up to today's shape.
 * A record carries the version under which it was written; one without a version counts as -1.
 */
import type { Reducer } from '@reduxjs/toolkit';
import {
  createMigrate,
  type MigrationManifest,
  type PersistedState,
  persistReducer,
  type Storage,
} from 'redux-persist';
import { getTokenType, isStellerFamily } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getMmkv } from '@/platform/keyValueStore';
import { initOnce } from '@/utils/singleton';
import type { LegacyWallet } from './wallet';

/** Answers at once. A store that is full or broken rejects; it never throws into the caller's timer. */
export const mmkvStorage = {
  async setItem(key: string, value: string): Promise<boolean> {
    getMmkv().set(key, value);
    return true;
  },
  async getItem(key: string): Promise<string | undefined> {
    return getMmkv().getString(key);
  },
  async removeItem(key: string): Promise<void> {
    getMmkv().remove(key);
  },
};

/** What the coin registry, which lives above, knows of coins that older records name. Start-up hands it in. */
export interface CoinFacts {
  getSymbolByCoinType(coinType: string): string;
  getTokenItemFromMap(coinType: string): { name: string; symbol: string } | undefined;
  createStellarAddressLabel(index: number): string;
}

export const { init: initCoinFacts, get: getCoinFacts } = initOnce(
  (facts: CoinFacts) => facts,
  'getCoinFacts >>> initCoinFacts must run before the state is restored',
);

type StoredRecord = Record<string, unknown>;
type Step = (record: StoredRecord) => StoredRecord;

/** The manifest that the persistence layer wants; its bookkeeping field passes through untouched. */
function steps(manifest: Record<number, Step>): MigrationManifest {
  return Object.fromEntries(
    Object.entries(manifest).map(([version, step]) => [
      version,
      (record: PersistedState) =>
        ({ ...step((record ?? {}) as StoredRecord), _persist: record?._persist }) as PersistedState,
    ]),
  );
}

const unchanged: Step = record => record;

const changeWallets =
  (change: (wallet: LegacyWallet) => LegacyWallet): Step =>
  record =>
    record.wallets ? { ...record, wallets: (record.wallets as LegacyWallet[]).map(change) } : record;

const OLD_ARBITRUM_TOKEN = getTokenType(CoinType.ARETH, '0xfd086bc7cd5c481dcc9c85ebe478a1c0b69fcbb9');
const XRP_EXPLORER = 'https://livenet.xrpl.org/transactions/';

export const WALLET_CONFIG_VERSION = 5;
export const migrateWallets = steps({
  0: unchanged,
  1: changeWallets(wallet =>
    wallet.coinType === CoinType.MATIC
      ? { ...wallet, symbol: getCoinFacts().getSymbolByCoinType(CoinType.MATIC) }
      : wallet,
  ),
  /** Pictures were once numbers of a table. */
  2: record => ({
    ...record,
    IconUrls: Object.fromEntries(
      Object.entries((record.IconUrls ?? {}) as Record<string, unknown>).filter(
        ([, url]) => url && !/^\d{1,2}$/.test(String(url)),
      ),
    ),
  }),
  3: changeWallets(wallet => {
    if (wallet.coinType.toLowerCase() !== OLD_ARBITRUM_TOKEN.toLowerCase()) return wallet;
    const official = getCoinFacts().getTokenItemFromMap(wallet.coinType);
    return {
      ...wallet,
      coinName: official?.name || wallet.coinName,
      symbol: official?.symbol || wallet.symbol,
    };
  }),
  4: changeWallets(wallet => {
    if (!isStellerFamily(wallet.coinType) || !wallet.addresses) return wallet;
    const label = getCoinFacts().createStellarAddressLabel;
    return { ...wallet, addresses: wallet.addresses.map(entry => ({ ...entry, label: label(entry.index) })) };
  }),
  5: changeWallets(wallet =>
    wallet.coinType === CoinType.XRP
      ? { ...wallet, coinName: 'XRP Ledger', explorerUrl: XRP_EXPLORER }
      : wallet,
  ),
});

export const HISTORY_CONFIG_VERSION = 1;
export const migrateHistory = steps({ 0: unchanged, 1: record => ({ ...record, filterOptions: {} }) });

export const BROWSER_CONFIG_VERSION = 1;
export const migrateBrowsers = steps({
  0: unchanged,
  1: record => {
    const { Software = [], Hardware = [] } = (record.browsers ?? {}) as Record<string, unknown[] | undefined>;
    return { ...record, browsers: [...Software, ...Hardware] };
  },
});

export const NFT_CONFIG_VERSION = 1;
export const migrateNfts = steps({ 1: () => ({ nftMap: {} }) });

export const NOTIFY_CONFIG_VERSION = 1;
export const migrateNotifies = steps({
  0: unchanged,
  1: record => ({
    notify: {
      unhandleNotify: record.unhandleNotify,
      notifications: {},
      lastViewedNotificationIds: Object.values(record.lastViewedNotificationIdByWallet ?? {}),
      readNotificationIds: record.readNotificationIds ?? [],
      hasMore: false,
    },
  }),
});

export const MARKET_CONFIG_VERSION = 1;
export const migrateMarket = steps({
  0: unchanged,
  1: ({ bannersUpdatedMillisAt: _, ...record }) => ({ ...record, banners: [] }),
});

export const STAKING_CONFIG_VERSION = 3;
export const migrateStaking = steps({
  1: ({ stakingInfoMap }) => ({ stakingInfoMap, userDelegationsMap: {} }),
  2: ({ stakingInfoMap }) => ({ stakingInfoMap }),
  3: record => ({
    ...record,
    stakingInfoMap: Object.fromEntries(
      Object.entries((record.stakingInfoMap ?? {}) as Record<string, { coinType?: string }>).map(
        ([key, info]) => [key, { ...info, coinType: info.coinType ?? key }],
      ),
    ),
  }),
});

export const FEATURE_VERSION_CONFIG_VERSION = 1;
export const migrateFeatureVersion = steps({
  0: unchanged,
  1: record => ({ ...record, promotionExpanding: true }),
});

interface PersistOptions<S> {
  key: string;
  version?: number;
  migrate?: MigrationManifest;
  storage?: Storage;
  /** Only these fields are kept. */
  only?: (keyof S & string)[];
  /** Every field but these is kept. */
  except?: (keyof S & string)[];
}

/** The slice, restored at start and written back after each change. */
export function persisted<S>(
  reducer: Reducer<S>,
  { key, version = -1, migrate = {}, storage = mmkvStorage, only, except }: PersistOptions<S>,
) {
  const runSteps = createMigrate(migrate, { debug: false });
  const isKept = (field: string) =>
    only ? only.includes(field as keyof S & string) : !except?.includes(field as keyof S & string);
  return persistReducer<S>(
    {
      key,
      version,
      storage,
      whitelist: only,
      blacklist: except,
      /** What is not kept does not come back either: an older release may have kept it. */
      async migrate(record, current) {
        const restored = Object.entries((await runSteps(record, current)) ?? {});
        return Object.fromEntries(restored.filter(([field]) => isKept(field))) as unknown as PersistedState;
      },
      writeFailHandler: error => console.error(`persisted >>> ${key} was not saved:`, error),
      // The layer's own time-out would give up after 5 s and then save empty slices over the user's data.
      timeout: 0,
    },
    reducer,
  );
}
