import { CODE, type CommandEntry } from '../commands.table';
import { target } from '../config';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { APDUError, SDKError } from '../error';
import { getCommandSignature } from '../setting/commandSignature';
import { CardType, type Transport } from '../transport/transport';
import { type CommandResult, executeCommand } from './execute';

/** Whoever signs a privileged command: an app as a card knows it. */
export interface AppCredentials {
  appId: string;
  appPrivateKey: AppPrivateKey;
}

export interface Sending {
  /** The secure element when absent. */
  target?: target;
  data?: string;
  P1?: string;
  P2?: string;
  /** Makes it a signed command: nonce, signature and command follow one another, and nothing comes between. */
  signer?: AppCredentials;
}

/** Sends a command and gives the card's answer, whatever it says. */
export async function send(
  transport: Transport,
  command: CommandEntry,
  { target: part = target.SE, data = '', P1, P2, signer }: Sending = {},
): Promise<CommandResult> {
  const signature =
    signer &&
    (await getCommandSignature(transport, signer.appId, signer.appPrivateKey, command, data, P1, P2));
  return executeCommand(transport, command, part, data + (signature ?? ''), P1, P2);
}

/** The reply's data; any status word but 9000 is an error. */
export async function requireSuccess(
  transport: Transport,
  command: CommandEntry,
  sending?: Sending,
): Promise<string> {
  const { outputData, statusCode, msg } = await send(transport, command, sending);
  if (statusCode !== CODE._9000) throw new APDUError(command, statusCode, msg);
  return outputData;
}

/** The reply's data, whatever the status word; a reply without data is an error. */
export async function requireOutput(
  transport: Transport,
  command: CommandEntry,
  sending?: Sending,
): Promise<string> {
  const { outputData, statusCode, msg } = await send(transport, command, sending);
  if (!outputData) throw new APDUError(command, statusCode, msg);
  return outputData;
}

/** Whether the card said 9000. */
export async function isAccepted(
  transport: Transport,
  command: CommandEntry,
  sending?: Sending,
): Promise<boolean> {
  return (await send(transport, command, sending)).statusCode === CODE._9000;
}

/** The first step of every operation that needs a Uvo card's screen, buttons or microcontroller. */
export function refuseRo(transport: Transport, functionName: string): void {
  if (transport.cardType === CardType.Ro) {
    throw new SDKError(functionName, 'Quendalion Ro does not support this command.');
  }
}
