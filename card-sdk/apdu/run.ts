import { CODE, type CommandEntry } from '../commands.table';
import { target } from '../config';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { APDUError, SDKError } from '../error';
import { getCommandSignature } from '../setting/commandSignature';
import { CardType, type Transport } from '../transport/transport';
import { type CommandResult, executeCommand } from './execute';

/** The app that signs a privileged command, as the card knows it. */
export interface AppCredentials {
  appId: string;
  appPrivateKey: AppPrivateKey;
}

export interface Sending {
  /** The secure element by default. */
  target?: target;
  data?: string;
  P1?: string;
  P2?: string;
  /** Makes it a signed command: gets a nonce, signs, and sends the command without anything in between. */
  signer?: AppCredentials;
}

/** Sends a command and returns the response, whatever its status word. */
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

/** The response's data. Throws for any status word except 9000. */
export async function requireSuccess(
  transport: Transport,
  command: CommandEntry,
  sending?: Sending,
): Promise<string> {
  const { outputData, statusCode, msg } = await send(transport, command, sending);
  if (statusCode !== CODE._9000) throw new APDUError(command, statusCode, msg);
  return outputData;
}

/** The response's data, whatever the status word. Throws if there are none. */
export async function requireOutput(
  transport: Transport,
  command: CommandEntry,
  sending?: Sending,
): Promise<string> {
  const { outputData, statusCode, msg } = await send(transport, command, sending);
  if (!outputData) throw new APDUError(command, statusCode, msg);
  return outputData;
}

/** Whether the status word is 9000. */
export async function isAccepted(
  transport: Transport,
  command: CommandEntry,
  sending?: Sending,
): Promise<boolean> {
  return (await send(transport, command, sending)).statusCode === CODE._9000;
}

/** Called first in every operation that needs a Uvo card's screen, buttons or microcontroller. */
export function refuseRo(transport: Transport, functionName: string): void {
  if (transport.cardType === CardType.Ro) {
    throw new SDKError(functionName, 'Quendalion Ro does not support this command.');
  }
}
