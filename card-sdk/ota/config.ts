import { firmwareScripts } from 'maker-data/firmware/secureElements.table';
import { SDKError } from '../error';
import { CardType } from '../transport/transport';
import { MAIN_AID_RO, MAIN_AID_UVO, SE_UPDATE_VER_RO, SE_UPDATE_VER_UVO } from './applets.table';
import { serviceUrl } from './serviceUrl';

export interface FirmwareScripts {
  deleteScript: string;
  loadScript: string;
  installScript: string;
}

/** A build may come without firmware. */
const supplied: Partial<Record<'Uvo' | 'Ro', FirmwareScripts>> = firmwareScripts;

interface OtaConfig {
  newSeVersion: number;
  mainAppletAid: string;
  scripts: FirmwareScripts | undefined;
}

const configs = new Map<CardType, OtaConfig>([
  [CardType.Ro, { newSeVersion: SE_UPDATE_VER_RO, mainAppletAid: MAIN_AID_RO, scripts: supplied.Ro }],
  [CardType.Uvo, { newSeVersion: SE_UPDATE_VER_UVO, mainAppletAid: MAIN_AID_UVO, scripts: supplied.Uvo }],
]);

function getOtaConfig(cardType: CardType) {
  const config = configs.get(cardType);
  if (!config) throw new Error(`getOtaConfig unknown cardType: ${cardType}`);
  return config;
}

/** The secure-element version that an update installs; 0, which no card is older than, if the build has no firmware. */
export function getNewSeVersion(cardType: CardType): number {
  const { newSeVersion, scripts } = getOtaConfig(cardType);
  return scripts ? newSeVersion : 0;
}

export const getMainAppletAid = (cardType: CardType): string => getOtaConfig(cardType).mainAppletAid;

/**
 * The scripts that install this version of the main applet, by the steps of an update. Without them, an update must not
 * begin: its first step deletes the firmware that the card has.
 */
export function getScripts(cardType: CardType): FirmwareScripts {
  const { scripts } = getOtaConfig(cardType);
  if (!scripts) throw new SDKError('getScripts', 'This build has no firmware for the card');
  return scripts;
}

/** The service's URLs to start the authentication and to send the card's response. The same for both models. */
export function getChallengeUrl(cardType: CardType): string {
  getOtaConfig(cardType);
  return serviceUrl('/ota/api/challenge');
}

export function getCryptogramUrl(cardType: CardType): string {
  getOtaConfig(cardType);
  return serviceUrl('/ota/api/cryptogram');
}
