import { commands } from 'maker-data/commands.table';
import { refuseRo, requireSuccess, send } from '../apdu/run';
import { target } from '../config';
import { SDKError } from '../error';
import type { Transport } from '../transport/transport';

/** Cancels the command that the card is busy with. */
export async function cancelAPDU(transport: Transport): Promise<void> {
  refuseRo(transport, 'cancelAPDU');
  await requireSuccess(transport, commands.CANCEL_APDU, { target: target.MCU });
}

/** Ends a group of commands. The response doesn't matter. */
export async function powerOff(transport: Transport): Promise<true> {
  refuseRo(transport, 'powerOff');
  try {
    await send(transport, commands.PWR_OFF, { target: target.MCU });
  } catch {
    throw new SDKError('powerOff', 'powerOff error');
  }
  return true;
}
