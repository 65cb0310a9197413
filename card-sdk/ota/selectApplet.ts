import { commands } from 'maker-data/commands.table';
import { send } from '../apdu/run';
import { CODE } from '../commands.table';
import type { Transport } from '../transport/transport';
import { MAIN_AID_UVO } from './applets.table';

/** Status word for a missing applet. With any other error, the applet exists but doesn't start. */
export const NO_APPLET = '6a82';

export interface Selection {
  /** Whether the card has the applet. */
  status: boolean;
  statusCode: string;
}

export async function selectApplet(transport: Transport, aid = MAIN_AID_UVO): Promise<Selection> {
  const { statusCode } = await send(transport, commands.SELECT_APPLET, { data: aid });
  return { status: statusCode === CODE._9000, statusCode };
}
