import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { CardTypeMapper } from '@/utils/cardId';
import { isSameText } from '@/utils/texts';

/**
 * The wallet on this phone that has the address a bank account pays to, hidden addresses included. Undefined for an
 * address of an erased wallet, or of somebody else.
 */
export function findDestinationOwner(address: string): string | undefined {
  const cards = getCardRepository().findAllOnboarded();
  const wallets = getWalletRepository().findCardWalletsByCardIds(
    cards.map(({ cardId }) => cardId),
    {},
  );
  const owner = wallets.find(card =>
    card.wallets.some(({ addresses }) => addresses.some(own => isSameText(own.address, address))),
  );
  if (!owner) return undefined;
  const label = cards.find(({ cardId }) => cardId === owner.cardId)?.cardLabel;
  return label || CardTypeMapper.mapFromCardId(owner.cardId);
}
