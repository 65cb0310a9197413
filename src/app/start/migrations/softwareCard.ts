/*
 * Brings the software wallet of an older version into the card records in two steps, each with its
 * own flag. The first keeps its card ID and stored digests, and the second calculates the digests
 * anew from the phrase in the keychain. The second needs a software card record, which the first
 * creates for an older wallet. Both take their stores from a data source, and after an error the
 * flag stays unset, so the next start tries again.
 */
import { type CardRepository, getCardRepository } from '@/database/cards/cardRepository';
import type { PersistedVirtualCardState } from '@/state/retiredCards';
import { getStore } from '@/state/store';
import { toShortDigest } from '@/utils/accountDigest';
import { WalletMode } from '@/utils/cardId';
import { createFlag, type MigrationFlag } from './flag';
import { type CardMigrationOutcome, createCardMigrationOutcome, createCardOnce } from './hardwareCard';
import { reportMigration } from './tracking';

export interface SoftwareCardMigrationDataSource extends MigrationFlag, CardMigrationOutcome {
  cardRepository: CardRepository;
  persistedVirtualCard: PersistedVirtualCardState;
}

/**
 * An absent saved card becomes an empty object. Its cardId is then undefined, and the migration
 * ends as having nothing to do.
 */
export function createSoftwareCardMigrationDataSource(): SoftwareCardMigrationDataSource {
  return {
    ...createFlag('isSoftwareRealmCardMigrated'),
    ...createCardMigrationOutcome(WalletMode.Software),
    cardRepository: getCardRepository(),
    persistedVirtualCard: getStore().getState().domain.persistedVirtualCard ?? {},
  };
}

/** Keeps the card ID of an older version's software wallet. */
export function migrateSoftwareRealmCardIfNeeded(source = createSoftwareCardMigrationDataSource()): void {
  if (source.isMigrated()) {
    console.log('checkOrPrepareMigrationFlag >> already migrated software card');
    return;
  }
  const { cardId, accountDigest, accountDigest20 } = source.persistedVirtualCard;
  const info = { accountDigest, accountDigest20 };
  // No ID means that the older version had no software wallet, so the flag is set and later starts
  // skip this.
  if (!cardId) {
    console.log('checkOrPrepareMigrationFlag >> no software cardId need to migrate');
    source.markAsMigrated();
    return;
  }
  try {
    console.log('migrateSoftwareRealmCardIfNeeded >> migrating software card');
    // If an earlier attempt failed, the person may have created a new wallet since. The keychain then holds its phrase.
    const current = source.cardRepository.findSoftwareCard();
    // A record with a different ID was made since. If it is onboarded, it is a wallet in use and
    // stays, and the old ID is given up. If not, it only holds a place, and the old ID replaces
    // its own.
    if (current && current.cardId !== cardId) {
      if (current.onboarded) {
        source.markAsMigrated();
        return;
      }
      source.cardRepository.replace(current.cardId, cardId);
    }
    createCardOnce(source.cardRepository, cardId);
    // A digest already in the record is kept. Without a stored digest the card isn't marked as
    // onboarded here, and normalizeSoftwareAccountDigest does that later if the keychain has a
    // phrase. A missing long digest is stored as an empty string.
    if (accountDigest && !source.cardRepository.findOneById(cardId)?.accountDigest) {
      source.cardRepository.markAsOnboarded(cardId, true);
      source.cardRepository.updateAccountDigests(cardId, accountDigest, accountDigest20 ?? '');
    }
    console.log('migrateSoftwareRealmCardIfNeeded >> migration completed');
    // Set before the card is switched and the event is sent, so an error in those doesn't repeat
    // the migration.
    source.markAsMigrated();
    source.dispatchCurrentCardIdIfNeeded(cardId);
    source.trackMigrationSuccessEvent(cardId, info);
  } catch (error) {
    console.error('migrateSoftwareRealmCardIfNeeded >> error:', error);
    source.dispatchMigrateCardFailed(error);
    source.trackMigrationFailedEvent(error, cardId, info);
    reportMigration(error, 'migrateSoftwareRealmCard', { cardId, cardInfo: info });
  }
}

/**
 * Everything the normalisation touches outside its own code. Failures go out as a plain message
 * instead of the caught error, because that could contain the phrase.
 */
export interface AccountDigestNormalizationDataSource extends MigrationFlag {
  cardRepository: CardRepository;
  /** The software wallet's card ID in an older version. */
  knownCardId: string | undefined;
  /** Resolves to undefined if there is no software wallet. */
  loadMnemonic(): Promise<string | undefined>;
  captureFailedEvent(message: string): void;
}

export function createSoftwareAccountDigestNormalizationDS(): AccountDigestNormalizationDataSource {
  return {
    ...createFlag('persistedVirtualCard.hasMigrateWithNormalizedMnemonic'),
    cardRepository: getCardRepository(),
    knownCardId: getStore().getState().domain.persistedVirtualCard?.cardId,
    // The keychain code is loaded only when the phrase is asked for, which doesn't happen once the
    // flag is set.
    async loadMnemonic() {
      const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
      return SecureKeychainManager.getGenericMnemonic();
    },
    captureFailedEvent: message => reportMigration(new Error(message), 'normalizeSoftwareAccountDigest'),
  };
}

const FAILED =
  'normalizeSoftwareAccountDigest >>> get unknown error. To avoid mnemonic leak, we cannot print the error message';

/** Older versions calculated the digest from the phrase as it was typed, without normalising it. */
export async function normalizeSoftwareAccountDigest(
  source = createSoftwareAccountDigestNormalizationDS(),
): Promise<void> {
  if (source.isMigrated()) {
    console.log('normalizeSoftwareAccountDigest >> already migrated');
    return;
  }
  try {
    const mnemonic = await source.loadMnemonic();
    // Without a phrase there is no digest to correct, so this counts as done.
    if (!mnemonic) {
      console.log('normalizeSoftwareAccountDigest >> no mnemonic so no need to migrate');
      source.markAsMigrated();
      return;
    }
    console.log('normalizeSoftwareAccountDigest >> migrating account digest');
    // Imported here, because nearly every start has already returned above.
    const { AccountDigestGenerator } = await import('@/services/secrets/accountDigest');
    const { cardId, onboarded } = source.cardRepository.requireSoftwareCard();
    // Both stored digests come from this one result: the long one as it is, the short one through
    // toShortDigest. They replace the old pair together, so the two keep matching.
    const digest = await AccountDigestGenerator.bip32generate(mnemonic);
    source.cardRepository.updateAccountDigests(cardId, toShortDigest(digest), digest);
    // Some versions stored no digest. Then only the phrase tells that the wallet is set up.
    if (!onboarded && cardId === source.knownCardId) source.cardRepository.markAsOnboarded(cardId, true);
    source.markAsMigrated();
  } catch {
    // The error isn't even bound to a name, and only the fixed text is sent. The flag stays unset,
    // so the next start tries again.
    source.captureFailedEvent(FAILED);
  }
}
