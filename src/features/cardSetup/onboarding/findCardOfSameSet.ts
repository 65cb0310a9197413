import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { getCardRepository } from '@/database/cards/cardRepository';
import { CardTypeMapper } from '@/utils/cardId';

/** The card that this phone shows the same wallet for: all cards of a set serve it, and it is listed once. */
export const findCardOfSameSet = ({
  cardId,
  accountDigest20,
}: Pick<ConnectedCardInfo, 'cardId' | 'accountDigest20'>): string | undefined =>
  CardTypeMapper.isRoCard(cardId)
    ? getCardRepository()
        .findOnboardedHardwareCards()
        .find(
          other =>
            CardTypeMapper.isRoCard(other.cardId) &&
            other.cardId !== cardId &&
            other.accountDigest20 === accountDigest20,
        )?.cardId
    : undefined;
