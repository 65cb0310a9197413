/** Requests to the maker's backend and a public Aptos node. */
import { Config } from '@/platform/config/config';
import { getTxParams } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { AxiosFetcher, unlessMissing } from '@/services/http/axiosFetcher';

const SYMBOL = 'APTOS';

interface TxParams {
  gas: string;
  gasPrice: string;
}

interface Account {
  sequence_number: string;
}

interface Transaction {
  /** Absent while it is pending. */
  success?: boolean;
}

const createNode = () =>
  new AxiosFetcher(Config.getAptosNodeUrl(), { headers: { 'Content-Type': 'application/json' } });

const find = <T>(path: string): Promise<T | undefined> => unlessMissing(createNode().get<T>(path));

export const AptosAPI = {
  hello: (): Promise<{ chain_id: number }> => createNode().get(''),

  getTxParams: (fromAddress: string, toAddress: string, amount: string) =>
    getTxParams<TxParams>({
      arg: {
        cryptoCurrency: SYMBOL,
        txType: TxType.transfer,
        addresses: [fromAddress],
        to: [toAddress],
        amountStr: amount,
      },
      apiSymbol: SYMBOL,
      txParamInfoQueryFields: '{ gas gasPrice }',
    }),

  /** Accounts that don't exist yet have the sequence number 0. */
  async getAccountInfo(address: string): Promise<{ sequenceNumber: string }> {
    const account = await find<Account>(`accounts/${address}`);
    return { sequenceNumber: account?.sequence_number ?? '0' };
  },

  findTransaction: (txId: string): Promise<Transaction | undefined> => find(`transactions/by_hash/${txId}`),
};
