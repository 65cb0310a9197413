/** One exchange with an M card. */
import { assemblyCommandAndData as assemblyBytes, type CommandFrame } from 'card-sdk/apdu/frame';
import type { Transport } from 'card-sdk/transport/transport';
import { COMMAND } from 'maker-data/mCommands.table';
import { type CommandName, RESPONSE } from '../commands.table';

export interface Reply {
  /** The status word, in capitals. */
  status: string;
  outputData: string;
}

/** For the secure element, or for the microcontroller while it gets new firmware. */
export type RequestMode = 'BLE_CMD' | 'MCU_CMD';

/** The length of the header in front of the microcontroller's replies, in hex digits. */
const MCU_HEAD_DIGITS = 10;
/** The microcontroller's replies to commands of this class have no status word. */
const WITHOUT_STATUS = 'FF';

const linkFailures = new WeakSet<object>();

/**
 * A command that never got through, or whose answer didn't. It passes through all of this SDK as the transport threw it:
 * screens tell a lost link from a refusal by that.
 */
export const isLinkFailure = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && linkFailures.has(error);

async function transmit(transport: Transport, { command, data }: CommandFrame): Promise<string> {
  try {
    return await transport.request(command, data);
  } catch (error) {
    if (typeof error === 'object' && error !== null) linkFailures.add(error);
    throw error;
  }
}

const refusal = (status: string) => new Error(`requestAPDUV2 with failed status code: ${status}`);

/** "No" on the card is an answer; any other status word is an error, unless the caller judges it. */
export async function requestAPDUV2(
  transport: Transport,
  frame: CommandFrame,
  { mode = 'BLE_CMD', ignoreStatus = false }: { mode?: RequestMode; ignoreStatus?: boolean } = {},
): Promise<Reply> {
  const reply = await transmit(transport, frame);
  const isOfMcu = mode === 'MCU_CMD';
  const hasStatus = !isOfMcu || frame.command.slice(4, 6).toUpperCase() !== WITHOUT_STATUS;
  const end = hasStatus ? -4 : reply.length;
  const status = hasStatus ? reply.slice(end).toUpperCase() : '';
  // Not the header: the P1 of a secure recovery tells a digit of the phrase.
  console.debug(`${mode} ${frame.data.length / 2} bytes: ${status}, ${reply.length / 2} bytes`);
  const isAnswer = status === RESPONSE.SUCCESS || status === RESPONSE.CANCELED;
  if (!isOfMcu && !isAnswer && !ignoreStatus) throw refusal(status);
  return { status, outputData: reply.slice(isOfMcu ? MCU_HEAD_DIGITS : 0, end) };
}

/** A command by its bytes: a line of a script, or what the firmware service sends. */
export const cardRequest = (
  transport: Transport,
  { CLA, INS, P1, P2, packets }: Record<'CLA' | 'INS' | 'P1' | 'P2' | 'packets', string>,
  ignoreStatus?: boolean,
): Promise<Reply> => requestAPDUV2(transport, assemblyBytes(CLA, INS, P1, P2, packets), { ignoreStatus });

/** The failure of a command that has a name. The status word of a refusal stands at the end of its text. */
export class CommandError extends Error {
  override readonly name = 'CommandError';

  constructor(
    readonly command: CommandName,
    readonly cardError: string,
  ) {
    super(`QDMError-${command}-${cardError}`);
  }
}

export interface Sending {
  data?: string;
  /** If P1 or P2 is absent or empty, the command table's value is sent. */
  P1?: string;
  P2?: string;
  mode?: RequestMode;
  /** The caller judges the status word. */
  ignoreStatus?: boolean;
}

export async function requestBLE(
  transport: Transport,
  name: CommandName,
  { data, P1, P2, ...options }: Sending = {},
): Promise<Reply> {
  const command = COMMAND[name];
  console.debug('APDU through requestBLE', name);
  try {
    const frame = assemblyBytes(command.CLA, command.INS, P1 || command.P1, P2 || command.P2, data);
    return await requestAPDUV2(transport, frame, options);
  } catch (error) {
    if (isLinkFailure(error)) throw error;
    throw new CommandError(name, String(error));
  }
}

/** Returns the reply's data. Throws if the card refuses, or if its user rejects the request. */
export async function requireSuccess(
  transport: Transport,
  name: CommandName,
  sending?: Omit<Sending, 'ignoreStatus'>,
): Promise<string> {
  const { status, outputData } = await requestBLE(transport, name, sending);
  if (status !== RESPONSE.SUCCESS) throw new CommandError(name, String(refusal(status)));
  return outputData;
}
