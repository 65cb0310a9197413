import type { RecoveryMethod } from '@/state/setup';
import type { FirmwareUpdateRouteParams } from './firmware/firmwareUpdateRouteParams';

/** The parameters of screens that the card code opens. The screens themselves are in the features. */
export interface OpenedScreens {
  FIRMWARE_UPDATE: FirmwareUpdateRouteParams;
  SETUP_HARDWARE_SELECT_CARD_TYPE: undefined;
  SETUP_RO_SELECT_RECOVERY_METHOD: { recoveryMethod: RecoveryMethod } | undefined;
}
