/*
 * Connects the Bluetooth update flow to Uvo cards by supplying the command executor and the check
 * for an outdated microcontroller; BleFirmwareUpdate does the rest.
 */
import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { isOutdatedMcu } from 'card/services/cardModels';
import { BleFirmwareUpdate } from './BleFirmwareUpdate';

/** Updates a Uvo card, including its microcontroller. */
export function UvoFirmwareUpdateContainer(params: FirmwareUpdateRouteParams) {
  return (
    <BleFirmwareUpdate
      params={params}
      executeRef={useExecuteBleCardCommandsRef()}
      hasNewMcu={isOutdatedMcu}
    />
  );
}
