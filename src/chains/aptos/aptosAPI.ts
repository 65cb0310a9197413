/** Requests to the maker's backend and a public Aptos node. */
import * as v from 'valibot';
import { Config } from '@/platform/config/config';
import { getTxParams } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { AxiosFetcher, unlessMissing } from '@/services/http/axiosFetcher';
import { amount, maybe, type Read, readAnswer } from '@/utils/schema';

const SYMBOL = 'APTOS';

const txParams = v.object({ gas: amount, gasPrice: amount });

const chain = v.object({ chain_id: v.number() });
const account = v.object({ sequence_number: amount, authentication_key: maybe(v.string()) });
const gasPrice = v.object({ gas_estimate: v.fallback(amount, '0') });
/** Without `success` it is pending. */
const transaction = v.object({ success: maybe(v.boolean()) });

const createNode = () =>
  new AxiosFetcher(Config.getAptosNodeUrl(), { headers: { 'Content-Type': 'application/json' } });

async function find<S extends v.GenericSchema>(schema: S, path: string): Promise<Read<S> | undefined> {
  const answer = await unlessMissing(createNode().get(path));
  return answer === undefined ? undefined : readAnswer(schema, answer, "Aptos's node");
}

export const AptosAPI = {
  hello: async () => readAnswer(chain, await createNode().get(''), "Aptos's node"),

  /** In octas for each unit of gas. */
  estimateGasPrice: async () =>
    readAnswer(gasPrice, await createNode().get('estimate_gas_price'), "Aptos's node").gas_estimate,

  getTxParams: (fromAddress: string, toAddress: string, amount: string) =>
    getTxParams({
      params: txParams,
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
  async getAccountInfo(address: string): Promise<{ sequenceNumber: string; authenticationKey?: string }> {
    const found = await find(account, `accounts/${address}`);
    return {
      sequenceNumber: found?.sequence_number ?? '0',
      authenticationKey: found?.authentication_key ?? undefined,
    };
  },

  /** Whether an address is that of a token, a collectible or the like. What is sent to these is usually lost. */
  isObject: async (address: string): Promise<boolean> =>
    (await find(v.unknown(), `accounts/${address}/resource/0x1::object::ObjectCore`)) !== undefined,

  findTransaction: (txId: string) => find(transaction, `transactions/by_hash/${txId}`),
};
