/**
 * Firmware scripts of the cards' maker: one card command per line, in hex: CLA (always "80"), INS, P1, P2, then the
 * data. The card checks the maker's signature inside of them.
 */
import { executeCommand } from '../apdu/execute';
import { CODE, type CommandEntry } from '../commands.table';
import { target } from '../config';
import { APDUError } from '../error';
import type { Transport } from '../transport/transport';

export interface ScriptCommand extends CommandEntry {
  packets: string;
}

export function parseOTAScript(script: string): ScriptCommand[] {
  return script.split('\n').map((line, index) => {
    const [CLA = '', INS = '', P1 = '', P2 = ''] = line.slice(0, 8).match(/../g) ?? [];
    if (CLA !== '80') throw new Error(`Problem in OTA Script in line ${index}`);
    return { CLA, INS, P1, P2, packets: line.slice(8) };
  });
}

/** The whole percentage to show when `done` of `all` lines have run, on the way between two others. */
const progressBetween = (from: number, to: number, done: number, all: number): number =>
  Math.trunc(from + ((to - from) * done) / all);

async function run(transport: Transport, command: ScriptCommand, accepted: string[] = [CODE._9000]) {
  const { statusCode, msg } = await executeCommand(transport, command, target.SE, command.packets);
  if (!accepted.includes(statusCode)) throw new APDUError(command, statusCode, msg);
}

/** "Nothing to delete": an interrupted update has already done this step. */
const NOTHING_THERE = '6a88';

export async function insertDeleteScript(transport: Transport, script: string): Promise<void> {
  for (const command of parseOTAScript(script)) await run(transport, command, [CODE._9000, NOTHING_THERE]);
}

/** Reports progress after each line, up to `to`. */
export async function insertLoadScript(
  transport: Transport,
  script: string,
  progressCallback: (progress: number) => void,
  from: number,
  to: number,
): Promise<void> {
  const commands = parseOTAScript(script);
  for (const [index, command] of commands.entries()) {
    await run(transport, command);
    progressCallback(progressBetween(from, to, index + 1, commands.length));
  }
}

export async function insertScript(transport: Transport, script: string): Promise<void> {
  for (const command of parseOTAScript(script)) await run(transport, command);
}
