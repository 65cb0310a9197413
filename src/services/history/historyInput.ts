import type { CoinType } from '@/coins/coinType.table';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import type { WalletAddresses } from '@/database/transactions/transactionMapper';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { isSameText } from '@/utils/texts';

/** What is asked of a history source for one wallet. */
export interface HistoryInput {
  coinType: CoinType;
  symbol: string;
  addresses: string[];
  /** The stored items of this coin that no block holds yet. */
  pendingTxs: HistoryEntity[];
}

export interface HistoryDataSource {
  getHistories(query: { inputs: HistoryInput[]; cardId: string }): Promise<HistoryEntity[]>;
}

export const HistoryServiceMapper = {
  /** Only the given address of each wallet, or all of them. A wallet without any is an error. */
  mapFilteredWalletDTOs: (wallets: WalletDTO[], address?: string): WalletAddresses[] =>
    wallets.map(({ coinType, addresses }) => {
      const wanted = addresses
        .map(entity => entity.address)
        .filter(candidate => !address || isSameText(candidate, address));
      if (wanted.length) return { coinType, addresses: wanted };
      throw new Error('HistoryServiceMapper.mapFilteredWalletDTOs >>> addresses are not found.');
    }),

  mapHistoryInputs: (wallets: WalletDTO[], pendingTxs: HistoryEntity[]): HistoryInput[] =>
    wallets.map(({ coinType, symbol, addresses }) => ({
      coinType,
      symbol,
      addresses: addresses.map(({ address }) => address),
      pendingTxs: pendingTxs.filter(tx => isSameText(tx.coinType, coinType)),
    })),
};
