import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { CardTypeMapper } from '@/utils/cardId';
import { isSameText } from '@/utils/texts';

/**
 * Which wallet of this phone has the address that a bank account pays to, hidden addresses included. Nothing for one
 * that nobody here has the keys of: of a wallet that was erased, or of somebody else.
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
