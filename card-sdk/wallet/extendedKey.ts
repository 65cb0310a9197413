import { commands } from 'maker-data/commands.table';
import { isAccepted, requireOutput } from '../apdu/run';
import { SDKError } from '../error';
import type { Transport } from '../transport/transport';

/** Asks the card to allow the key read that follows, with a command signature for it. */
export async function authGetExtendedKey(transport: Transport, commandSignature: string): Promise<boolean> {
  try {
    return await isAccepted(transport, commands.AUTH_EXT_KEY, { data: commandSignature });
  } catch {
    throw new SDKError('authGetExtendedKey', 'authGetExtendedKey error');
  }
}

/** The public key of a path, encrypted to the app. */
export const getAccountExtendedKey = (transport: Transport, path: string): Promise<string> =>
  requireOutput(transport, commands.GET_EXT_KEY, { data: path });
