import type { CoinType } from '@/coins/coinType.table';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import type { WalletAddresses } from '@/database/transactions/transactionMapper';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { FetcherError } from '@/services/http/axiosFetcher';
import { isSameText } from '@/utils/texts';
import type { HistoryGap } from './historyGaps';

/** The request to a history source for one wallet. */
export interface HistoryInput {
  coinType: CoinType;
  symbol: string;
  addresses: string[];
  /** Stored items of this coin that aren't mined yet. */
  pendingTxs: HistoryEntity[];
  /** Asks for the page that comes next there, instead of the newest one. */
  gap?: HistoryGap;
}

export type GapInput = HistoryInput & { gap: HistoryGap };

export interface HistoryQuery {
  inputs: HistoryInput[];
  cardId: string;
  /** For a source that has to ask others about the rest, which may be silent: stores each part of its answer at once. */
  store?(part: HistoryEntity[]): void;
}

export interface HistoryDataSource {
  getHistories(query: HistoryQuery): Promise<HistoryEntity[]>;
}

/** What came is stored, but some coins had no answer. */
export class CoinsUnansweredError extends FetcherError {}

export const HistoryServiceMapper = {
  /** The given address of each wallet, or all addresses. Throws for a wallet without addresses. */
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
