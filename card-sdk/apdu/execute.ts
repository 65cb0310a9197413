import { type CommandEntry, statusWords } from '../commands.table';
import type { target } from '../config';
import type { Transport } from '../transport/transport';
import { commandName } from './commandName';
import { assemblyCommandAndData } from './frame';

export interface CommandResult {
  /** The reply without its status word. */
  outputData: string;
  /** The card's status word, in lower case. */
  statusCode: string;
  /** What the status word means. */
  msg: string;
}

/** One exchange with the card. Returns every status word without an error: the caller decides what it means. */
export async function executeCommand(
  transport: Transport,
  command: CommandEntry,
  part: target,
  data?: string,
  P1?: string,
  P2?: string,
): Promise<CommandResult> {
  const { CLA, INS } = command;
  const frame = assemblyCommandAndData(CLA, INS, P1 || command.P1, P2 || command.P2, data);
  const reply = await transport.request(frame.command, frame.data);
  const statusCode = reply.slice(-4);
  // The header isn't logged, because P1 can contain a digit of the recovery phrase.
  console.debug(`${part} ${commandName(command)}, ${(data?.length ?? 0) / 2} bytes: ${statusCode}`);
  return {
    outputData: reply.slice(0, -4),
    statusCode,
    msg: statusWords[statusCode] ?? 'unknown status word',
  };
}
