import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { TX_DETAIL_QUERY, type TxDetailData, type TxDetailVariables } from './historyQuery';

async function fetchTransactionDetail(variables: TxDetailVariables): Promise<TxDetailData> {
  const { data } = await getCoinGqlClient().queryDataOrThrow({ query: TX_DETAIL_QUERY, variables });
  console.log('useGqlTransactionDetail effect result data=', JSON.stringify(data));
  return data;
}

/** Gives the function that asks for one Bitcoin transaction. */
export const useGqlTransactionDetail = () => fetchTransactionDetail;
