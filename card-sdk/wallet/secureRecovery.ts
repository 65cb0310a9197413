import { commands } from 'maker-data/commands.table';
import { isAccepted, refuseRo, send } from '../apdu/run';
import { target } from '../config';
import type { Transport } from '../transport/transport';
import { numberToHex } from '../utils/hex';

/**
 * Secure recovery: the user enters a recovery phrase on a Uvo card. The phone shows ten boxes without digits and
 * tells the card which one was pressed; only the card knows what stands in it.
 */

/** Begins the entry of a phrase of 12, 18 or 24 words. */
export async function initSecureRecovery(transport: Transport, wordCount: number): Promise<boolean> {
  refuseRo(transport, 'initSecureRecovery');
  return isAccepted(transport, commands.MCU_SET_MNEMONIC_INFO, { P1: numberToHex(wordCount) });
}

/** The box (0 to 9) that the user pressed. */
export async function setSecureRecoveryIdx(transport: Transport, position: number): Promise<boolean> {
  refuseRo(transport, 'setSecureRecoveryIdx');
  return isAccepted(transport, commands.MCU_SET_CHARACTER_ID, { P1: numberToHex(position) });
}

/** "00" forgets the word being entered, "01" ends the recovery. */
const cancelTypes = new Map([
  ['00', '05'],
  ['01', 'A1'],
]);

export async function cancelSecureRecovery(transport: Transport, type: string): Promise<boolean> {
  refuseRo(transport, 'cancelSecureRecovery');
  const P1 = cancelTypes.get(type);
  if (!P1) throw new Error(`Type:${type} is invalid`);
  return isAccepted(transport, commands.MCU_CANCEL_RECOVERY, { P1 });
}

/** A status word: whether the card waits for its button, took the word or knows no such word. */
export async function getSecureRecoveryStatus(transport: Transport): Promise<string> {
  refuseRo(transport, 'getSecureRecoveryStatus');
  return (await send(transport, commands.GET_MCU_STATUS, { target: target.MCU })).statusCode;
}

/** Has the card make its seed of the words entered. The status word "7030" means that they are no phrase. */
export async function initMcuSetSeed(transport: Transport): Promise<string> {
  refuseRo(transport, 'initMcuSetSeed');
  return (await send(transport, commands.MCU_START_SET_SEED, { target: target.MCU })).statusCode;
}
