import { useExecuteBleCardCommandsRef } from 'card/connection/BleCardConnectionContainer';
import type { FirmwareUpdateRouteParams } from 'card/firmware/firmwareUpdateRouteParams';
import { CardService } from 'card/services/cardService';
import { CardType } from '@/utils/cardId';
import { BleFirmwareUpdate } from './BleFirmwareUpdate';

const hasNewMcu = (mcuVersion: string) => mcuVersion !== CardService.getNewMcuVersion(CardType.UVO);

/** Updates a Uvo card, including its microcontroller. */
export function UvoFirmwareUpdateContainer(params: FirmwareUpdateRouteParams) {
  return (
    <BleFirmwareUpdate params={params} executeRef={useExecuteBleCardCommandsRef()} hasNewMcu={hasNewMcu} />
  );
}
