/** For components that need the backend's own record of a transaction. Other code calls `fetchBitcoinTransaction`. */
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { type Read, readAnswer } from '@/utils/schema';
import { TX_DETAIL_QUERY, type TxDetailVariables, transactionDetailAnswer } from './historyQuery';

async function fetchTransactionDetail(
  variables: TxDetailVariables,
): Promise<Read<typeof transactionDetailAnswer>> {
  const { data } = await getCoinGqlClient().queryDataOrThrow({ query: TX_DETAIL_QUERY, variables });
  console.log('useGqlTransactionDetail effect result data=', JSON.stringify(data));
  return readAnswer(transactionDetailAnswer, data, 'useGqlTransactionDetail');
}

/** Returns the function that fetches one Bitcoin transaction. */
export const useGqlTransactionDetail = () => fetchTransactionDetail;
