/*
 * Declares the parameters of the six screens and how each is loaded. Backups go from
 * ADD_BACKUP_CARD through export to import; a change goes from the start screen through the
 * password to the tap, and then back to the start.
 */
import { screens } from '@/features/navigation/screens';
import type { Sealed } from '@/utils/sealed';

/** Adds backup cards to a Ro card, and changes which card is the primary one. */
export interface CardBackupsRoutes {
  ADD_BACKUP_CARD: undefined;
  ADD_BACKUP_CARD_EXPORT: { backupCardId: string };
  ADD_BACKUP_CARD_IMPORT: { backupCardId: string; backupData: Sealed };
  /**
   * The password travels as a Sealed value, and the screen opens it when the user starts the tap.
   */
  CHANGE_PRIMARY_CARD: { password: Sealed };
  /** The remaining attempts after a wrong password. */
  CHANGE_PRIMARY_CARD_IMPORT_PASSWORD: { remainingTimes: number } | undefined;
  CHANGE_PRIMARY_CARD_START: { isChanged: boolean } | undefined;
}

/**
 * Each loader imports its module when it is called, so registering the routes doesn't load the
 * screens.
 */
export const cardBackupsScreens = screens<CardBackupsRoutes>({
  ADD_BACKUP_CARD: async () => (await import('./AddBackupCard')).AddBackupCard,
  ADD_BACKUP_CARD_EXPORT: async () => (await import('./AddBackupCardExport')).AddBackupCardExport,
  ADD_BACKUP_CARD_IMPORT: async () => (await import('./AddBackupCardImport')).AddBackupCardImport,
  CHANGE_PRIMARY_CARD: async () => (await import('./ChangePrimaryCard')).ChangePrimaryCard,
  CHANGE_PRIMARY_CARD_IMPORT_PASSWORD: async () =>
    (await import('./ChangePrimaryCardImportPassword')).ChangePrimaryCardImportPassword,
  CHANGE_PRIMARY_CARD_START: async () => (await import('./ChangePrimaryCardStart')).ChangePrimaryCardStart,
});
