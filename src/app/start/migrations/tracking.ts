/*
 * Reports how the migrations went, in two ways. Errors go to Sentry under the migration domain,
 * and results go to the event tracker, where track adds the launch screen as the current page. Two
 * mappers turn card and wallet details into the properties of the events, and success and failure
 * share them, so both kinds of event have the same shape. Failures add the error as text.
 */
import { isToken } from '@/coins/coinType';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import type { EventProperties } from '@/services/tracking/eventTracker';
import { PropertiesMapper } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import type { LegacyCardInfo } from '@/state/retiredCards';
import type { LegacyWallet } from '@/state/wallet';
import { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import { messageOf } from '@/utils/texts';

/**
 * The extras are sent along as given, so callers decide which details of a card leave the phone.
 */
export function reportMigration(error: unknown, caller: string, extras?: Record<string, unknown>): void {
  SentryWrapper.reportError(error, { domain: SentryDomain.AppMigration, caller, extras });
}

function track(name: ActionEventName, properties: EventProperties): void {
  // Placed before the spread, so a caller that passes its own current_page would override this
  // one.
  const current_page = { name: PropertiesMapper.mapPageNameFromRouteName(RouteName.LAUNCH_SCREEN) };
  getEventTracker().track({ name, properties: { current_page, ...properties } });
}

export const trackAppMigrateMmkvSuccessfulEvent = (spendTimsMs: number) =>
  track(ActionEventName.APP_MIGRATE_MMKV_SUCCESSFUL, { spendTimsMs });

export const trackAppMigrateMmkvFailedEvent = (error: unknown) =>
  track(ActionEventName.APP_MIGRATE_MMKV_FAILED, { error: messageOf(error) });

/**
 * Info may be missing if a migration failed early. The default then leaves all fields but the card
 * ID undefined, instead of throwing while an error is being reported.
 */
const mapRealmCardMigrationInfo = (cardId?: string, info: LegacyCardInfo = {}) => ({
  card_id: cardId,
  is_card_recognized: info.isCardRecognized,
  se_version: info.SEVersion,
  mcu_version: info.MCUVersion,
  paired: info.pairStatus,
  locked: info.freezeStatus,
  wallet_created: info.walletStatus,
  show_detail: info.showFullAddress,
  pair_remain_times: info.pairRemainTimes,
  account_digest: info.accountDigest,
  account_digest_20: info.accountDigest20,
  has_cardano_seed: info.hasCardanoSeed,
});

export const trackAppMigrateRealmCardSuccessfulEvent = (cardId: string, info: LegacyCardInfo) =>
  track(ActionEventName.APP_MIGRATE_REALM_CARD_SUCCESSFUL, {
    migration: mapRealmCardMigrationInfo(cardId, info),
  });

export const trackAppMigrateRealmCardFailedEvent = (error: string, cardId?: string, info?: LegacyCardInfo) =>
  track(ActionEventName.APP_MIGRATE_REALM_CARD_FAILED, {
    migration: mapRealmCardMigrationInfo(cardId, info),
    error,
  });

/**
 * Holds the wallets of both cards in one list. The mapper below splits them by their walletType.
 */
export interface WalletMigrationInfo {
  hardwareCardId: string;
  softwareCardId: string;
  walletsToMigrate: LegacyWallet[];
}

function mapRealmWalletMigrationInfo(info?: WalletMigrationInfo) {
  // If nothing had been read before a failure, the IDs are empty and the list has no wallets. The
  // event still has both entries, each with a length of 0.
  const { hardwareCardId = '', softwareCardId = '', walletsToMigrate = [] } = info ?? {};
  const entry = (walletMode: WalletMode, cardId: string) => {
    const isHardware = walletMode === WalletMode.Hardware;
    // Compares two booleans, so each wallet lands in exactly one entry. One without a walletType
    // isn't hardware and therefore counts as software.
    const wallets = walletsToMigrate.filter(
      ({ walletType }) => (walletType === WalletMode.Hardware) === isHardware,
    );
    const mainCoins = wallets.filter(({ coinType }) => !isToken(coinType));
    // The digest is that of the entry's first wallet, or undefined if it has none. Tokens are
    // counted but not named: two main coins and one token give a wallets_length of 3 and two names
    // joined by a comma.
    return {
      wallet_type: walletMode,
      card_id: cardId,
      account_digest: wallets[0]?.accountDigest,
      wallets_length: wallets.length,
      main_coin_types: mainCoins.map(({ coinType }) => coinType).join(','),
    };
  };
  // The total covers both cards, so it equals the sum of the two wallets_length values.
  return {
    wallet_length: walletsToMigrate.length,
    wallets: [entry(WalletMode.Hardware, hardwareCardId), entry(WalletMode.Software, softwareCardId)],
  };
}

export const trackAppMigrateRealmWalletSuccessfulEvent = (info: WalletMigrationInfo) =>
  track(ActionEventName.APP_MIGRATE_REALM_WALLET_SUCCESSFUL, {
    migration: mapRealmWalletMigrationInfo(info),
  });

/**
 * Takes undefined for failures that occur before the wallets are known.
 */
export const trackAppMigrateRealmWalletFailedEvent = (info: WalletMigrationInfo | undefined, error: string) =>
  track(ActionEventName.APP_MIGRATE_REALM_WALLET_FAILED, {
    migration: mapRealmWalletMigrationInfo(info),
    error,
  });
