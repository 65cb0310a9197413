import { CardType } from '../transport/transport';
import { MAIN_AID_RO, MAIN_AID_UVO, SE_UPDATE_VER_RO, SE_UPDATE_VER_UVO } from './applets.table';
import { firmwareScripts } from './firmware.table';
import { serviceUrl } from './serviceUrl';

export interface FirmwareScripts {
  deleteScript: string;
  loadScript: string;
  installScript: string;
}

const configs = new Map([
  [CardType.Ro, { newSeVersion: SE_UPDATE_VER_RO, mainAppletAid: MAIN_AID_RO, scripts: firmwareScripts.Ro }],
  [
    CardType.Uvo,
    { newSeVersion: SE_UPDATE_VER_UVO, mainAppletAid: MAIN_AID_UVO, scripts: firmwareScripts.Uvo },
  ],
]);

function getOtaConfig(cardType: CardType) {
  const config = configs.get(cardType);
  if (!config) throw new Error(`getOtaConfig unknown cardType: ${cardType}`);
  return config;
}

/** The secure-element version that an update installs. */
export const getNewSeVersion = (cardType: CardType): number => getOtaConfig(cardType).newSeVersion;

export const getMainAppletAid = (cardType: CardType): string => getOtaConfig(cardType).mainAppletAid;

/** The scripts that install this version of the main applet, by the steps of an update. */
export const getScripts = (cardType: CardType): FirmwareScripts => getOtaConfig(cardType).scripts;

/** The service's URLs to start the authentication and to send the card's response. The same for both models. */
export function getChallengeUrl(cardType: CardType): string {
  getOtaConfig(cardType);
  return serviceUrl('/ota/api/challenge');
}

export function getCryptogramUrl(cardType: CardType): string {
  getOtaConfig(cardType);
  return serviceUrl('/ota/api/cryptogram');
}
