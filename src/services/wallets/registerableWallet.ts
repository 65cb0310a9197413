/*
 * Reduces stored wallets to their coin types and plain address texts, grouped by card.
 */
import type { CoinType } from '@/coins/coinType.table';
import type { WalletDTO } from '@/database/wallets/walletDTO';

interface RegisterableWallet {
  coinType: CoinType;
  addresses: string[];
}

/** The addresses of one card that notifications can be sent for. */
export interface RegisterableWalletEntity {
  cardId: string;
  wallets: RegisterableWallet[];
}

export const RegisterableWalletEntityMapper = {
  mapFromWalletDTO: ({ coinType, addresses }: WalletDTO): RegisterableWallet => ({
    coinType,
    addresses: addresses.map(({ address }) => address),
  }),

  // Nothing is filtered or merged: a card without wallets, or a wallet without addresses, stays in
  // the result with an empty list, and the order is kept.
  mapFromCardWalletsDTO: (cards: { cardId: string; wallets: WalletDTO[] }[]): RegisterableWalletEntity[] =>
    cards.map(({ cardId, wallets }) => ({
      cardId,
      wallets: wallets.map(RegisterableWalletEntityMapper.mapFromWalletDTO),
    })),
};
