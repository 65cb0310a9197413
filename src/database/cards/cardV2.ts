import { CardTypeMapper } from '@/utils/cardId';
import type { RealmCard } from '../records';
import type { RecordOf } from '../schema';

/** The order of a card's coin list. Stored with the card. */
export enum SortType {
  PRICE_DESC_SORT = 'PRICE_DESC',
  BLOCKCHAIN_SORT = 'BLOCKCHAIN',
  CUSTOM_SORT = 'CUSTOM',
}

/** The order that the user chose. If they only dragged coins around, that order. */
export function resolveCoinSortType(
  savedSortType?: SortType,
  manuallySortedCoinTypes: readonly string[] = [],
): SortType {
  return savedSortType ?? (manuallySortedCoinTypes.length ? SortType.CUSTOM_SORT : SortType.PRICE_DESC_SORT);
}

/** The state that a connected card reports. */
export interface CardInfo {
  isCardRecognized?: boolean;
  seVersion?: number;
  mcuVersion?: string;
  paired?: boolean;
  locked?: boolean;
  walletCreated?: boolean;
  showDetail?: boolean;
  pairRemainTimes?: number;
  accountDigest?: string;
  accountDigest20?: string;
  hasCardanoSeed?: boolean;
}

/** A stored card. Unknown fields are absent. */
export interface CardV2 extends CardInfo {
  cardId: string;
  bleDeviceId?: string;
  onboarded?: boolean;
  cardLabel?: string;
  lostPairing?: boolean;
  manuallySortedCoinTypes: string[];
  coinSortType?: SortType;
}

/** The user's own name for the card, or the model's name. */
export const getCardName = ({ cardId, cardLabel }: Pick<CardV2, 'cardId' | 'cardLabel'>): string =>
  cardLabel || CardTypeMapper.mapFromCardId(cardId);

export function mapRealmCardToCardV2({ onboardedAt: _, ...card }: RecordOf<typeof RealmCard>): CardV2 {
  const known = Object.entries(card).filter(([, value]) => value !== null);
  return Object.fromEntries(known) as unknown as CardV2;
}
