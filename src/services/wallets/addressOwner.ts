import { type CardV2, getCardName } from '@/database/cards/cardV2';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { isSameText } from '@/utils/texts';

export interface AddressOwner extends Pick<CardV2, 'cardId'> {
  name: string;
  /** The card was erased, or this phone has lost its keys. */
  isLost: boolean;
}

/**
 * The wallet on this phone that has an address, hidden addresses included. Several may have it: one that can be used
 * comes first. Undefined for an address of a deleted wallet, or of somebody else.
 */
export function findAddressOwner(address: string, cards: readonly CardV2[]): AddressOwner | undefined {
  const owners = getWalletRepository()
    .findCardWalletsByCardIds(
      cards.map(({ cardId }) => cardId),
      {},
    )
    .filter(({ wallets }) =>
      wallets.some(({ addresses }) => addresses.some(own => isSameText(own.address, address))),
    )
    .map(({ cardId }) => cardId);
  const found = cards.filter(({ cardId }) => owners.includes(cardId));
  const card = found.find(({ lostPairing }) => !lostPairing) ?? found[0];
  return (
    card && {
      cardId: card.cardId,
      name: getCardName(card),
      isLost: !!card.lostPairing,
    }
  );
}
