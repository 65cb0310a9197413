import { apdu, CardType as CoreCardType, mcu } from 'card-sdk';
import { newVersions } from 'qdm-sdk/update/newVersions';
import { MAIN_AID, VERSION } from 'qdm-sdk/version.table';
import { CardType } from '@/utils/cardId';

/** Cards with Bluetooth LE also have a microcontroller and a battery. */
export type CardLink = 'bluetooth' | 'nfc';

export interface CardModel {
  mainAppletAid: string;
  /** The firmware that this build installs: 0 and an empty text if it has none. */
  newSeVersion: number;
  newMcuVersion: string;
  link: CardLink;
}

const { ota } = apdu;

const models: Partial<Record<CardType, CardModel>> = {
  [CardType.UVO]: {
    mainAppletAid: ota.getMainAppletAid(CoreCardType.Uvo),
    newSeVersion: ota.getNewSeVersion(CoreCardType.Uvo),
    newMcuVersion: mcu.dfu.MCU_UPDATE_VER,
    link: 'bluetooth',
  },
  [CardType.RO]: {
    mainAppletAid: ota.getMainAppletAid(CoreCardType.Ro),
    newSeVersion: ota.getNewSeVersion(CoreCardType.Ro),
    newMcuVersion: '0',
    link: 'nfc',
  },
  [CardType.M]: {
    mainAppletAid: MAIN_AID,
    newSeVersion: newVersions.secureElement,
    newMcuVersion: newVersions.microcontroller,
    link: 'bluetooth',
  },
};

/** Throws for the software wallet. */
export function requireCardModel(cardType: CardType, functionName: string): CardModel {
  const model = models[cardType];
  if (!model) throw new Error(`${functionName} >>> unknown cardType: ${cardType}`);
  return model;
}

/** The secure-element version that this build installs. */
export const getNewSeVersion = (cardType: CardType): number =>
  requireCardModel(cardType, 'getNewSeVersion').newSeVersion;

/** Some M cards must keep the firmware of their secure element, whichever it is. */
export const mustKeepSeVersion = (cardType: CardType, mcuVersion: string): boolean =>
  cardType === CardType.M && mcuVersion === VERSION.MCU_THAT_FORBIDS_SE_UPDATE;

/** Any other version than the new one counts as outdated. */
export const isOutdatedMcu = (
  version: string,
  newVersion = requireCardModel(CardType.UVO, 'isOutdatedMcu').newMcuVersion,
): boolean => newVersion !== '' && newVersion !== version;
