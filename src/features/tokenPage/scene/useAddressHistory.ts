import { useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { LiveQuery, useLiveQuery } from '@/database/liveQuery';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { getTransactionService, type TransactionQueryFilter } from '@/services/history/transactionService';
import { useCardIdV2 } from '@/state/currentCard';
import { useTask } from '@/utils/hooks/useTask';

const PAGE_SIZE = 50;

const histories = new LiveQuery<TransactionQueryFilter, HistoryEntity>(
  'useAddressHistory',
  filter => (filter.cardId ? getTransactionService().queryTxsByFilter(filter) : []),
  listener => getTransactionService().subscribe(listener),
);

/** What came to and went from one address, the newest first, as the phone knows it. */
export function useAddressHistory(coinType: CoinType, address: string) {
  const cardId = useCardIdV2() ?? '';
  const [limit, setLimit] = useState(PAGE_SIZE);
  // Hidden ones too: the address may be hidden while its page is open.
  const filter = { cardId, coinTypes: [coinType], address, includeHiddenAddress: true };
  const data = useLiveQuery(histories, { ...filter, limit });
  const { fetch, loading, error } = useTask(() => getTransactionService().fetchTxs(filter), {
    loading: true,
  });
  return {
    data,
    fetch,
    loading,
    error,
    loadMore: () => {
      if (data.length >= limit) setLimit(limit + PAGE_SIZE);
    },
  };
}
