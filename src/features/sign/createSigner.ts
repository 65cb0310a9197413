import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { WalletFactory } from '@/chains/walletFactory';
import type { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { findAddressOwner } from '@/services/wallets/addressOwner';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';

/**
 * The wallet that has the request's address. That needn't be the open one: a link can open a page above, on which another
 * wallet is chosen. Addresses that aren't stored belong to the open one.
 */
export function createSigner(coinType: CoinType, { fromAddress }: RawData): Wallet {
  const openCardId = requireCurrentCardId(getStore().getState(), 'createSigner');
  const cards = getCardRepository().findAllOnboarded();
  const open = cards.filter(({ cardId }) => cardId === openCardId);
  const owner = findAddressOwner(fromAddress, open) ?? findAddressOwner(fromAddress, cards);
  return WalletFactory.createWallet(coinType, owner?.cardId ?? openCardId);
}
