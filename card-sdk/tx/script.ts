/**
 * A card signs by running a script that its maker has signed. The script is loaded first; then it gets its
 * argument, in chunks that each carry a command signature, and answers the last one with its result.
 */

import { commands } from 'maker-data/commands.table';
import { requireOutput, requireSuccess, send } from '../apdu/run';
import type { CommandEntry } from '../commands.table';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { SDKError } from '../error';
import { getSEVersion } from '../info';
import { CardType, type Transport } from '../transport/transport';
import { numberToHex } from '../utils/hex';
import { type RlpItem, rlpToHex } from './rlp';

/** Loads a script: its text and, right behind it, the maker's signature. */
export async function sendScript(transport: Transport, script: string): Promise<true> {
  await requireSuccess(transport, commands.SEND_SCRIPT, { data: script });
  return true;
}

/** In hex digits, as all lengths here. */
const LONGEST_CHUNK = 3800;

/** Splits data into chunks. A single digit that is left at the end is dropped. */
const cut = (argument: string): string[] => argument.match(new RegExp(`.{2,${LONGEST_CHUNK}}`, 'g')) ?? [];

/** Only the first chunk has the number 00: after ff comes 01. */
const chunkNumber = (index: number) => numberToHex(index > 255 ? index - 255 : index);

interface ArgumentForm {
  command: CommandEntry;
  longest: number;
  /** The first Uvo firmware that takes more than one chunk. */
  uvoVersionForChunks: number;
  /** Judges the reply to the last chunk. Those to the others say nothing. */
  finish: typeof requireSuccess;
  P2?: (chunkCount: number) => string;
}

async function sendArgument(
  form: ArgumentForm,
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  argument: string,
): Promise<string> {
  const { command, longest, uvoVersionForChunks, finish } = form;
  if (argument.length > longest) throw new Error('argument too long');
  const chunks = cut(argument);
  const P2 = form.P2?.(chunks.length);
  const last = chunks.pop();
  if (!last) throw new Error('argument is empty');
  if (chunks.length && transport.cardType === CardType.Uvo) {
    if ((await getSEVersion(transport)) < uvoVersionForChunks) {
      throw new Error('argument too long, try updating to support the longer data');
    }
  }
  const sending = (data: string, index: number) => ({
    data,
    P1: chunkNumber(index),
    P2,
    signer: { appId, appPrivateKey },
  });
  for (const [index, chunk] of chunks.entries()) await send(transport, command, sending(chunk, index));
  return finish(transport, command, sending(last, chunks.length));
}

const plainForm: ArgumentForm = {
  command: commands.EXECUTE_SCRIPT,
  longest: 20000,
  uvoVersionForChunks: 314,
  finish: requireSuccess,
  P2: numberToHex,
};

/** P1 can number 511 chunks. A single digit after them is accepted, but never sent. */
const segmentForm: ArgumentForm = {
  command: commands.EXECUTE_SEGMENT_SCRIPT,
  longest: 511 * LONGEST_CHUNK + 1,
  uvoVersionForChunks: 320,
  finish: requireOutput,
};

/** Runs the loaded script and gives its result, which may be empty. */
export const executeScript = (
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  argument: string,
): Promise<string> => sendArgument(plainForm, transport, appId, appPrivateKey, argument);

/** The same for an argument made of a prefix, a list in RLP and a suffix. */
export async function executeRlpScript(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  prefix: string,
  items: RlpItem[],
  suffix = '',
): Promise<string> {
  if (items.length > 64) throw new SDKError('executeRlpScript', 'rlp items should be less than 64');
  return executeScript(transport, appId, appPrivateKey, prefix + rlpToHex(items) + suffix);
}

/** Hands the script one long block of data, such as that of a contract call, and gives the signature. */
export const executeSegmentScript = (
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  argument: string,
): Promise<string> => sendArgument(segmentForm, transport, appId, appPrivateKey, argument);

/** The signature of one transaction input. The card learns from P2 how many bytes at the end are the extra. */
export async function executeUtxoSegmentScript(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  argument: string,
  extra = '',
): Promise<string> {
  const extraBytes = extra.length / 2;
  if (!Number.isInteger(extraBytes) || extraBytes > 255) {
    throw new Error('extra must be whole bytes, at most 255 of them');
  }
  const form = { ...segmentForm, command: commands.EXECUTE_UTXO_SEGMENT_SCRIPT };
  if (extra) form.P2 = () => numberToHex(extraBytes);
  return sendArgument(form, transport, appId, appPrivateKey, argument + extra);
}

/** What fits one command: 255 packets of 18 bytes, less the checksum (1) and the command signature (92). */
const LONGEST_UTXO_ARGUMENT = (255 * 18 - 1 - 92) * 2;

/** The signature of one transaction input whose argument is a single command. The script defines P1. */
export async function executeUtxoScript(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  argument: string,
  P1?: string,
): Promise<string> {
  if (argument.length > LONGEST_UTXO_ARGUMENT) throw new Error('argument too long');
  const signer = { appId, appPrivateKey };
  return requireOutput(transport, commands.EXECUTE_UTXO_SCRIPT, { data: argument, P1, signer });
}
