/** A recovery phrase that is entered on the card: the phone tells which of ten blank boxes was pressed. */
import type { Transport } from 'card-sdk/transport/transport';
import { numberToHex } from 'card-sdk/utils/hex';
import { requestBLE } from './apdu/request';
import { type CommandName, RESPONSE } from './commands.table';
import { operation } from './operation';

/** These commands answer with their status word, and the person's progress is among the answers. */
async function statusOf(transport: Transport, name: CommandName, P1?: string): Promise<string> {
  return (await requestBLE(transport, name, { P1, ignoreStatus: true })).status;
}

const isAccepted = async (...command: Parameters<typeof statusOf>): Promise<boolean> =>
  (await statusOf(...command)) === RESPONSE.SUCCESS;

export const initSecureRecovery = (transport: Transport, wordCount: number): Promise<boolean> =>
  isAccepted(transport, 'MCU_SET_MNEMONIC_INFO', numberToHex(wordCount));

export const setSecureRecoveryIdx = (transport: Transport, index: number): Promise<boolean> =>
  isAccepted(transport, 'MCU_SET_CHARACTER_ID', numberToHex(index));

/** "00" forgets the word being entered, "01" ends the recovery. */
const CANCEL_TYPES: Record<string, string | undefined> = { '00': '05', '01': 'A1' };

export const cancelSecureRecovery = (transport: Transport, type: string): Promise<boolean> =>
  operation('cancelSecureRecovery', async () => {
    const P1 = CANCEL_TYPES[type];
    if (!P1) throw new Error(`Type:${type} is invalid`);
    return isAccepted(transport, 'MCU_CANCEL_RECOVERY', P1);
  });

/** "7002": waits for the button, "7003": took the word, "7004": knows no such word. */
export const getSecureRecoveryStatus = (transport: Transport): Promise<string> =>
  statusOf(transport, 'GET_MCU_STATUS');

/** Has the card make its seed of the words entered. "7030": they are no phrase. */
export const initMcuSetSeed = (transport: Transport): Promise<string> =>
  statusOf(transport, 'MCU_START_SET_SEED');
