import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { getCardRepository } from '@/database/cards/cardRepository';
import { CardTypeMapper } from '@/utils/cardId';

/** The card that this phone lists for the same wallet. A set of cards is only listed once. */
export function findCardOfSameSet({
  cardId,
  accountDigest20,
}: Pick<ConnectedCardInfo, 'cardId' | 'accountDigest20'>): string | undefined {
  if (!CardTypeMapper.isRoCard(cardId)) return undefined;
  return getCardRepository()
    .findOnboardedHardwareCards()
    .find(other => {
      // Early versions have stored no more than its beginning.
      const known = other.accountDigest20 || other.accountDigest;
      return (
        CardTypeMapper.isRoCard(other.cardId) &&
        other.cardId !== cardId &&
        !!known &&
        accountDigest20.startsWith(known)
      );
    })?.cardId;
}
