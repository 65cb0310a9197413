/*
 * Switches the card's update display on and off, with one command each to the microcontroller. In
 * both, refuseRo runs before the command is sent, and a refused command rejects the returned
 * promise.
 */
import { commands } from 'maker-data/commands.table';
import { refuseRo, requireSuccess } from '../apdu/run';
import { target } from '../config';
import type { Transport } from '../transport/transport';

/** Puts the card's screen into its firmware-update display. */
export async function showUpdate(transport: Transport): Promise<void> {
  refuseRo(transport, 'showUpdate');
  await requireSuccess(transport, commands.SHOW_UPDATE, { target: target.MCU });
}

export async function hideUpdate(transport: Transport): Promise<void> {
  refuseRo(transport, 'hideUpdate');
  await requireSuccess(transport, commands.HIDE_UPDATE, { target: target.MCU });
}
