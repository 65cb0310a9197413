/** Tezos requests to the maker's backend. */
import * as v from 'valibot';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import {
  getTxParams,
  type Material,
  requireParams,
  type TxParamsResult,
} from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { requireAnswer } from '@/services/http/unanswered';
import { BigNumber } from '@/utils/decimal';
import { amount, type Read } from '@/utils/schema';

/**
 * `v.object` keeps only the keys listed here. The query also asks for `address` and
 * `storageLimit`, but they don't get past this schema; the adapter works out the storage limit by
 * itself.
 */
const xtzTxParams = v.object({
  branch: v.string(),
  /** The sender's next counter (nonce). */
  counter: amount,
  revealed: v.boolean(),
  gasLimit: amount,
});
export type XtzTxParams = Read<typeof xtzTxParams>;

interface Transfer {
  from: string;
  to?: string;
  amount?: string;
}

const SYMBOL = getApiCoinSymbol(CoinType.XTZ);
const FIELDS = '{ branch counter address revealed storageLimit gasLimit }';
const FEE_DECIMALS = 6;

export const TezosAPI = {
  // The other two methods end up here: the reveal status asks for the fee parameters, and those
  // are fetched by this request.
  async queryTransactionParams(arg: Material): Promise<TxParamsResult<XtzTxParams>> {
    console.log('TezosAPI queryTransactionParams arg: ', JSON.stringify(arg));
    try {
      const result = await getTxParams({
        params: xtzTxParams,
        arg,
        apiSymbol: SYMBOL,
        txParamInfoQueryFields: FIELDS,
      });
      console.log('TezosAPI queryTransactionParams result: ', JSON.stringify(result));
      return result;
    } catch (error) {
      // The original error stays reachable as `cause`, while the message says which request
      // failed.
      throw new Error(`TezosAPI queryTransactionParams error:${error}`, { cause: error });
    }
  },

  /** The fee is in XTZ. */
  async queryTxParamInfo(
    txType: TxType,
    { from, to, amount }: Transfer,
  ): Promise<{ fee: string; params: XtzTxParams }> {
    const arg = { cryptoCurrency: SYMBOL, txType, addresses: from, to, amountStr: amount };
    // An empty sender stops here, before any request. `getAddressRevealStatus` never gets this far
    // with one, because it answers true for an empty address.
    if (!from) throw new Error(`TezosAPI getTxParamInfo empty from address:${JSON.stringify(arg)}`);
    const result = await TezosAPI.queryTransactionParams(arg);
    const { value } = requireAnswer(result.fee, 'the fee of Tezos');
    // Six decimals are whole mutez, the smallest unit: 0.0014205 becomes 0.001421. `toFixed` keeps
    // small fees out of exponent notation, which the later conversion to mutez might not read.
    return {
      fee: new BigNumber(value).decimalPlaces(FEE_DECIMALS, BigNumber.ROUND_HALF_UP).toFixed(),
      params: requireParams(result, SYMBOL),
    };
  },

  /** Whether an address has revealed its public key. */
  getAddressRevealStatus: async (from: string): Promise<boolean> =>
    !from ||
    (await TezosAPI.queryTxParamInfo(TxType.reveal, { from, to: from, amount: '0' })).params.revealed,
};
