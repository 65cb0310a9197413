import { requireSuccess } from '../apdu/run';
import { commands } from '../commands.table';
import { target } from '../config';
import type { Transport } from '../transport/transport';

/** The firmware version of the card's microcontroller: 8 hex digits. */
export const getMCUVersion = (transport: Transport): Promise<string> =>
  requireSuccess(transport, commands.GET_MCU_VERSION, { target: target.MCU });
