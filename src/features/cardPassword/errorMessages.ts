/*
 * Turns the errors of the card checks and commands into translated alert texts. A failed check is
 * looked up by its result, the other known errors by their class, and the rest give undefined. The
 * card screens pass toMessage on as a bare function, so it must not rely on "this".
 */
import {
  CardIsLockedError,
  CardRegisterBackupPendingError,
  PrimaryCardUnknownError,
} from 'card/errors/cardErrors';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import {
  ChangeRoPwdCardCheckError,
  type ChangeRoPwdCardCheckResult,
  ChangeRoPwdSeVersionUnreadableError,
} from './cardCheck';

/**
 * Leaving out just Pass makes the compiler demand a text for each failure, also when a new result
 * is added.
 */
const checkTexts: Record<Exclude<ChangeRoPwdCardCheckResult, 'Pass'>, TextKey> = {
  NoWallet: 'changeRoPwd_error_noWallet',
  NotPaired: 'changeRoPwd_error_notPaired',
  NotMainCard: 'changeRoPwd_error_notMainCard',
  MainCardOnBackupRow: 'changeRoPwd_error_mainCardOnBackupRow',
  DuplicateBackupCard: 'changeRoPwd_error_duplicateBackupCard',
  NotRowCard: 'changeRoPwd_error_notRowCard',
  PrivateKeyMismatch: 'changeRoPwd_error_privateKeyMismatch',
  FirmwareUpdateRequired: 'changeRoPwd_error_firmwareUpdateRequired',
};

/**
 * The first matching class wins, so a subclass would have to stand before its parent.
 */
const otherTexts: [new () => Error, TextKey][] = [
  [CardIsLockedError, 'change_card_failed_freeze'],
  [PrimaryCardUnknownError, 'checkCard_error_primaryUnknown'],
  [CardRegisterBackupPendingError, 'changeRoPwd_error_registerBackupPending'],
  [ChangeRoPwdSeVersionUnreadableError, 'cardError_senseInterrupted'],
];

export const ChangeRoPwdErrorI18nMapper = {
  /** Undefined for errors without a message of their own. */
  toMessage(error: unknown): string | undefined {
    if (error instanceof ChangeRoPwdCardCheckError) {
      const { checkResult, mainCardId, rowCardId, scannedCard } = error;
      if (checkResult === 'Pass') return undefined;
      // Only a paired phone can back up the wallet. An update with this phone would erase it.
      if (checkResult === 'FirmwareUpdateRequired' && !scannedCard.isCardRecognized) {
        return i18n.t('changeRoPwd_error_firmwareUpdateRequired_unknown');
      }
      // NotRowCard needs the backup card expected on that row; the other texts are given the
      // primary card's ID.
      const cardId = checkResult === 'NotRowCard' ? rowCardId : mainCardId;
      return i18n.t(checkTexts[checkResult], { cardId });
    }
    const key = otherTexts.find(([errorClass]) => error instanceof errorClass)?.[1];
    return key && i18n.t(key);
  },
};
