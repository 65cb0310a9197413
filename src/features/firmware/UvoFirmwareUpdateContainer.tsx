import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { CardService } from 'card/services/cardService';
import { CardType } from '@/utils/cardId';
import { BleFirmwareUpdate } from './BleFirmwareUpdate';

const hasNewMcu = (mcuVersion: string) => mcuVersion !== CardService.getNewMcuVersion(CardType.UVO);

/** New firmware for a card with a microcontroller, which gets its own as well. */
export function UvoFirmwareUpdateContainer(params: FirmwareUpdateRouteParams) {
  return (
    <BleFirmwareUpdate params={params} executeRef={useExecuteBleCardCommandsRef()} hasNewMcu={hasNewMcu} />
  );
}
