import { bytesToHex } from '@noble/hashes/utils.js';
import { commands } from 'maker-data/commands.table';
import { executeCommand } from '../apdu/execute';
import { CODE, type CommandEntry } from '../commands.table';
import { target } from '../config';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { sign } from '../crypto/sign';
import { APDUError } from '../error';
import type { Transport } from '../transport/transport';
import { logPayload } from '../utils/log';

/** A DER signature is at most this long; the card finds it at the end of the field. */
const SIGNATURE_DIGITS = 72 * 2;

/** The card's fresh nonce, good for the one signed command that follows. */
export async function getNonce(transport: Transport): Promise<string> {
  const { outputData, statusCode, msg } = await executeCommand(transport, commands.GET_NONCE, target.SE);
  if (statusCode !== CODE._9000) throw new APDUError(commands.GET_NONCE, statusCode, msg);
  return outputData;
}

/**
 * The end of a privileged command: the app ID, and its signature over the command and a new nonce. The command must be
 * sent immediately. Missing P1 and P2 are signed as zeros, even if the command table has other values.
 */
export async function getCommandSignature(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  command: CommandEntry,
  data = '',
  P1 = '00',
  P2 = '00',
): Promise<string> {
  const nonce = await getNonce(transport);
  logPayload('- nonce: ', nonce);
  const header = command.CLA + command.INS + (P1 || command.P1) + (P2 || command.P2);
  logPayload('- dataPackets: ', data);
  const signatureParams = header + data + nonce;
  logPayload('- signatureParams: ', signatureParams);
  const signature = bytesToHex(sign(signatureParams, appPrivateKey));
  logPayload('- signature: ', signature);
  const appIdWithSignature = appId + signature.padStart(SIGNATURE_DIGITS, '0');
  logPayload('- appIdWithSignature: ', appIdWithSignature);
  return appIdWithSignature;
}
