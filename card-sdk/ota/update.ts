import { SDKError } from '../error';
import { getSEVersion } from '../info';
import { hideUpdate, showUpdate } from '../mcu/display';
import { CardType, type Transport } from '../transport/transport';
import { CARDMANAGER_AID, SSD_AID } from './applets.table';
import {
  type FirmwareScripts,
  getChallengeUrl,
  getCryptogramUrl,
  getNewSeVersion,
  getScripts,
} from './config';
import { insertDeleteScript, insertLoadScript, insertScript } from './firmwareScript';
import { getProgressNums, Progress } from './progress';
import { type BackupRequest, performBackupRegisterData, performRecoverBackupData } from './registerBackup';
import { selectApplet } from './selectApplet';
import { type CallAPI, formatAPIResponse, getAPIOption } from './service';

export interface UpdateRequest extends BackupRequest {
  cardId: string;
  /** Must not throw: that would end the update, even with the card half done. */
  progressCallback: (progress: number) => void;
  callAPI: CallAPI;
  /** The microcontroller is updated afterwards, so progress only goes to 50 here. */
  updateMCU?: boolean | undefined;
  apiSecret: string;
  /** Replaces the firmware of this release. */
  loadScript?: string | undefined;
}

/**
 * The card and the service authenticate each other: the service's second command proves that it received the card's
 * response to the first.
 */
export async function performApiChallenge(
  transport: Transport,
  cardId: string,
  callAPI: CallAPI,
  apiSecret: string,
): Promise<void> {
  console.debug('mutual Authorization Start----');
  const request = await getAPIOption({ cardId, apiSecret });
  const response = await callAPI(getChallengeUrl(transport.cardType), request);
  console.debug('cardID: ', cardId);
  const { outputData: challengeData } = await formatAPIResponse(transport, response);
  const proof = await getAPIOption({ cardId, apiSecret, challengeData });
  await formatAPIResponse(transport, await callAPI(getCryptogramUrl(transport.cardType), proof));
  console.debug('mutual Authorization Done----');
}

/** Uvo cards show on their screen that they are being updated. */
const hasScreen = (transport: Transport) => transport.cardType === CardType.Uvo;

/** All steps until the firmware is installed. `announce` is called before each step. */
async function installFirmware(
  request: UpdateRequest,
  scripts: FirmwareScripts,
  progress: Progress,
  announce: (step: string) => void = () => {},
): Promise<void> {
  const { transport, cardId, progressCallback, callAPI, apiSecret } = request;
  if (hasScreen(transport)) await showUpdate(transport);
  progressCallback(progress.current());

  announce('performBackupRegisterData');
  await performBackupRegisterData(request);
  progressCallback(progress.next());

  announce('selectApplet(transport, SSD_AID)');
  await selectApplet(transport, SSD_AID);
  progressCallback(progress.next());

  announce('performApiChallenge');
  await performApiChallenge(transport, cardId, callAPI, apiSecret);
  progressCallback(progress.next());

  announce('insertDeleteScript');
  transport.seVersion = undefined;
  await insertDeleteScript(transport, scripts.deleteScript);
  console.debug('Delete Card Manager Done');
  progressCallback(progress.next());

  announce('insertLoadScript');
  const loadScript = request.loadScript ?? scripts.loadScript;
  await insertLoadScript(transport, loadScript, progressCallback, progress.current(), progress.next());
  console.debug('Load OTA Script Done');

  announce('insertScript');
  await insertScript(transport, scripts.installScript);
  transport.seVersion = undefined;
  console.debug('Insert Install Script Done');
  if (hasScreen(transport)) await hideUpdate(transport);
}

async function restoreRegisterData(
  transport: Transport,
  announce: (step: string) => void = () => {},
): Promise<void> {
  announce('selectApplet(transport, CARDMANAGER_AID)');
  await selectApplet(transport, CARDMANAGER_AID);
  announce('performRecoverBackupData');
  await performRecoverBackupData(transport);
}

/** If a step fails, resets the card's screen and throws a `SDKError`. */
async function guarded(
  transport: Transport,
  failureLabel: string,
  update: () => Promise<void>,
): Promise<void> {
  try {
    await update();
  } catch (failure) {
    if (hasScreen(transport)) {
      await hideUpdate(transport).catch(() => console.error(`${failureLabel} ${failure}`));
    }
    throw new SDKError('updateSE', `${failure}, 'SE Update Failed', '00000', 'SEUpdate'`);
  }
}

/** Replaces the firmware of the secure element and gives the version that is now installed. */
export async function updateSE(request: UpdateRequest): Promise<number> {
  const { transport, progressCallback, updateMCU } = request;
  const scripts = getScripts(transport.cardType);
  const progress = new Progress(getProgressNums(updateMCU));
  await guarded(transport, 'APDU.ota.updateSE Failed', async () => {
    await installFirmware(request, scripts, progress);
    await restoreRegisterData(transport);
    progressCallback(progress.next());
    console.debug('Install OTA Script (SE Update) Done');
  });
  return getNewSeVersion(transport.cardType);
}

/**
 * The update in two calls. After this one, the new firmware is installed, but the wallet and pairings are still in the
 * backup area.
 */
export async function updateSEPart1(request: UpdateRequest): Promise<void> {
  const { transport, updateMCU } = request;
  const scripts = getScripts(transport.cardType);
  const progress = new Progress(getProgressNums(updateMCU));
  const announce = (step: string) => console.log(`updateSEPart1 >> ${step}`);
  await guarded(transport, 'APDU.Other.finishUpdate Failed', () =>
    installFirmware(request, scripts, progress, announce),
  );
}

/** Restores the wallet and pairings. Needs the same transport. */
export async function updateSEPart2({ transport }: Pick<UpdateRequest, 'transport'>): Promise<number> {
  const announce = (step: string) => console.debug(`updateSEPart2 >> ${step}`);
  await restoreRegisterData(transport, announce);
  announce('Install OTA Script (SE Update) Done');
  return getNewSeVersion(transport.cardType);
}

/** Whether this release carries newer firmware than the card has. */
export async function checkUpdate(
  transport: Transport,
): Promise<{ updateSE: boolean; cardSEVersion: number }> {
  const cardSEVersion = await getSEVersion(transport);
  return { updateSE: cardSEVersion < getNewSeVersion(transport.cardType), cardSEVersion };
}
