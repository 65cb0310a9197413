/*
 * Asks the backend for what a Cosmos transaction needs besides its amount: account number,
 * sequence, gas and fee. A query becomes a request whose shape depends on the chain, and the
 * answer is read with the schema below. Callers take either the plain parameters or the variant
 * that raises the fee and reports the unraised one beside it.
 */
import * as v from 'valibot';
import { getTokenIdForApi } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { getTxParams, type Material, requireParams } from '@/services/backend/transactionParameters';
import type { TxType } from '@/services/backend/txType.table';
import { BigNumber } from '@/utils/decimal';
import { amount, type Read } from '@/utils/schema';
import { messageOf } from '@/utils/texts';
import { CosmosEcosystemDecimals, CosmosEcosystemMember } from './members';

const txParams = v.object({
  accountNumber: amount,
  sequence: amount,
  gas: amount,
  feeInfo: v.object({ value: amount }),
});
type TxParams = Read<typeof txParams>;

export interface ParamsQuery {
  txType: string;
  fromAddress: string;
  toAddress: string;
  amount: string;
  tokenCoinType?: CoinType;
  feeCoinType?: CoinType;
}

/** A margin, because the gas price may rise before the transaction is in a block. */
const FEE_MARGIN = 1.05;
const FEE_DECIMALS = 6;

/** Transaction parameters of a Cosmos chain, from the backend. */
export class CosmosWebService {
  constructor(private readonly coin: CosmosEcosystemMember) {}

  #toMaterial(query: ParamsQuery): Material {
    const { txType, fromAddress, toAddress, amount, tokenCoinType, feeCoinType } = query;
    const transfer = {
      cryptoCurrency: this.coin,
      txType: txType as TxType,
      addresses: [fromAddress],
      to: [toAddress],
    };
    // CRO_ORG gets its amount as a number and has no fields for currency, token or fee coin.
    if (this.coin === CosmosEcosystemMember.CRO_ORG) return { ...transfer, amount: Number(amount) };
    // Gives empty text both for a missing coin type and for one without an ID, so the request has
    // no undefined IDs.
    const idOf = (coinType?: CoinType) => (coinType && getTokenIdForApi(coinType)) || '';
    const tokenId = idOf(tokenCoinType);
    // The length of the ID decides: empty or up to 4 characters means COIN, 5 or more means TOKEN.
    const currencyType = tokenId.length > 4 ? 'TOKEN' : 'COIN';
    return { ...transfer, amountStr: amount, currencyType, tokenId, feeType: idOf(feeCoinType) };
  }

  async getTransactionParams(query: ParamsQuery): Promise<TxParams> {
    try {
      const result = await getTxParams({
        params: txParams,
        arg: this.#toMaterial(query),
        apiSymbol: this.coin,
        txParamInfoQueryFields: '{ accountNumber sequence gas feeInfo { value } }',
      });
      // Stays inside the try block, so that an error thrown here gets the same prefix and cause as
      // a failed request.
      return requireParams(result, this.coin);
    } catch (error) {
      throw new Error(`/Terra queryTransactionParams error:${messageOf(error)}`, { cause: error });
    }
  }

  async getTransactionParamsWithMutiplier(query: ParamsQuery) {
    const params = await this.getTransactionParams(query);
    // Crypto.org has 8 decimals, but its fee has 6.
    const places = Math.min(CosmosEcosystemDecimals[this.coin], FEE_DECIMALS);
    // With 6 places, 0.005 becomes 0.00525, and 0.0000015 becomes 0.000001575, which is rounded to
    // 0.000002. The text comes from toFixed, because toString may write small values with an
    // exponent.
    const value = new BigNumber(params.feeInfo.value)
      .times(FEE_MARGIN)
      .decimalPlaces(places, BigNumber.ROUND_HALF_UP);
    return { ...params, feeInfo: { value: value.toFixed(), leastValue: params.feeInfo.value } };
  }
}
