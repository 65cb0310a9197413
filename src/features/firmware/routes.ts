import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { screens } from '@/features/navigation/screens';

export interface FirmwareRoutes {
  FIRMWARE_UPDATE: FirmwareUpdateRouteParams;
  /** The card that is to be updated, whose wallet a backup card must hold. */
  FIRMWARE_UPDATE_CHECK_BACKUP_CARD: { cardId: string };
}

export const firmwareScreens = screens<FirmwareRoutes>({
  FIRMWARE_UPDATE: async () => (await import('./FirmwareUpdateScreen')).FirmwareUpdateScreen,
  FIRMWARE_UPDATE_CHECK_BACKUP_CARD: async () =>
    (await import('./ro/FirmwareUpdateCheckBackupCard')).FirmwareUpdateCheckBackupCard,
});
