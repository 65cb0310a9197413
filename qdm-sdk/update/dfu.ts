/** New firmware for the microcontroller. */
import type { Transport } from 'card-sdk/transport/transport';
import { numberToHex } from 'card-sdk/utils/hex';
import { requestBLE } from '../apdu/request';
import { DFU_RESPONSE } from '../commands.table';
import { operation } from '../operation';
import { VERSION } from '../version.table';
import { forgetVersions, getMCUStatus } from '../versions';
import { requireFirmware } from './newVersions';

/** The microcontroller's status if it needs build A of the firmware. */
const WANTS_BUILD_A = '3900';
/**
 * Counted in hex digits, two to a byte: a full chunk carries 2048 bytes, and the last may be
 * shorter.
 */
const CHUNK_DIGITS = 4096;

/** Resolves to the installed version. */
export const MCUUpdate = (
  transport: Transport,
  seAlsoUpdated: boolean,
  progressCallback: (percent: number) => void,
): Promise<string> =>
  operation('MCUUpdate', async () => {
    // Reads the status that getMCUVersion stored last, without asking the card. Any other status,
    // or none stored, selects B.
    const { image, signature } = requireFirmware().mcu[(await getMCUStatus()) === WANTS_BUILD_A ? 'A' : 'B'];
    const send = (name: 'SEND_FW_SIGN' | 'FW_RESET' | 'FW_UPDATE', data?: string, P1?: string, P2?: string) =>
      requestBLE(transport, name, { mode: 'MCU_CMD', data, P1, P2 });
    await send('SEND_FW_SIGN', signature);
    await send('FW_RESET');
    const chunks = image.match(new RegExp(`.{1,${CHUNK_DIGITS}}`, 'g')) ?? [];
    const start = seAlsoUpdated ? 50 : 0;
    // Rounded down, so the reports can't pass 100: 30 chunks starting from 50 add 1 each, and the
    // last reports 80.
    const step = Math.floor((100 - start) / chunks.length);
    progressCallback(start);
    for (const [index, chunk] of chunks.entries()) {
      // The card gets the chunk's number, counted from 1, in P1 and the total in P2.
      const number = numberToHex(index + 1);
      const { outputData } = await send('FW_UPDATE', chunk, number, numberToHex(chunks.length));
      if (outputData.startsWith(DFU_RESPONSE.RECHARGING＿ERROR))
        throw new Error(`Refused at chunk ${number}`);
      progressCallback(start + step * (index + 1));
    }
    // Makes the next version query drop the stored entries and ask the card again.
    forgetVersions();
    return VERSION.MCU_UPDATE;
  });
