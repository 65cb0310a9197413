/** Fetches what a new transaction needs from the coin backend, and broadcasts signed ones. */
import * as v from 'valibot';
import { getApiTokenSymbol, getCoinSymbolForApi } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { requireAnswer } from '@/services/http/unanswered';
import { BigNumber } from '@/utils/decimal';
import { amount, figure, id, maybe, type Read, readAnswer } from '@/utils/schema';
import { createSystemError } from '@/utils/systemError';
import { ask } from './call';
import type { GqlReply } from './endpoint';
import { type GqlDocument, gql } from './gql';
import { GqlErrors, requireData } from './gqlErrors';
import type { TxType } from './txType.table';

/** The transaction that the parameters are for. Undefined fields aren't sent. */
export interface Material {
  /** The backend's symbol of the chain. */
  cryptoCurrency: string;
  txType: TxType;
  /** The senders. */
  addresses: string | string[];
  to?: string | string[];
  /** In coin units. */
  amountStr?: string;
  /** The same: Polkadot, Kusama and Crypto.org take a number. */
  amount?: number;
  tokenId?: string | null;
  currencyType?: 'TOKEN' | 'COIN';
  spender?: string;
  feeType?: string;
  txId?: string;
}

type Schema<Output> = v.GenericSchema<unknown, Output>;

/**
 * The response; `params` reads the selected fields. A transaction depends on all of them, so one unreadable field fails
 * the request.
 */
const answerOf = <Params>(params: Schema<Params>) =>
  v.object({
    cryptoCurrency: maybe(v.string()),
    tokenId: maybe(v.string()),
    /** The backend sends a fee without a value for coins that have no price there. */
    fee: maybe(v.object({ value: amount, type: maybe(v.string()) })),
    /** By the backend's symbol, one entry per sender. */
    txParamInfo: v.optional(
      v.record(v.string(), v.nullish(v.array(v.object({ address: maybe(v.string()), txParams: params })))),
      {},
    ),
  });

export type TxParamsResult<Params> = Read<ReturnType<typeof answerOf<Params>>>;

type TxParamsDocument = GqlDocument<{ arg: Material }>;

/** `fields` is a selection in braces, such as "{ gas gasPrice }". */
const entriesOf = (symbol: string, fields?: string) =>
  `${symbol} { address ${fields ? `txParams ${fields}` : ''} }`;

const paramsWithFee = (entries: string): TxParamsDocument =>
  gql`query ($arg: Material) {
  getTxParams(material: $arg) { tokenId fee { value type } txParamInfo { ${entries} } }
}`;

const onlyParams = (entries: string): TxParamsDocument =>
  gql`query ($arg: Material) { getTxParams(material: $arg) { txParamInfo { ${entries} } } }`;

export const generateTxParamsQuery = (symbol: string, fields?: string): TxParamsDocument =>
  paramsWithFee(entriesOf(symbol, fields));

/** The caller selects every field of an entry. */
export const generateTxParamsQueryForAda = (symbol: string, fields = ''): TxParamsDocument =>
  onlyParams(`${symbol} ${fields}`);

/** Outputs with an inscription are worth more than their amount, so they can be excluded. */
export const generateTxParamsQueryForBtc = (
  excludeInscription: boolean,
  symbol: string,
  fields?: string,
): TxParamsDocument =>
  paramsWithFee(entriesOf(`${symbol}(excludeInscription:${excludeInscription})`, fields));

export const feeQuerySchema = (): TxParamsDocument =>
  gql`query ($arg: Material) { getTxParams(material: $arg) { cryptoCurrency fee { type value } } }`;

export const utxoQuerySchema = (symbol: string): TxParamsDocument =>
  gql`query ($arg: Material) {
  getTxParams(material: $arg) {
    cryptoCurrency
    txParamInfo { ${entriesOf(symbol, '{ amount confirmations scriptPubKey txid vout }')} }
  }
}`;

export const estimateGasQuerySchema = (symbol: string): TxParamsDocument =>
  onlyParams(`${symbol} { txParams { gas gasPrice nonce } }`);

export interface TxParamsQuery<Params> {
  /** Reads the selected fields. */
  params: Schema<Params>;
  arg: Material;
  apiSymbol: string;
  /** The selection under `txParams`, with its braces. */
  txParamInfoQueryFields?: string;
}

function askTxParams<Params>(
  name: string,
  document: TxParamsDocument,
  { arg, params }: TxParamsQuery<Params>,
): Promise<TxParamsResult<Params>> {
  return ask({
    name: `${name} >>>`,
    document,
    variables: { arg },
    pick: reply => pickTxParams(reply, params),
    wrap: error => new Error(`Marovel API - ${name} >>> error:${error}`, { cause: error }),
    indent: 2,
  });
}

/** A list that failed comes as null, too. It must not be taken for an empty one. */
const hasLostList = ({ data, errors }: GqlReply): boolean =>
  !!errors?.some(({ path = [] }) =>
    ['txParams', 'utxos'].some(name => {
      const place = path.slice(0, path.indexOf(name) + 1);
      const value = place.reduce<unknown>((at, key) => (at as Record<string, unknown> | null)?.[key], data);
      return place.length > 0 && !value;
    }),
  );

function pickTxParams<Params>(reply: GqlReply, params: Schema<Params>): TxParamsResult<Params> {
  if (hasLostList(reply)) throw new GqlErrors(reply.errors ?? []);
  const { getTxParams: found } = readAnswer(
    v.object({ getTxParams: v.nullish(answerOf(params)) }),
    requireData(reply),
    'getTxParams',
  );
  return requireAnswer(found ?? undefined, 'the parameters of a transaction');
}

export const getTxParams = <Params>(query: TxParamsQuery<Params>) =>
  askTxParams('getTxParams', generateTxParamsQuery(query.apiSymbol, query.txParamInfoQueryFields), query);

export const getTxParamsForAda = <Params>(query: TxParamsQuery<Params>) =>
  askTxParams(
    'getTxParamsForAda',
    generateTxParamsQueryForAda(query.apiSymbol, query.txParamInfoQueryFields),
    query,
  );

export function getTxParamsForBtc<Params>({
  excludeInscription,
  ...query
}: TxParamsQuery<Params> & { excludeInscription: boolean }): Promise<TxParamsResult<Params>> {
  console.log(`Marovel API - getTxParamsForBtc >>> excludeInscription: ${excludeInscription}`);
  const { apiSymbol, txParamInfoQueryFields } = query;
  const document = generateTxParamsQueryForBtc(excludeInscription, apiSymbol, txParamInfoQueryFields);
  return askTxParams('getTxParamsForBtc', document, query);
}

/** An unspent output. The amount is in coin units. */
const utxo = v.object({
  amount,
  confirmations: v.fallback(figure, 1),
  scriptPubKey: v.string(),
  txid: v.string(),
  vout: v.pipe(figure, v.integer(), v.minValue(0)),
});
export type Utxo = Read<typeof utxo>;
/** Null if an address has none. */
export const utxos = v.nullish(v.array(utxo), []);

/** The gas price is in wei. Without a recipient, there is only a nonce. */
const estimatedGas = v.object({ gas: maybe(amount), gasPrice: maybe(amount), nonce: id });
export type EstimatedGas = Read<typeof estimatedGas>;

interface CoinQuery {
  type: TxType;
  coinSymbol: string;
}

/** The parameters for one coin. Errors name the coin and the function. */
function askForCoin<Params, Result>(
  caller: string,
  document: TxParamsDocument,
  params: Schema<Params>,
  arg: Material,
  take: (result: TxParamsResult<Params>) => Result,
  name = caller,
): Promise<Result> {
  return ask({
    name,
    document,
    variables: { arg },
    pick: reply => take(pickTxParams(reply, params)),
    wrap: error =>
      createSystemError({
        domainCode: `coinSymbol: ${arg.cryptoCurrency}`,
        stateCode: '100',
        error,
        path: document,
        caller,
      }),
    separator: ':',
  });
}

/** One entry for each sender. There are none if the backend couldn't reach the chain. */
export const requireEntries = <Params>({ txParamInfo }: TxParamsResult<Params>, symbol: string) =>
  requireAnswer(txParamInfo[symbol] ?? undefined, `the parameters of ${symbol}`);

/** Those of the first sender. */
export const requireParams = <Params>(result: TxParamsResult<Params>, symbol: string): Params =>
  requireAnswer(requireEntries(result, symbol)[0], `the parameters of ${symbol}`).txParams;

/** The backend returns the fee for 1000 bytes. */
export const queryTransactionFeePerByte = ({ type, coinSymbol }: CoinQuery): Promise<string> =>
  askForCoin(
    'queryTransactionFeePerByte',
    feeQuerySchema(),
    v.optional(v.unknown()),
    { cryptoCurrency: coinSymbol, txType: type, addresses: [] },
    ({ fee }) => {
      const { value } = requireAnswer(fee, `the fee of ${coinSymbol}`);
      return new BigNumber(value).shiftedBy(-3).toFixed();
    },
  );

/** The unspent outputs of all addresses, in the order of the addresses. */
export const queryUTXO = ({
  type,
  coinSymbol,
  tx: { from, amount },
}: CoinQuery & { tx: { from: string[]; amount?: string } }): Promise<Utxo[]> =>
  askForCoin(
    'queryUTXO',
    utxoQuerySchema(coinSymbol),
    utxos,
    { cryptoCurrency: coinSymbol, txType: type, addresses: from, amountStr: amount },
    result => requireEntries(result, coinSymbol).flatMap(({ txParams }) => txParams),
  );

export interface GasQuery extends CoinQuery {
  tx: { from: string; to?: string | string[]; amount?: string };
  coinType: CoinType;
}

export async function queryEstimatedGas({ type, tx, coinSymbol, coinType }: GasQuery): Promise<EstimatedGas> {
  const [prefix = '', tokenId = null] = coinType.split(':');
  const symbol = tokenId === null ? getCoinSymbolForApi(coinType) : getApiTokenSymbol(prefix);
  if (!symbol) throw new Error(`queryType can not empty, params: coinType = ${coinType}`);
  return askForCoin(
    'queryEstimatedGas',
    estimateGasQuerySchema(symbol),
    estimatedGas,
    {
      cryptoCurrency: coinSymbol,
      tokenId,
      txType: type,
      addresses: [tx.from],
      to: typeof tx.to === 'string' ? [tx.to] : tx.to,
      amountStr: tx.amount,
    },
    result => requireParams(result, symbol),
    'getEstimatedGas',
  );
}

export interface RawTx {
  coin: string;
  address: string;
  /** The signed transaction. */
  hex: string;
  delegation?: { validator: string };
}

export const sendNormalTransactionSchema = (): GqlDocument<{ arg: RawTx }> =>
  gql`mutation sendTx($arg: RawTx!) { sendTx(rawTx: $arg) { txid } }`;

const sentAnswer = v.object({ sendTx: v.object({ txid: v.string() }) });

export interface SignedTransaction {
  coinSymbol: string;
  fromAddress: string;
  signedTx: string;
  validatorAddress?: string;
}

/** Broadcasts a signed transaction and returns its ID. */
export function sendTransaction({
  coinSymbol,
  fromAddress,
  signedTx,
  validatorAddress,
}: SignedTransaction): Promise<string> {
  const delegation = validatorAddress ? { delegation: { validator: validatorAddress } } : {};
  return ask({
    name: 'Send transaction',
    document: sendNormalTransactionSchema(),
    variables: { arg: { coin: coinSymbol, address: fromAddress, hex: signedTx, ...delegation } },
    pick(reply) {
      if (reply.errors?.length) throw new GqlErrors(reply.errors, ', ');
      return readAnswer(sentAnswer, requireData(reply), 'sendTx').sendTx.txid;
    },
    separator: ':',
  });
}
