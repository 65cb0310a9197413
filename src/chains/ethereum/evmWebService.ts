/**
 * Gas, gas price, nonce and allowance of EVM chains from the maker's backend. The wallet's own transactions use the
 * chain's node instead.
 */
import * as v from 'valibot';
import { getApiCoinSymbol, getApiTokenSymbol, getCoinSymbolForApi } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { EvmChainId } from '@/coins/evmChains.table';
import { gweiToWei, weiToGwei } from '@/coins/units';
import {
  getTxParams,
  type Material,
  sendTransaction,
  type TxParamsQuery,
} from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { requireAnswer } from '@/services/http/unanswered';
import { BigNumber } from '@/utils/decimal';
import { ObjectUtils } from '@/utils/objects';
import { amount, id, maybe, type Read } from '@/utils/schema';
import { ethersProviderFactory } from './provider';

export interface TxParamsInput {
  txType: TxType;
  from: string;
  to?: string;
  amount?: string;
  spender?: string;
}

/**
 * If only the allowance was queried, `gas` is '0', which then means that nobody asked, not that
 * the call is free.
 */
export interface EvmTxParams {
  /** A whole number. */
  gas: string;
  /** In gwei. */
  gasPrice: string;
  nonce?: string;
  allowance?: string;
}

export interface OETHTxParams extends EvmTxParams {
  nonce: string;
  layer1Fee: { fee: string; gas: string; gasPrice: string };
}

type Numeric = string | number;

/**
 * All fields may be missing, because each query names only some of them. What a chain can't do
 * without is checked after the reply has been read.
 */
const answer = v.object({
  gas: maybe(amount),
  gasPrice: maybe(amount),
  nonce: maybe(id),
  allowance: maybe(amount),
  layer1Fee: maybe(v.object({ fee: amount, gas: amount, gasPrice: amount })),
});
type Answer = Read<typeof answer>;

export const EvmCompatibleTxParamsSchema = '{ gas gasPrice nonce }';
export const OETHTxParamsSchema = '{ gas gasPrice nonce layer1Fee { fee gas gasPrice } }';
const ALLOWANCE_SCHEMA = '{ allowance }';

/**
 * Compares with null and undefined instead of testing for truthiness, so that 0 becomes '0'.
 */
const toText = (value?: Numeric | null) =>
  value === null || value === undefined ? undefined : String(value);

/**
 * The backend may send fractions: 52000.01 becomes 52001. Rounding down could leave the call short
 * of gas.
 */
const roundUp = (gas: Numeric) => new BigNumber(gas).toFixed(0, BigNumber.ROUND_CEIL);

/** The parameters for one coin or token. The coin type's part before ":" is the chain, the rest the token. */
export abstract class GetTxParams<Params extends EvmTxParams = EvmTxParams> {
  constructor(
    private readonly coinType: CoinType,
    private readonly schema: string,
  ) {}

  abstract execute(input: TxParamsInput): Promise<Params>;

  private get mainPart(): string {
    return this.coinType.split(':', 1)[0] ?? '';
  }

  get cryptoCurrency(): string {
    const message = `EvmTxParams.cryptoCurrency not found, coinType: ${this.coinType}}`;
    return ObjectUtils.checkNotNull(getCoinSymbolForApi(this.mainPart), message);
  }

  /**
   * Undefined for a main coin, which has no ":". `apiSymbol` relies on this to tell coins from
   * tokens.
   */
  get tokenId(): string | undefined {
    return this.coinType.split(':')[1];
  }

  /** The name in the backend's response. */
  get apiSymbol(): string {
    const message = `EvmTxParams.apiSymbol not found, coinType: ${this.coinType}}`;
    if (this.tokenId === undefined) return this.cryptoCurrency;
    return ObjectUtils.checkNotNull(getApiTokenSymbol(this.mainPart), message);
  }

  /**
   * `params` is the schema for the reply, not a part of the question. The fields in `schema`
   * should be ones that `answer` knows, or they can't be read from the result.
   */
  getQuery({ from, to, amount, txType, spender }: TxParamsInput): TxParamsQuery<Answer> {
    const { cryptoCurrency, tokenId, apiSymbol } = this;
    const arg: Material = {
      cryptoCurrency,
      addresses: from,
      to,
      amountStr: amount,
      txType,
      tokenId,
      spender,
    };
    return { arg, apiSymbol, txParamInfoQueryFields: this.schema, params: answer };
  }

  protected async ask(input: TxParamsInput): Promise<Answer> {
    // The schema is split off so that the error message below contains only the question.
    const { params, ...query } = this.getQuery(input);
    const { txParamInfo } = await getTxParams({ ...query, params });
    const name = `GetEvmTxParams.execute txParam not found. query: ${JSON.stringify(query)}`;
    // One address is asked about, so the first entry is the answer. A missing symbol and an empty
    // list both end in the error for an unanswered request.
    return requireAnswer(txParamInfo[query.apiSymbol]?.[0], name).txParams;
  }
}

export class EvmGetTxParams extends GetTxParams {
  /**
   * Missing gas and price become '0', while a missing nonce or allowance stays undefined, so
   * callers can tell it from a real 0.
   */
  async execute(input: TxParamsInput): Promise<EvmTxParams> {
    const { gas, gasPrice, nonce, allowance } = await this.ask(input);
    return {
      gas: roundUp(gas || '0'),
      gasPrice: weiToGwei(gasPrice || '0'),
      nonce: toText(nonce),
      allowance: toText(allowance),
    };
  }
}

/** On Optimism, the fee includes a part for the parent chain. */
export class OETHGetTxParams extends GetTxParams<OETHTxParams> {
  /**
   * Unlike `EvmGetTxParams`, this fills no gaps: a fee without one of its parts would look too
   * low. A value of 0 is accepted, only null and undefined are refused.
   */
  async execute(input: TxParamsInput): Promise<OETHTxParams> {
    const { gas, gasPrice, nonce, layer1Fee } = await this.ask(input);
    const require = <T>(value: T, name: string) =>
      ObjectUtils.checkNotNil(value, `OETHGetTxParams.execute ${name} not found`);
    const layer1 = require(layer1Fee, 'layer1Fee');
    return {
      gas: roundUp(require(gas, 'gas')),
      gasPrice: weiToGwei(require(gasPrice, 'gasPrice')),
      nonce: String(require(nonce, 'nonce')),
      layer1Fee: {
        fee: String(layer1.fee),
        gas: String(layer1.gas),
        gasPrice: weiToGwei(layer1.gasPrice),
      },
    };
  }
}

/**
 * The chain ID decides, not the coin type. A schema passed for Optimism must still request all
 * fields that `OETHGetTxParams` requires.
 */
export const createGetTxParams = (
  chainId: number,
  coinType: CoinType,
  schema?: string,
): EvmGetTxParams | OETHGetTxParams =>
  chainId === EvmChainId.OPTIMISM_MAINNET
    ? new OETHGetTxParams(coinType, schema ?? OETHTxParamsSchema)
    : new EvmGetTxParams(coinType, schema ?? EvmCompatibleTxParamsSchema);

/** Nothing is cached: every call is a new request. */
export class EvmWebService {
  constructor(private readonly chainId: number) {}

  /**
   * An arrow function, so it keeps its `this` when it is passed on as a callback.
   */
  getTxParams = (coinType: CoinType, input: TxParamsInput): Promise<EvmTxParams | OETHTxParams> =>
    createGetTxParams(this.chainId, coinType).execute(input);

  /** In wei. */
  async getGasPrice(coinType: CoinType, from: string): Promise<string> {
    // The parameters carry the price in gwei, so it is turned back: 1.5 becomes 1500000000. If the
    // backend sends no price, the result is zero, not an error.
    return gweiToWei((await this.getTxParams(coinType, { from, txType: TxType.transfer })).gasPrice);
  }

  /** How many of the sender's tokens the spender may take, in the smallest unit. The same query on all chains. */
  async getAllowance(coinType: CoinType, from: string, spender: string): Promise<string> {
    // Made directly and not by `createGetTxParams`, whose Optimism reader would reject a reply
    // that holds only an allowance.
    const reader = new EvmGetTxParams(coinType, ALLOWANCE_SCHEMA);
    const { allowance } = await reader.execute({ from, txType: TxType.transfer, spender });
    // An allowance of '0' is a valid result. Only a missing one is an error, as it doesn't show
    // that an approval is needed.
    return ObjectUtils.checkNotNil(allowance, 'EvmWebService.getAllowance >>> no allowance');
  }

  /** Without "0x". */
  async getNonceInHexString(_coinType: CoinType, address: string): Promise<string> {
    // Asks the chain's node, not the backend. A count of 255 gives 'ff'.
    return (await ethersProviderFactory(this.chainId).getTransactionCount(address)).toString(16);
  }

  /**
   * Static, as the coin type alone selects the chain here. The transaction must already be signed.
   */
  static sendTransaction(coinType: CoinType, fromAddress: string, signedTx: string): Promise<string> {
    return sendTransaction({ coinSymbol: getApiCoinSymbol(coinType), fromAddress, signedTx });
  }
}
