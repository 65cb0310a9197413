/** What a card ID says about its wallet. The kind of wallet is the beginning of the ID. */
import { foreignText } from './foreignText';

/** The values are the models' names, for screens and tracking. */
export enum CardType {
  M = 'Quendalion M',
  UVO = 'Quendalion Uvo',
  RO = 'Quendalion Ro',
  HOT = 'Quendalion Hot',
}

/** The kind of wallet. Decides which card protocol and transport are used, and which screens are shown. Stored. */
export enum QDFlowType {
  QDMFlow = 'QDMFlow',
  QDUFlow = 'QDUFlow',
  QDRFlow = 'QDRFlow',
  SWFlow = 'SWFlow',
}

/** Selects theme, fiat currency and verification settings. Stored. */
export enum WalletMode {
  Software = 'Software',
  Hardware = 'Hardware',
}

/** Any device can pose as a card, and tell a whole message as its ID, which this phone's own alerts would show. */
export const readCardId = (told: string): string => foreignText(told, 32);

export function getQDFlowTypeByCardId(cardId?: string): QDFlowType {
  if (!cardId) {
    console.log('getQDFlowType cardId empty');
    return QDFlowType.QDMFlow;
  }
  if (cardId.startsWith('QDU')) return QDFlowType.QDUFlow;
  if (cardId.startsWith('QDN') || cardId.startsWith('QDR')) return QDFlowType.QDRFlow;
  if (cardId.startsWith('SW')) return QDFlowType.SWFlow;
  return QDFlowType.QDMFlow;
}

function mapQDFlowTypeToCardPrefix(flowType: QDFlowType): string {
  const prefixes: Partial<Record<QDFlowType, string>> = {
    [QDFlowType.QDUFlow]: 'QDU',
    [QDFlowType.QDMFlow]: 'QDM',
    [QDFlowType.SWFlow]: 'SW',
  };
  const prefix = prefixes[flowType];
  if (!prefix) throw new Error(`CardPrefix is not exists for flowType=${flowType}`);
  return prefix;
}

const ID_ALPHABET = 'abcdefghijklmnopqrstuvwxyz0123456789';

/**
 * Only lower-case letters and digits: cards are recognised by capitals anywhere in the ID, so a random "QDU" would turn
 * a software wallet into a card.
 */
function createRandomId(length = 24): string {
  let id = '';
  while (id.length < length) {
    // 252 is the largest multiple of 36 in a byte. Higher values would make some letters more likely.
    for (const byte of crypto.getRandomValues(new Uint8Array(length))) {
      if (byte < 252 && id.length < length) id += ID_ALPHABET[byte % 36];
    }
  }
  return id;
}

/** A new ID for a Bluetooth card or the software wallet. Ro cards have their own ID. */
export const generateCardIdWithUUID = (flowType: QDFlowType): string =>
  mapQDFlowTypeToCardPrefix(flowType) + createRandomId();

const FLOW_CARD_TYPES: Record<QDFlowType, CardType> = {
  [QDFlowType.QDMFlow]: CardType.M,
  [QDFlowType.QDUFlow]: CardType.UVO,
  [QDFlowType.QDRFlow]: CardType.RO,
  [QDFlowType.SWFlow]: CardType.HOT,
};

export const CardTypeMapper = {
  isUvoCard: (cardId: string): boolean => cardId.includes('QDU'),
  isMCard: (cardId: string): boolean => cardId.includes('QDM'),
  /** The two models with Bluetooth. */
  isBleCard: (cardId: string): boolean => CardTypeMapper.isUvoCard(cardId) || CardTypeMapper.isMCard(cardId),
  isRoCard: (cardId: string): boolean => cardId.startsWith('QDR') || cardId.startsWith('QDN'),
  isHotWallet: (cardId: string): boolean => cardId.startsWith('SW'),
  /** False for cards of another release. */
  isKnown: (cardId: string): boolean =>
    CardTypeMapper.isBleCard(cardId) || CardTypeMapper.isRoCard(cardId) || CardTypeMapper.isHotWallet(cardId),

  mapFromCardId(cardId: string): CardType {
    if (CardTypeMapper.isUvoCard(cardId)) return CardType.UVO;
    if (CardTypeMapper.isMCard(cardId)) return CardType.M;
    if (CardTypeMapper.isRoCard(cardId)) return CardType.RO;
    if (CardTypeMapper.isHotWallet(cardId)) return CardType.HOT;
    throw new Error(`CardType is not exists for cardId=${cardId}`);
  },

  mapFromQDFlowType(flowType: QDFlowType): CardType {
    const cardType = FLOW_CARD_TYPES[flowType];
    if (!cardType) throw new Error(`CardType is not exists for flowType=${flowType}`);
    return cardType;
  },
};

export const WalletModeMapper = {
  /** Never throws: unknown IDs count as cards. */
  mapFromCardId: (cardId = ''): WalletMode =>
    cardId.startsWith('SW') ? WalletMode.Software : WalletMode.Hardware,
};
