import { commands } from 'maker-data/commands.table';
import { isAccepted, requireSuccess } from './apdu/run';
import type { Transport } from './transport/transport';
import { logPayload } from './utils/log';

export { getNonce } from './setting/commandSignature';

/** Sends data to the card and gives the data of its reply. */
export async function echo(transport: Transport, data: string): Promise<string> {
  logPayload('data :', data, console.log);
  return requireSuccess(transport, commands.ECHO, { data });
}

/** Whether the app is paired with the card. A card that cannot be asked counts as no. */
export const hi = (transport: Transport, appId: string): Promise<boolean> =>
  isAccepted(transport, commands.SAY_HI, { data: appId }).catch(() => false);
