/** The checks of each card before its password is changed. */
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { isSameSeed } from '@/utils/accountDigest';
import { CardType } from '@/utils/cardId';
import { named } from '@/utils/names';

export const CHANGE_RO_PWD_CARD_ROWS = ['Main', 'Backup1', 'Backup2'] as const;
export const ChangeRoPwdCardRow = named(CHANGE_RO_PWD_CARD_ROWS);
export type ChangeRoPwdCardRow = keyof typeof ChangeRoPwdCardRow;

export const ChangeRoPwdCardCheckResult = named([
  'Pass',
  'NoWallet',
  'NotPaired',
  'NotMainCard',
  'MainCardOnBackupRow',
  'DuplicateBackupCard',
  'NotRowCard',
  'PrivateKeyMismatch',
  'FirmwareUpdateRequired',
]);
export type ChangeRoPwdCardCheckResult = keyof typeof ChangeRoPwdCardCheckResult;
const Result = ChangeRoPwdCardCheckResult;

/** A card that has passed the checks. */
export interface AcceptedCard {
  cardId: string;
  /** Unpaired backup cards must be reset, and get a new copy with the new password. */
  needsBackupRewrite: boolean;
}

/**
 * A missing row means that no card has been accepted for it. Backup rows may stay empty, but the
 * check page requires Main before it goes on.
 */
export type CheckedCards = Partial<Record<ChangeRoPwdCardRow, AcceptedCard>>;

type ScannedCard = Pick<ConnectedCardInfo, 'cardId' | 'SEVersion' | 'isCardRecognized'>;

interface FailedCheck {
  checkResult: ChangeRoPwdCardCheckResult;
  mainCardId: string;
  scannedCard: ScannedCard;
  /** The expected card, if it is already known. */
  rowCardId?: string | undefined;
}

export class ChangeRoPwdCardCheckError extends Error {
  override readonly name = 'ChangeRoPwdCardCheckError';
  readonly checkResult: ChangeRoPwdCardCheckResult;
  readonly mainCardId: string;
  readonly rowCardId: string | undefined;
  readonly scannedCard: ScannedCard;

  constructor({ checkResult, mainCardId, rowCardId, scannedCard }: FailedCheck) {
    super(checkResult);
    const { cardId, SEVersion, isCardRecognized } = scannedCard;
    this.checkResult = checkResult;
    this.mainCardId = mainCardId;
    this.rowCardId = rowCardId;
    // Copies three fields, so the rest of the card info, such as the account digest, doesn't
    // travel with an error that may be reported.
    this.scannedCard = { cardId, SEVersion, isCardRecognized };
  }
}

export class ChangeRoPwdSeVersionUnreadableError extends Error {
  override readonly name = 'ChangeRoPwdSeVersionUnreadableError';
}

export type CheckedCardInfo = Pick<
  ConnectedCardInfo,
  'cardId' | 'walletStatus' | 'isCardRecognized' | 'accountDigest' | 'SEVersion'
>;

/**
 * A missing or zero version throws instead of counting as old, since FirmwareUpdateRequired can
 * lead to an update. Every mapper ends with this check, so that result implies that its other
 * checks have passed.
 */
function checkFirmware({ SEVersion }: CheckedCardInfo): ChangeRoPwdCardCheckResult {
  if (!SEVersion) throw new ChangeRoPwdSeVersionUnreadableError();
  const isNewEnough = new CardVersionSupport(CardType.RO, SEVersion).isSupportChangePairingPassword();
  return isNewEnough ? Result.Pass : Result.FirmwareUpdateRequired;
}

/**
 * Runs after the caller has compared the card IDs. The order decides which result the user sees:
 * an empty card gives NoWallet before its digest is looked at, and a card of another wallet gives
 * PrivateKeyMismatch even if it is unpaired too.
 */
function checkBackup(
  card: CheckedCardInfo,
  mainAccountDigest: string,
  mustBePaired: boolean,
): ChangeRoPwdCardCheckResult {
  if (!card.walletStatus) return Result.NoWallet;
  if (!isSameSeed(card, { accountDigest: mainAccountDigest })) return Result.PrivateKeyMismatch;
  if (mustBePaired && !card.isCardRecognized) return Result.NotPaired;
  return checkFirmware(card);
}

interface BackupOnCheckPage {
  mainCardId: string;
  mainAccountDigest: string;
  /** The card on the other backup row. */
  otherBackupCardId?: string | undefined;
}

interface BackupOnResetPage {
  rowCardId: string;
  mainAccountDigest: string;
}

export const ChangeRoPwdCardCheckMapper = {
  // The ID is compared after the wallet and the pairing, so an unpaired backup card tapped here
  // gives NotPaired, not NotMainCard.
  mapMainCard(card: CheckedCardInfo, { mainCardId }: { mainCardId: string }): ChangeRoPwdCardCheckResult {
    if (!card.walletStatus) return Result.NoWallet;
    if (!card.isCardRecognized) return Result.NotPaired;
    if (card.cardId !== mainCardId) return Result.NotMainCard;
    return checkFirmware(card);
  },

  // The IDs come first, because the primary card has the right seed and could pass as a backup.
  // While the other row is empty, otherBackupCardId is undefined and matches no card. An unpaired
  // card may pass here and is then marked for a rewrite.
  mapBackupCardOnCheckPage(card: CheckedCardInfo, set: BackupOnCheckPage): ChangeRoPwdCardCheckResult {
    if (card.cardId === set.mainCardId) return Result.MainCardOnBackupRow;
    if (card.cardId === set.otherBackupCardId) return Result.DuplicateBackupCard;
    return checkBackup(card, set.mainAccountDigest, false);
  },

  // Used before a password change in place and again to verify a fresh copy. Both need a paired
  // card.
  mapBackupCardOnResetPage(card: CheckedCardInfo, row: BackupOnResetPage): ChangeRoPwdCardCheckResult {
    if (card.cardId !== row.rowCardId) return Result.NotRowCard;
    return checkBackup(card, row.mainAccountDigest, true);
  },

  /** The card may be empty, if an earlier attempt has already reset it. */
  mapBackupCardForRewrite(card: CheckedCardInfo, row: BackupOnResetPage): ChangeRoPwdCardCheckResult {
    if (card.cardId !== row.rowCardId) return Result.NotRowCard;
    // The ID has been compared above, so an empty card is accepted just on its own row. It has no
    // seed to compare, but its firmware must still support the password change.
    if (!card.walletStatus) return checkFirmware(card);
    return checkBackup(card, row.mainAccountDigest, false);
  },
};
