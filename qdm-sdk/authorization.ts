/** How an M card learns that a command comes from an app that it is paired with. */
import { bytesToHex } from '@noble/hashes/utils.js';
import { type AppPrivateKey, toAppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { sign } from 'card-sdk/crypto/sign';
import type { Transport } from 'card-sdk/transport/transport';
import { COMMAND } from 'maker-data/mCommands.table';
import { asyncStore } from '@/platform/asyncStore';
import { type Reply, requestBLE, requireSuccess, type Sending } from './apdu/request';
import { getValueFromKey } from './appKeys';
import type { CommandName } from './commands.table';
import { operation } from './operation';

export const getAppPrivkey = async (): Promise<AppPrivateKey> =>
  toAppPrivateKey(await getValueFromKey('appPrivKey'));

/** The ID that cards gave this application; empty as long as none has. */
export const getAppId = async (): Promise<string> => (await asyncStore.getItem('appId')) ?? '';

/** Tells the card which app signs the next commands. The status word is 9000 if the card knows the app. */
export const sayHi = (transport: Transport, appId: string, ignoreStatus = false): Promise<Reply> =>
  requestBLE(transport, 'SAY_HI', { data: appId, ignoreStatus });

/** Ends a group of commands. */
export const closePower = (transport: Transport): Promise<Reply> => requestBLE(transport, 'CLOSE_PWR');

export const getNonce = (transport: Transport): Promise<string> => requireSuccess(transport, 'GET_NONCE');

type Signed = Pick<Sending, 'data' | 'P1' | 'P2'>;

/** The application's signature over a command, as it comes: DER in hex. */
export async function signCommand(
  name: CommandName,
  { data = '', P1, P2 }: Signed,
  nonce = '',
): Promise<string> {
  const command = COMMAND[name];
  const head = command.CLA + command.INS + (P1 || command.P1) + (P2 || command.P2);
  return bytesToHex(sign(head + data + nonce, await getAppPrivkey()));
}

/** Creates the end of a privileged command, with its signature. The command must be sent immediately. */
export const generalAuthorization = (
  transport: Transport,
  name: CommandName,
  command: Signed = {},
  nonce?: string,
): Promise<string> =>
  operation('generalAuthorization', async () => {
    const signature = await signCommand(name, command, nonce ?? (await getNonce(transport)));
    await sayHi(transport, await getAppId());
    return signature;
  });

/** Signs and sends a command, and returns the reply's data. Throws if the card refuses. */
export async function requireAuthorized(
  transport: Transport,
  name: CommandName,
  command: Signed = {},
  nonce?: string,
): Promise<string> {
  const signature = await generalAuthorization(transport, name, command, nonce);
  return requireSuccess(transport, name, { ...command, data: (command.data ?? '') + signature });
}
