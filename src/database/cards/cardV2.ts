import type { RealmCard } from '../records';
import type { RecordOf } from '../schema';

/** How a card's coin list is ordered. Stored with the card. */
export enum SortType {
  PRICE_DESC_SORT = 'PRICE_DESC',
  BLOCKCHAIN_SORT = 'BLOCKCHAIN',
  CUSTOM_SORT = 'CUSTOM',
}

/** The order in effect: what the person chose, else what the person did by dragging coins about. */
export function resolveCoinSortType(
  savedSortType?: SortType,
  manuallySortedCoinTypes: readonly string[] = [],
): SortType {
  return savedSortType ?? (manuallySortedCoinTypes.length ? SortType.CUSTOM_SORT : SortType.PRICE_DESC_SORT);
}

/** What a card says of itself when it is asked. */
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

/** A card as the application sees it. What is not known is absent. */
export interface CardV2 extends CardInfo {
  cardId: string;
  bleDeviceId?: string;
  onboarded?: boolean;
  cardLabel?: string;
  lostPairing?: boolean;
  manuallySortedCoinTypes: string[];
  coinSortType?: SortType;
}

export function mapRealmCardToCardV2({ onboardedAt: _, ...card }: RecordOf<typeof RealmCard>): CardV2 {
  const known = Object.entries(card).filter(([, value]) => value !== null);
  return Object.fromEntries(known) as unknown as CardV2;
}
