import type { RecoveryMethod } from '@/state/setup';
import type { FirmwareUpdateRouteParams } from './firmware/firmwareUpdateRouteParams';

/** The screens that the card side leads to, and what they are handed. Features build them. */
export interface OpenedScreens {
  FIRMWARE_UPDATE: FirmwareUpdateRouteParams;
  SETUP_HARDWARE_SELECT_CARD_TYPE: undefined;
  SETUP_RO_SELECT_RECOVERY_METHOD: { recoveryMethod: RecoveryMethod } | undefined;
}
