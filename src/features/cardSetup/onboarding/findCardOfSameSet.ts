import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { getCardRepository } from '@/database/cards/cardRepository';
import { isSameSeed } from '@/utils/accountDigest';
import { CardTypeMapper } from '@/utils/cardId';

/** The card that this phone lists for the same wallet. A set of cards is only listed once. */
export function findCardOfSameSet({
  cardId,
  ...seed
}: Pick<ConnectedCardInfo, 'cardId' | 'accountDigest20'>): string | undefined {
  if (!CardTypeMapper.isRoCard(cardId)) return undefined;
  return getCardRepository()
    .findOnboardedHardwareCards()
    .find(
      other => CardTypeMapper.isRoCard(other.cardId) && other.cardId !== cardId && isSameSeed(other, seed),
    )?.cardId;
}
