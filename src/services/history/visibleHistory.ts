/** The history of visible addresses. A coin whose addresses are all hidden has none. */
import { LiveQuery } from '@/database/liveQuery';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { isSameText } from '@/utils/texts';
import {
  getTransactionService,
  type TransactionFetchFilter,
  type TransactionQueryFilter,
} from './transactionService';

/** Where the time of a card's last complete refresh is stored. */
export const refreshedAtKey = (cardId: string): string => `history.refreshedAt.${cardId}`;

/** Undefined if no wallet matches the filter. */
function withAddresses<Filter extends TransactionFetchFilter>(filter: Filter): Filter | undefined {
  if (!filter.cardId) return undefined;
  const coinTypes = getTransactionService()
    .queryWalletsByFilter(filter)
    .filter(({ addresses }) =>
      filter.address
        ? addresses.some(({ address }) => isSameText(address, filter.address ?? ''))
        : addresses.length > 0,
    )
    .map(({ coinType }) => coinType);
  return coinTypes.length ? { ...filter, coinTypes } : undefined;
}

export function queryVisibleTxs(filter: TransactionQueryFilter): HistoryEntity[] {
  const visible = withAddresses(filter);
  return visible ? getTransactionService().queryTxsByFilter(visible) : [];
}

export const visibleTxs = new LiveQuery<TransactionQueryFilter, HistoryEntity>(
  'visibleTxs',
  queryVisibleTxs,
  listener => getTransactionService().subscribe(listener),
);

export async function fetchVisibleTxs(filter: TransactionFetchFilter): Promise<void> {
  const visible = withAddresses(filter);
  if (visible) await getTransactionService().fetchTxs(visible);
}
