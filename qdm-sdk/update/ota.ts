/** New firmware for the secure element. The card takes it from the maker's service alone, and keeps its wallet. */
import { SSD_AID } from 'card-sdk/ota/applets.table';
import { insertDeleteScript, insertLoadScript, insertScript } from 'card-sdk/ota/firmwareScript';
import { type ApiOptionRequest, type CallAPI, formatAPIResponse, getAPIOption } from 'card-sdk/ota/service';
import { serviceUrl } from 'card-sdk/ota/serviceUrl';
import type { Transport } from 'card-sdk/transport/transport';
import { requireSuccess } from '../apdu/request';
import { getAppId, sayHi } from '../authorization';
import { RESPONSE } from '../commands.table';
import { operation } from '../operation';
import { BACKUP_VERSION, VERSION } from '../version.table';
import { forgetVersions, getSEVersion, isAvailable, requireSEVersion } from '../versions';
import { requireFirmware } from './newVersions';
import {
  backupRegisterData,
  checkBackupRecover,
  deleteBackupRegisterData,
  recoverBackupData,
} from './registerBackup';
import { selectApplet, selectBackUpSeedApplet, selectCardManager, selectMainApplet } from './selectApplet';

export interface SEUpdateRequest {
  transport: Transport;
  cardId: string;
  apiSecret: string;
  callAPI: CallAPI;
  /** The microcontroller's update follows, and takes the second half of the way. */
  mcuAlsoUpdated: boolean;
  /** The person knows that the card will be empty: one whose main applet can't be selected is updated all the same. */
  acceptsLoss?: boolean;
  /** In percent. Must not throw: that would leave the card half done. */
  progressCallback: (percent: number) => void;
}

type Service = Pick<SEUpdateRequest, 'transport' | 'cardId' | 'apiSecret' | 'callAPI'>;

/** Runs the command that the service answers with, and gives what the card says to it. */
async function getAuth(
  { transport, callAPI, ...request }: Service,
  url: string,
  claims: Pick<ApiOptionRequest, 'challengeData'> = {},
): Promise<string> {
  const response = await callAPI(url, await getAPIOption({ ...request, ...claims }));
  const { statusCode, outputData } = await formatAPIResponse(transport, response);
  if (statusCode !== RESPONSE.SUCCESS) throw new Error(`The card refuses the service: ${statusCode}`);
  return outputData;
}

/** Card and service prove to each other who they are. */
const mutualAuthorization = (service: Service): Promise<void> =>
  operation('mutualAuthorization', async () => {
    const challengeData = await getAuth(service, serviceUrl('/ota/api/challenge'));
    await getAuth(service, serviceUrl('/ota/api/cryptogram'), { challengeData });
  });

/**
 * Saves what the update would delete, on a card that knows this application. Only one answer says that it doesn't: with any
 * other, the wallet could be lost for nothing.
 */
async function saveRegisterData(transport: Transport, acceptsLoss: boolean): Promise<void> {
  const { status } = await sayHi(transport, await getAppId(), true);
  if (status !== RESPONSE.SUCCESS && status !== RESPONSE.NOT_PAIRED)
    throw new Error(`The card doesn't answer the greeting: ${status}`);
  const info = await requireSuccess(transport, 'GET_CARD_INFO');
  const hasWallet = info.slice(6, 8) !== '00';
  if (status === RESPONSE.NOT_PAIRED) {
    if (hasWallet && !acceptsLoss)
      throw new Error('The card only saves its wallet for a phone that it knows');
    return;
  }
  // What an interrupted update has left in the backup area may be the only copy of the wallet.
  if (!hasWallet) return;
  await deleteBackupRegisterData(transport);
  await backupRegisterData(transport);
}

/** 0 for a card without a main applet. One that has it must say its version, or it could lose its wallet. */
async function prepare(transport: Transport, acceptsLoss = false): Promise<number> {
  const isThere = await selectMainApplet(transport).catch(error => {
    if (!acceptsLoss) throw error;
    return false;
  });
  if (!isThere) return getSEVersion(transport);
  const version = await requireSEVersion(transport);
  if (version >= BACKUP_VERSION) await saveRegisterData(transport, acceptsLoss);
  return version;
}

async function named(text: string, work: Promise<void>): Promise<void> {
  try {
    await work;
  } catch (error) {
    throw new Error(`${text}${error}`);
  }
}

/** One for each step. The load script takes the longest. */
const STEPS = [14, 28, 36, 40, 44, 50, 87, 100];

async function update({
  transport,
  mcuAlsoUpdated,
  acceptsLoss,
  progressCallback,
  ...service
}: SEUpdateRequest) {
  const firmware = requireFirmware();
  const percentAt = (step: number) => Math.floor((STEPS[step] ?? 100) / (mcuAlsoUpdated ? 2 : 1));
  const tell = (step: number) => progressCallback(percentAt(step));
  tell(0);
  const version = await prepare(transport, acceptsLoss);

  await selectCardManager(transport);
  const hasBackupApplet = await selectBackUpSeedApplet(transport);
  tell(1);
  await selectCardManager(transport);
  await selectApplet(transport, SSD_AID);
  tell(2);
  await mutualAuthorization({ transport, ...service });
  tell(3);
  if (version < BACKUP_VERSION && !hasBackupApplet) {
    await named('New Load Script failed: ', insertScript(transport, firmware.backupApplet.loadScript));
    await named('New Install Script failed: ', insertScript(transport, firmware.backupApplet.installScript));
  }
  tell(4);
  const { deleteScript, loadScript, installScript } = firmware.main;
  await named('Delete Script Failed! ', insertDeleteScript(transport, deleteScript));
  tell(5);
  const load = insertLoadScript(transport, loadScript, progressCallback, percentAt(5), percentAt(6));
  await named('insertLoadScript: ', load);
  await named('Install Script Failed! ', insertScript(transport, installScript));
}

async function restore(transport: Transport): Promise<void> {
  await selectCardManager(transport);
  if ((await selectMainApplet(transport)) && (await checkBackupRecover(transport)))
    await recoverBackupData(transport);
}

/** Resolves to the installed version. */
export const SEUpdate = (request: SEUpdateRequest): Promise<number> =>
  operation('SEUpdate', async () => {
    const { transport, progressCallback, mcuAlsoUpdated } = request;
    const showsUpdate = await isAvailable(transport, 'A2');
    const finish = async () => {
      if (showsUpdate) await requireSuccess(transport, 'FINISH_UPDATE');
    };
    try {
      if (showsUpdate) await requireSuccess(transport, 'START_UPDATE');
      await update(request);
    } catch (error) {
      await finish().catch(cause => console.log('APDUOther.finishUpdate Failed', String(cause)));
      throw error;
    } finally {
      forgetVersions();
    }
    await finish();
    await restore(transport);
    progressCallback(mcuAlsoUpdated ? 50 : 100);
    return VERSION.SE_UPDATE;
  });
