/*
 * Ties the names of the card setup pages to the parameters they take and to the code that shows
 * them. The interface is the type side: a page's entry says what must be handed over when
 * navigating to it, and undefined means nothing. The table below is the runtime side, with a
 * loader under the same name that imports the page's module when it is called. A password that the
 * user has chosen travels from page to page in these parameters, as a Sealed value.
 */
import type { FirmwareUpdateReport } from 'card/firmware/firmwareUpdateRouteParams';
import { screens } from '@/features/navigation/screens';
import type { RecoveryMethod } from '@/state/setup';
import type { Sealed } from '@/utils/sealed';
import type { OutdatedCard } from './activation/resolveNavigationAfterActivation';
import type { SetPrimaryFlow } from './primaryCard/setPrimaryFlow';

/**
 * Shared by the routes that come after a password was created: confirming it, generating a
 * mnemonic and importing one.
 */
interface PasswordParams {
  createdPassword: Sealed;
}

/** The first screen selects the card's model. All others are only for NFC cards. */
export interface RoSetupRoutes {
  SETUP_HARDWARE_SELECT_CARD_TYPE: undefined;
  /** Set by the list of cards to update. */
  SETUP_RO_ACTIVATE_CARDS: { firmwareUpdateCompleted: FirmwareUpdateReport } | undefined;
  SETUP_RO_ACTIVATE_CARDS_TUTORIAL: undefined;
  SETUP_RO_CONFIRM_PASSWORD: PasswordParams;
  SETUP_RO_CREATE_PASSWORD: undefined;
  SETUP_RO_CREATION_GENERATE_MNEMONIC: PasswordParams;
  /**
   * The first two parameters are required, so this page can't be opened without its cards and the
   * page to report to. The report is optional, because it doesn't exist yet when the list opens.
   */
  SETUP_RO_FIRMWARE_UPDATE_LIST: {
    cards: OutdatedCard[];
    /** The page that selected them, which is told of each update. */
    activationRouteKey: string;
    /** Set by the update page. */
    firmwareUpdateCompleted?: FirmwareUpdateReport;
  };
  SETUP_RO_RECOVERY_IMPORT_MNEMONIC: PasswordParams;
  /** Set after a wrong password: the card's remaining attempts. */
  SETUP_RO_RECOVERY_IMPORT_PASSWORD: { remainingTimes: number } | undefined;
  /**
   * The key is "password" here and "createdPassword" in PasswordParams, so the parameters of one
   * route can't be passed on unchanged to the other.
   */
  SETUP_RO_SELECT_CREATION_METHOD: { password: Sealed };
  SETUP_RO_SELECT_CREATION_OR_RECOVERY: undefined;
  SETUP_RO_SELECT_RECOVERY_METHOD: { recoveryMethod: RecoveryMethod } | undefined;
  SETUP_RO_SET_BACKUP_CARD1: undefined;
  SETUP_RO_SET_BACKUP_CARD2: undefined;
  /**
   * The flow and the password are needed in any case. The seeds may be left out.
   */
  SETUP_RO_SET_PRIMARY_CARD: { flow: SetPrimaryFlow; password: Sealed; seedsHex?: Sealed };
}

/**
 * A new route needs an entry both here and in RoSetupRoutes, under the same name.
 */
export const roSetupScreens = screens<RoSetupRoutes>({
  SETUP_HARDWARE_SELECT_CARD_TYPE: async () =>
    (await import('./start/SetupHardwareSelectCardType')).SetupHardwareSelectCardType,
  SETUP_RO_ACTIVATE_CARDS: async () =>
    (await import('./activation/SetupRoActivateCards')).SetupRoActivateCards,
  SETUP_RO_ACTIVATE_CARDS_TUTORIAL: async () =>
    (await import('./start/SetupRoActivateCardsTutorial')).SetupRoActivateCardsTutorial,
  SETUP_RO_CONFIRM_PASSWORD: async () =>
    (await import('./password/SetupRoConfirmPassword')).SetupRoConfirmPassword,
  SETUP_RO_CREATE_PASSWORD: async () =>
    (await import('./password/SetupRoCreatePassword')).SetupRoCreatePassword,
  SETUP_RO_CREATION_GENERATE_MNEMONIC: async () =>
    (await import('./primaryCard/SetupRoCreationGenerateMnemonic')).SetupRoCreationGenerateMnemonic,
  SETUP_RO_FIRMWARE_UPDATE_LIST: async () =>
    (await import('./activation/SetupRoFirmwareUpdateList')).SetupRoFirmwareUpdateList,
  SETUP_RO_RECOVERY_IMPORT_MNEMONIC: async () =>
    (await import('./recovery/SetupRoRecoveryImportMnemonic')).SetupRoRecoveryImportMnemonic,
  SETUP_RO_RECOVERY_IMPORT_PASSWORD: async () =>
    (await import('./recovery/SetupRoRecoveryImportPassword')).SetupRoRecoveryImportPassword,
  SETUP_RO_SELECT_CREATION_METHOD: async () =>
    (await import('./primaryCard/SetupRoSelectCreationMethod')).SetupRoSelectCreationMethod,
  SETUP_RO_SELECT_CREATION_OR_RECOVERY: async () =>
    (await import('./start/SetupRoSelectCreationOrRecovery')).SetupRoSelectCreationOrRecovery,
  SETUP_RO_SELECT_RECOVERY_METHOD: async () =>
    (await import('./recovery/SetupRoSelectRecoveryMethod')).SetupRoSelectRecoveryMethod,
  // Both backup routes import the same module and differ in the export they take, so the second
  // one finds the module already loaded.
  SETUP_RO_SET_BACKUP_CARD1: async () =>
    (await import('./backup/SetupRoSetBackupCard')).SetupRoSetBackupCard1,
  SETUP_RO_SET_BACKUP_CARD2: async () =>
    (await import('./backup/SetupRoSetBackupCard')).SetupRoSetBackupCard2,
  SETUP_RO_SET_PRIMARY_CARD: async () =>
    (await import('./primaryCard/SetupRoSetPrimaryCard')).SetupRoSetPrimaryCard,
});
