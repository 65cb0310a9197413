import { apdu, CardType as CoreCardType, mcu } from 'card-sdk';
import { MAIN_AID, VERSION } from 'qdm-sdk/version.table';
import { CardType } from '@/utils/cardId';

/** Cards with Bluetooth LE also have a microcontroller and a battery. */
export type CardLink = 'bluetooth' | 'nfc';

export interface CardModel {
  mainAppletAid: string;
  /** The firmware that this build installs. */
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
    newSeVersion: VERSION.SE_UPDATE,
    newMcuVersion: VERSION.MCU_UPDATE,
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
