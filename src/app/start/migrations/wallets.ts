/*
 * Moves the wallets that the persisted state still holds into the wallet repository, once, guarded
 * by a flag. A data source brings together the flag, the card ids, the repository and the tracking
 * calls; the migration takes it as a parameter, so another one can be passed in. Hardware wallets
 * may lack an account key, which is then rebuilt from separately stored account data before the
 * wallets are converted. The flag is set when both cards are done or when there is nothing to
 * migrate.
 */
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { encodeExtendedKey } from '@/coins/extendedKey';
import { ReceivePage } from '@/coins/featureCoins';
import { extractCoinCodeFromKeyId } from '@/coins/keyId';
import { betterWalletFirst } from '@/database/dedupeWallets';
import {
  getWalletRepository,
  type NewWallet,
  type WalletRepository,
} from '@/database/wallets/walletRepository';
import { asyncStore } from '@/platform/asyncStore';
import { leaveOutBroken } from '@/state/persistence';
import { getStore } from '@/state/store';
import type { LegacyAddress, LegacyWallet } from '@/state/wallet';
import { CardTypeMapper, WalletMode } from '@/utils/cardId';
import { messageOf } from '@/utils/texts';
import { createFlag, type MigrationFlag } from './flag';
import {
  reportMigration,
  trackAppMigrateRealmWalletFailedEvent,
  trackAppMigrateRealmWalletSuccessfulEvent,
  type WalletMigrationInfo,
} from './tracking';

export const WALLETS_FLAG = 'isRealmWalletMigrated';

const MASKED = new Set(['publicKey', 'chainCode', 'extendedKey']);

/** Masks account keys as "***", because log files are uploaded, and an account key reveals all addresses. */
function withoutKeys<T>(value: T): T {
  // The round trip through JSON reaches fields at any depth and leaves the original untouched.
  // `undefined` has no JSON text and would make the parse fail, so it becomes null. An empty key
  // stays empty, so the log still shows that it was missing.
  return JSON.parse(
    JSON.stringify(value ?? null, (name, field) => (MASKED.has(name) && field ? '***' : field)),
  );
}

/** The account data that M and Uvo cards returned in older versions. */
interface HdAccount {
  keyId: string;
  publicKey: string;
  chainCode: string;
}

/** Creates the extended keys of each coin from the account keys that older versions stored. */
export async function loadExtendedKeyMapForUvoOrM(): Promise<Record<CoinType, string>> {
  const accounts = await loadHdAccounts();
  console.log('loadExtendedKeyMapForUvoOrM >>> hdAccounts=', JSON.stringify(withoutKeys(accounts)));
  const keys: Record<CoinType, string> = {};
  for (const account of accounts) {
    try {
      const coinCode = extractCoinCodeFromKeyId(account.keyId);
      // ADA uses the public key as stored; other coins need it encoded together with the chain
      // code. If two accounts have the same coin code, the later one wins. The try is inside the
      // loop, so an unusable account costs only its own coin.
      keys[coinCode] = coinCode === CoinType.ADA ? account.publicKey : encodeExtendedKey(account);
    } catch (error) {
      const params = JSON.stringify(withoutKeys(account));
      console.error('loadExtendedKeyMapForUvoOrM >>> error: ', messageOf(error), ' params=', params);
    }
  }
  return keys;
}

async function loadHdAccounts(): Promise<HdAccount[]> {
  try {
    // Nothing stored counts as an empty list. Text that can't be parsed is logged and ends the
    // same way, so the caller goes on without keys.
    return JSON.parse((await asyncStore.getItem('HDAccount')) || '[]');
  } catch (error) {
    console.error('loadExtendedKeyMapForUvoOrM >>> get HDAccount error: ', error);
    return [];
  }
}

export class MigrationWalletsDataSource {
  readonly #wallets: LegacyWallet[];
  readonly #loadExtendedKeys: typeof loadExtendedKeyMapForUvoOrM;

  constructor(wallets: LegacyWallet[], loadExtendedKeys = loadExtendedKeyMapForUvoOrM) {
    this.#wallets = wallets;
    this.#loadExtendedKeys = loadExtendedKeys;
  }

  loadSoftwareWallets(): LegacyWallet[] {
    return this.#wallets.filter(({ walletType }) => walletType === WalletMode.Software);
  }

  /** Leaves out wallets that need an account key but have none. The user can add them again with the card. */
  async loadHardwareWallets(cardId: string): Promise<LegacyWallet[]> {
    console.log('loadHardwareWallets >>> cardId=', cardId);
    const wallets = this.#wallets.filter(({ walletType }) => walletType === WalletMode.Hardware);
    console.log('loadHardwareWallets >>> ', JSON.stringify(withoutKeys(wallets)));
    // Returns before the account keys are read, since other cards, or an empty list, have no use
    // for them.
    if (!CardTypeMapper.isBleCard(cardId) || !wallets.length) return wallets;
    const keys = await this.#loadExtendedKeys();
    // A wallet's own key takes precedence over the one of its main coin. The spread makes copies,
    // so the persisted wallets stay as they are.
    return wallets
      .map(wallet => ({
        ...wallet,
        extendedKey: wallet.extendedKey || keys[getMainCoin(wallet.coinType)] || '',
      }))
      .filter(({ coinType, extendedKey }) => {
        // Asked of the main coin, because the key was looked up by it too. A wallet whose key is
        // still empty is dropped if this is true, and kept if it is false.
        const needsKey = ReceivePage.checkIsSupportedNewAddress(WalletMode.Hardware, getMainCoin(coinType));
        return extendedKey || !needsKey;
      });
  }
}

export interface RealmWalletMigrationDataSource extends MigrationFlag {
  walletRepository: WalletRepository;
  getHardwareCardId(): Promise<string | undefined>;
  getSoftwareCardId(): string | undefined;
  getWalletsToMigrate(hardwareCardId?: string): Promise<LegacyWallet[]>;
  trackMigrationSuccessEvent(info: WalletMigrationInfo): void;
  trackMigrationFailedEvent(info: WalletMigrationInfo | undefined, error: unknown): void;
}

export function createRealmWalletMigrationDataSource(): RealmWalletMigrationDataSource {
  // The state is read once, here. What changes in it later doesn't reach a migration that is
  // already under way.
  const { persistedCard, persistedVirtualCard, wallet } = getStore().getState().domain;
  const isWhole = ({ coinType }: LegacyWallet) => typeof coinType === 'string';
  const wallets = new MigrationWalletsDataSource(
    leaveOutBroken(wallet.wallets, isWhole, 'migrateRealmWallet'),
  );
  return {
    ...createFlag(WALLETS_FLAG),
    walletRepository: getWalletRepository(),
    getHardwareCardId: async () => persistedCard.cardId,
    getSoftwareCardId: () => persistedVirtualCard.cardId,
    // Software wallets are returned even if there is no software card id; the migration skips them
    // in that case.
    getWalletsToMigrate: async hardwareCardId => [
      ...wallets.loadSoftwareWallets(),
      ...(hardwareCardId ? await wallets.loadHardwareWallets(hardwareCardId) : []),
    ],
    trackMigrationSuccessEvent: trackAppMigrateRealmWalletSuccessfulEvent,
    trackMigrationFailedEvent: (info, error) => trackAppMigrateRealmWalletFailedEvent(info, messageOf(error)),
  };
}

/** Migrates the wallets of older versions. */
export async function migrateRealmWalletIfNeeded(
  source = createRealmWalletMigrationDataSource(),
): Promise<void> {
  if (source.isMigrated()) {
    console.log('checkOrPrepareMigrationFlag >> already migrated realm wallet');
    return;
  }
  // Declared outside the try, so that the catch can report it. It is still undefined if the error
  // came before the wallets were gathered.
  let info: WalletMigrationInfo | undefined;
  try {
    const hardwareCardId = (await source.getHardwareCardId()) ?? '';
    const softwareCardId = source.getSoftwareCardId() ?? '';
    // Undefined means that there is no card at all, an empty list that the cards have no wallets.
    // Both end the migration for good, and the difference only shows in the log.
    const walletsToMigrate =
      hardwareCardId || softwareCardId ? await source.getWalletsToMigrate(hardwareCardId) : undefined;
    if (!walletsToMigrate?.length) {
      const missing = walletsToMigrate ? 'wallets' : 'cardId';
      console.log(`checkOrPrepareMigrationFlag >> no ${missing} need to migrate`);
      source.markAsMigrated();
      return;
    }
    info = { hardwareCardId, softwareCardId, walletsToMigrate };
    const masked = JSON.stringify(withoutKeys(info));
    console.log('migrateRealmWalletIfNeeded >> start migration, migrationInfo=', masked);
    for (const [walletMode, cardId] of [
      [WalletMode.Hardware, hardwareCardId],
      [WalletMode.Software, softwareCardId],
    ] as const) {
      // Each mode's wallets go to that mode's card. With a hardware card id and no software one,
      // for example, the second round is skipped.
      const wallets = walletsToMigrate.filter(({ walletType }) => walletType === walletMode);
      if (!cardId || !wallets.length) continue;
      // If an earlier attempt failed, the card may have been set up with another phrase since.
      if (source.walletRepository.queryWalletsByFilter({ cardId }).length) continue;
      // `map` returns a new array, so sorting it in place doesn't reorder `walletsToMigrate`,
      // which is tracked afterwards.
      source.walletRepository.createWallets(cardId, wallets.map(toNewWallet).sort(betterWalletFirst));
    }
    // Comes after both cards: if the second one fails, the next attempt finds the first one's
    // wallets in the repository and skips that card. It comes before the tracking, so an error
    // there doesn't repeat the migration.
    source.markAsMigrated();
    source.trackMigrationSuccessEvent(info);
    console.log('migrateRealmWalletIfNeeded >> migration completed successfully');
  } catch (error) {
    console.error('migrateRealmWalletIfNeeded >> error:', error);
    source.trackMigrationFailedEvent(info, error);
    reportMigration(error, 'migrateRealmWallet', { trackData: withoutKeys(info) });
  }
}

/**
 * Fills missing fields with neutral defaults. Positions are assigned before broken addresses are
 * left out, so the others keep their index: of three entries without an index, the second of which
 * has no address text, the first and third get 0 and 2. Remaining fields of an old address are
 * spread last and override what the factory has set.
 */
function toNewWallet(wallet: LegacyWallet): NewWallet {
  return {
    coinType: wallet.coinType,
    coinName: wallet.coinName ?? '',
    symbol: wallet.symbol ?? '',
    decimals: wallet.decimals ?? 0,
    explorerUrl: wallet.explorerUrl ?? '',
    enabled: wallet.enabled ?? false,
    extendedKey: wallet.extendedKey ?? '',
    addresses: leaveOutBroken<LegacyAddress>(
      // An address without an index gets its position in the list.
      wallet.addresses?.map((entry, place) => entry && { ...entry, index: entry.index ?? place }),
      ({ index, address }) => Number.isSafeInteger(index) && index >= 0 && typeof address === 'string',
      'migrateRealmWallet',
    ).map(({ index, address, balance, hidden, ...known }) => ({
      ...AddressEntityFactory.createAddressEntity(wallet.coinType, index, address, balance, hidden),
      ...known,
    })),
  };
}
