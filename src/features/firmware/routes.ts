import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { screens } from '@/features/navigation/screens';

export interface FirmwareRoutes {
  FIRMWARE_UPDATE: FirmwareUpdateRouteParams;
  /** The card to update. The backup card must have the same wallet. */
  FIRMWARE_UPDATE_CHECK_BACKUP_CARD: { cardId: string };
}

export const firmwareScreens = screens<FirmwareRoutes>({
  FIRMWARE_UPDATE: async () => (await import('./FirmwareUpdateScreen')).FirmwareUpdateScreen,
  FIRMWARE_UPDATE_CHECK_BACKUP_CARD: async () =>
    (await import('./ro/FirmwareUpdateCheckBackupCard')).FirmwareUpdateCheckBackupCard,
});
