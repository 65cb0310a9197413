import { refuseRo, requireSuccess } from '../apdu/run';
import { commands } from '../commands.table';
import { target } from '../config';
import { SDKError } from '../error';
import type { Transport } from '../transport/transport';
import { numberToHex } from '../utils/hex';
import { firmware } from './firmware.table';

/** The firmware version that `updateMCU` installs. */
export const MCU_UPDATE_VER: string = firmware.version;

/** 2048 bytes, in hex. */
const CHUNK = /.{1,4096}/g;

/** The firmware version of the Uvo card's microcontroller: 8 hex digits. */
export async function getMCUVersion(transport: Transport): Promise<string> {
  refuseRo(transport, 'getMCUVersion');
  return requireSuccess(transport, commands.GET_MCU_VERSION, { target: target.MCU });
}

/**
 * Installs the firmware that this build carries and gives its version. Progress is told in percent, and only the
 * second half of it when the secure element was updated in the same run.
 */
export async function updateMCU(
  transport: Transport,
  progressCallback: (percent: number) => void,
  seAlsoUpdated = false,
): Promise<string> {
  refuseRo(transport, 'updateMCU');
  const tell = (command: typeof commands.FW_UPDATE, data: string, P1?: string, P2?: string) =>
    requireSuccess(transport, command, { target: target.MCU, data, P1, P2 });
  const chunks = firmware.image.match(CHUNK) ?? [];
  // Each chunk tells its number and theirs in a byte. The card must not be reset for an image that it can't get.
  if (chunks.length > 0xff) throw new SDKError('updateMCU', `The image has ${chunks.length} chunks`);
  const start = seAlsoUpdated ? 50 : 0;
  const report = (sent: number) =>
    progressCallback(start + Math.floor(((100 - start) * sent) / chunks.length));
  report(0);
  await tell(commands.SEND_FW_SIGN, firmware.signature);
  await tell(commands.FW_RESET, '');
  for (const [index, chunk] of chunks.entries()) {
    await tell(commands.FW_UPDATE, chunk, numberToHex(index + 1), numberToHex(chunks.length));
    report(index + 1);
  }
  return MCU_UPDATE_VER;
}
