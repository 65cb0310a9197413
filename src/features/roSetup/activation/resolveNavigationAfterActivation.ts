import { getNewSeVersion } from 'card/services/cardModels';
import { PrimaryBackupCardType, type SetupRoInfo } from '@/state/setup';
import { CardType } from '@/utils/cardId';

type BySlot<T> = Partial<Record<PrimaryBackupCardType, T>>;

/** A card whose firmware is older than the one in this build. */
export interface OutdatedCard {
  cardId: string;
  seVersion: number;
}

/** The slots of a set, in the order in which they are filled. */
const SLOTS: readonly PrimaryBackupCardType[] = [
  PrimaryBackupCardType.Primary,
  PrimaryBackupCardType.Backup1,
  PrimaryBackupCardType.Backup2,
];

export const getOutdatedRoCards = (cards: readonly OutdatedCard[]): OutdatedCard[] =>
  cards.filter(({ seVersion }) => seVersion < getNewSeVersion(CardType.RO));

interface Activation {
  creationOrRecovery: SetupRoInfo['creationOrRecovery'];
  activatedCardIdMap: BySlot<string>;
  activatedCardSeVersionMap: BySlot<number>;
}

type RouteAfterActivation =
  { type: 'createPassword' } | { type: 'firmwareUpdateList'; cards: OutdatedCard[] };

/** Only new wallets require the update. In a recovery, users may need their coins urgently. */
export function resolveNavigationAfterActivation({
  creationOrRecovery,
  activatedCardIdMap,
  activatedCardSeVersionMap,
}: Activation): RouteAfterActivation {
  if (creationOrRecovery !== 'creation') return { type: 'createPassword' };
  const known = SLOTS.flatMap(slot => {
    const cardId = activatedCardIdMap[slot];
    const seVersion = activatedCardSeVersionMap[slot];
    return cardId && seVersion !== undefined ? [{ cardId, seVersion }] : [];
  });
  const cards = getOutdatedRoCards(known);
  return cards.length ? { type: 'firmwareUpdateList', cards } : { type: 'createPassword' };
}
