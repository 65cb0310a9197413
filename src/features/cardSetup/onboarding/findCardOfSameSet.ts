import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { getCardRepository } from '@/database/cards/cardRepository';
import { CardTypeMapper } from '@/utils/cardId';

/** The card that this phone lists for the same wallet. A set of cards is only listed once. */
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
