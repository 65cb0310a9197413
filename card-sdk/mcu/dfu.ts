import { commands } from 'maker-data/commands.table';
import { firmware } from 'maker-data/firmware/uvoMicrocontroller.table';
import { refuseRo, requireSuccess } from '../apdu/run';
import { target } from '../config';
import { SDKError } from '../error';
import type { Transport } from '../transport/transport';
import { numberToHex } from '../utils/hex';

/** The firmware version that `updateMCU` installs; empty if the build has no firmware. */
export const MCU_UPDATE_VER: string = firmware.version ?? '';

/** 2048 bytes, in hex. */
const CHUNK = /.{1,4096}/g;

/** The firmware version of the Uvo card's microcontroller: 8 hex digits. */
export async function getMCUVersion(transport: Transport): Promise<string> {
  refuseRo(transport, 'getMCUVersion');
  return requireSuccess(transport, commands.GET_MCU_VERSION, { target: target.MCU });
}

/**
 * Installs this release's firmware and returns its version. Reports progress in percent, starting at 50 if the secure
 * element was updated before.
 */
export async function updateMCU(
  transport: Transport,
  progressCallback: (percent: number) => void,
  seAlsoUpdated = false,
): Promise<string> {
  refuseRo(transport, 'updateMCU');
  if (!MCU_UPDATE_VER) throw new SDKError('updateMCU', 'This build has no firmware for the card');
  const tell = (command: typeof commands.FW_UPDATE, data: string, P1?: string, P2?: string) =>
    requireSuccess(transport, command, { target: target.MCU, data, P1, P2 });
  const chunks = firmware.image.match(CHUNK) ?? [];
  // Chunks are numbered with one byte. Checked before the card is reset, because it would then wait for an image that
  // can't be sent.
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
