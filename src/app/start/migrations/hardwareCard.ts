/*
 * Turns the one hardware card of the saved state into a card record, and then carries over whether
 * it has Cardano keys. The data source bundles the flag, the saved card, the repository and the
 * ways to report, and the main migration works only through it. The Cardano step waits until the
 * card's flag is set, so the card has to be migrated first. The software card's migration shares
 * the outcome and createCardOnce.
 */
import { RealmCardInfoMapper } from '@/database/cards/cardInfoMapper';
import { type CardRepository, getCardRepository } from '@/database/cards/cardRepository';
import { asyncStore } from '@/platform/asyncStore';
import { currentCardActions } from '@/state/currentCard';
import { flowActions } from '@/state/flow';
import type { LegacyCardInfo } from '@/state/retiredCards';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';
import { messageOf } from '@/utils/texts';
import { createFlag, type MigrationFlag } from './flag';
import {
  reportMigration,
  trackAppMigrateRealmCardFailedEvent,
  trackAppMigrateRealmCardSuccessfulEvent,
} from './tracking';

export interface CardMigrationOutcome {
  trackMigrationSuccessEvent(cardId: string, info: LegacyCardInfo): void;
  /**
   * The card ID and info are optional because an error can occur before they have been read.
   */
  trackMigrationFailedEvent(error: unknown, cardId?: string, info?: LegacyCardInfo): void;
  dispatchMigrateCardFailed(error: unknown): void;
  dispatchCurrentCardIdIfNeeded(cardId: string): void;
}

/** How both card migrations report their results. The migrated card becomes the current one if its mode was active. */
export function createCardMigrationOutcome(walletMode: WalletMode): CardMigrationOutcome {
  // The state is read through getState at each dispatch, so the mode that counts is the one active
  // when the migration finishes, not when this was created.
  const { dispatch, getState } = getStore();
  return {
    trackMigrationSuccessEvent: trackAppMigrateRealmCardSuccessfulEvent,
    trackMigrationFailedEvent: (error, cardId, info) =>
      trackAppMigrateRealmCardFailedEvent(messageOf(error), cardId, info),
    dispatchMigrateCardFailed: error => dispatch(flowActions.migrateRealmCardFailed(messageOf(error))),
    dispatchCurrentCardIdIfNeeded(cardId) {
      if (getState().domain.wallet.walletMode === walletMode)
        dispatch(currentCardActions.cardSwitched(cardId));
    },
  };
}

/**
 * Shared by the data source and the Cardano migration below, which reads it to learn whether the
 * card is done.
 */
const cardFlag = createFlag('isHardwareRealmCardMigrated');

export interface HardwareCardMigrationDataSource extends MigrationFlag, CardMigrationOutcome {
  cardRepository: CardRepository;
  getCardIdToMigrate(): Promise<string | undefined>;
  getCardInfoToMigrate(): Promise<LegacyCardInfo | undefined>;
}

export function createHardwareCardMigrationDataSource(): HardwareCardMigrationDataSource {
  // Taken once, when the source is created. Later changes to the saved state don't reach a running
  // migration.
  const { persistedCard } = getStore().getState().domain;
  return {
    ...cardFlag,
    ...createCardMigrationOutcome(WalletMode.Hardware),
    cardRepository: getCardRepository(),
    getCardIdToMigrate: async () => persistedCard.cardId,
    getCardInfoToMigrate: async () => persistedCard.cardInfo,
  };
}

/** Converts the only card of an older version to a card record. */
export async function migrateHardwareRealmCardIfNeeded(
  source = createHardwareCardMigrationDataSource(),
): Promise<void> {
  // Declared outside the try, so that the catch can report whatever had been read by then.
  let cardId: string | undefined;
  let cardInfo: LegacyCardInfo | undefined;
  try {
    if (source.isMigrated()) {
      console.log('checkOrPrepareMigrationFlag >> already migrated hardware card');
      return;
    }
    cardId = await source.getCardIdToMigrate();
    cardInfo = await source.getCardInfoToMigrate();
    // Without an ID or a digest there is no set-up card to convert. That counts as done, so later
    // starts return early.
    if (!cardId || !cardInfo?.accountDigest) {
      const missing = cardId ? 'accountDigest' : 'hardware cardId';
      console.log(`checkOrPrepareMigrationFlag >> no ${missing} need to migrate`);
      source.markAsMigrated();
      return;
    }
    console.log('migrateHardwareRealmCardIfNeeded >> start migration');
    // If an earlier migration failed, the card may have been connected again since. Its newer data is kept.
    if (!source.cardRepository.findOneById(cardId)?.accountDigest) {
      // The record must exist before it can be updated. If the app stops before the digest is
      // stored, the condition above holds again at the next start and all three steps are
      // repeated.
      createCardOnce(source.cardRepository, cardId);
      source.cardRepository.markAsOnboarded(cardId, true);
      source.cardRepository.updateCardInfo(cardId, RealmCardInfoMapper.mapFromICardInfoData(cardInfo));
    }
    console.log('migrateHardwareRealmCardIfNeeded >> migration completed successfully');
    // Set before tracking and switching the card, so an error in either of those doesn't bring the
    // migration back.
    source.markAsMigrated();
    source.trackMigrationSuccessEvent(cardId, cardInfo);
    source.dispatchCurrentCardIdIfNeeded(cardId);
  } catch (error) {
    console.error('migrateHardwareRealmCardIfNeeded >> error:', error);
    source.dispatchMigrateCardFailed(error);
    source.trackMigrationFailedEvent(error, cardId, cardInfo);
    reportMigration(error, 'migrateHardwareRealmCard', { cardId, cardInfo });
  }
}

/** The record may exist already, if an earlier start was killed halfway. */
export function createCardOnce(cardRepository: CardRepository, cardId: string): void {
  if (!cardRepository.findOneById(cardId)) cardRepository.create(cardId);
}

const cardanoFlag = createFlag('isHardwareCardanoSeedFlagMigrated');

/** Older versions stored separately whether the card has Cardano keys. Runs after the card itself has been migrated. */
export async function migrateHardwareCardanoSeedFlagIfNeeded(): Promise<void> {
  const cardRepository = getCardRepository();
  // While the card's own migration is still open, this returns without setting its flag, and a
  // later start tries again.
  if (cardanoFlag.isMigrated() || !cardFlag.isMigrated()) return;
  try {
    const [card] = cardRepository.findOnboardedHardwareCards();
    // The old store is only read if there is a card that isn't yet known to have the keys. It
    // holds text, hence the comparison with "true".
    const hasKeys =
      card && !card.hasCardanoSeed && (await asyncStore.getItem('hasCardanoHdAccountKeys')) === 'true';
    if (hasKeys) cardRepository.updateHasCardanoSeed(card.cardId, true);
    // Also set if there was no card or no keys, since the old value then has nothing to add.
    cardanoFlag.markAsMigrated();
  } catch (error) {
    reportMigration(error, 'migrateHardwareCardanoSeedFlag');
  }
}
