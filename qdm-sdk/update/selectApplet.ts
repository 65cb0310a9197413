import { BACKUP_AID, CARDMANAGER_AID } from 'card-sdk/ota/applets.table';
import type { Transport } from 'card-sdk/transport/transport';
import { requestBLE } from '../apdu/request';
import { RESPONSE } from '../commands.table';
import { MAIN_AID } from '../version.table';

/** Gives the status word: "9000" when the card has the applet. */
export const selectApplet = async (transport: Transport, aid: string): Promise<string> =>
  (await requestBLE(transport, 'SELECT_APPLET', { data: aid, ignoreStatus: true })).status;

/** Only one answer says that there is none. With any other, the card may hold what must not be lost. */
async function hasApplet(transport: Transport, aid: string): Promise<boolean> {
  const status = await selectApplet(transport, aid);
  if (status === RESPONSE.SUCCESS) return true;
  if (status === RESPONSE.NO_APPLET) return false;
  throw new Error(`The applet ${aid} can't be selected: ${status}`);
}

export const selectMainApplet = (transport: Transport) => hasApplet(transport, MAIN_AID);
/** The first cards came without it. */
export const selectBackUpSeedApplet = (transport: Transport) => hasApplet(transport, BACKUP_AID);
export const selectCardManager = (transport: Transport) => selectApplet(transport, CARDMANAGER_AID);
