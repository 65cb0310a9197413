/** What the coin backend knows that a new transaction needs, and the way out for a signed one. */
import { getApiTokenSymbol, getCoinSymbolForApi } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { createSystemError } from '@/utils/systemError';
import { ask } from './call';
import type { GqlReply } from './endpoint';
import { type GqlDocument, gql } from './gql';
import { GqlErrors, requireData } from './gqlErrors';
import type { TxType } from './txType.table';

/** The transaction that the parameters are for. Absent members are not sent. */
export interface Material {
  /** The backend's symbol of the chain. */
  cryptoCurrency: string;
  txType: TxType;
  /** The senders. */
  addresses: string | string[];
  to?: string | string[];
  /** In coin units. */
  amountStr?: string;
  tokenId?: string | null;
  currencyType?: 'TOKEN' | 'COIN';
  spender?: string;
  feeType?: string;
  txId?: string;
}

/** `Params` are the fields that the caller selected. */
export interface TxParamsResult<Params> {
  cryptoCurrency?: string;
  tokenId?: string | null;
  fee?: { value: string; type: string } | null;
  /** By the backend's symbol, one entry for each sender. */
  txParamInfo: Record<string, { address: string; txParams: Params }[] | undefined>;
}

interface TxParamsData<Params> {
  getTxParams: TxParamsResult<Params>;
}
type TxParamsVariables = { arg: Material };
type TxParamsDocument<Params> = GqlDocument<TxParamsData<Params>, TxParamsVariables>;

/** `fields` is a selection in braces, such as "{ gas gasPrice }". */
const entriesOf = (symbol: string, fields?: string) =>
  `${symbol} { address ${fields ? `txParams ${fields}` : ''} }`;

const paramsWithFee = <Params>(entries: string): TxParamsDocument<Params> =>
  gql`query ($arg: Material) {
  getTxParams(material: $arg) { tokenId fee { value type } txParamInfo { ${entries} } }
}`;

const onlyParams = <Params>(entries: string): TxParamsDocument<Params> =>
  gql`query ($arg: Material) { getTxParams(material: $arg) { txParamInfo { ${entries} } } }`;

export const generateTxParamsQuery = <Params>(symbol: string, fields?: string): TxParamsDocument<Params> =>
  paramsWithFee(entriesOf(symbol, fields));

/** The caller selects all that it wants of an entry. */
export const generateTxParamsQueryForAda = <Params>(symbol: string, fields = ''): TxParamsDocument<Params> =>
  onlyParams(`${symbol} ${fields}`);

/** Outputs that carry an inscription are worth more than their amount: they can be left out. */
export const generateTxParamsQueryForBtc = <Params>(
  excludeInscription: boolean,
  symbol: string,
  fields?: string,
): TxParamsDocument<Params> =>
  paramsWithFee(entriesOf(`${symbol}(excludeInscription:${excludeInscription})`, fields));

export const feeQuerySchema = (): TxParamsDocument<never> =>
  gql`query ($arg: Material) { getTxParams(material: $arg) { cryptoCurrency fee { type value } } }`;

export const utxoQuerySchema = (symbol: string): TxParamsDocument<Utxo[]> =>
  gql`query ($arg: Material) {
  getTxParams(material: $arg) {
    cryptoCurrency
    txParamInfo { ${entriesOf(symbol, '{ amount confirmations scriptPubKey txid vout }')} }
  }
}`;

export const estimateGasQuerySchema = (symbol: string): TxParamsDocument<EstimatedGas> =>
  onlyParams(`${symbol} { txParams { gas gasPrice nonce } }`);

export interface TxParamsQuery {
  arg: Material;
  apiSymbol: string;
  /** The selection under `txParams`, with its braces. */
  txParamInfoQueryFields?: string;
}

function askTxParams<Params>(
  name: string,
  document: TxParamsDocument<Params>,
  arg: Material,
): Promise<TxParamsResult<Params>> {
  return ask({
    name: `${name} >>>`,
    document,
    variables: { arg },
    pick: pickTxParams,
    wrap: error => new Error(`Marovel API - ${name} >>> error:${error}`),
    indent: 2,
  });
}

function pickTxParams<Params>(reply: GqlReply<TxParamsData<Params>>): TxParamsResult<Params> {
  const { getTxParams: found } = requireData(reply);
  if (!found) throw new GqlErrors(reply.errors ?? [{ message: 'The answer holds no parameters.' }]);
  return found;
}

export const getTxParams = <Params>({ arg, apiSymbol, txParamInfoQueryFields }: TxParamsQuery) =>
  askTxParams('getTxParams', generateTxParamsQuery<Params>(apiSymbol, txParamInfoQueryFields), arg);

export const getTxParamsForAda = <Params>({ arg, apiSymbol, txParamInfoQueryFields }: TxParamsQuery) =>
  askTxParams(
    'getTxParamsForAda',
    generateTxParamsQueryForAda<Params>(apiSymbol, txParamInfoQueryFields),
    arg,
  );

export function getTxParamsForBtc<Params>({
  arg,
  apiSymbol,
  txParamInfoQueryFields,
  excludeInscription,
}: TxParamsQuery & { excludeInscription: boolean }): Promise<TxParamsResult<Params>> {
  console.log(`Marovel API - getTxParamsForBtc >>> excludeInscription: ${excludeInscription}`);
  const document = generateTxParamsQueryForBtc<Params>(excludeInscription, apiSymbol, txParamInfoQueryFields);
  return askTxParams('getTxParamsForBtc', document, arg);
}

/** An unspent output. The amount is in coin units. */
export interface Utxo {
  amount: string;
  confirmations: number;
  scriptPubKey: string;
  txid: string;
  vout: number;
}

export interface EstimatedGas {
  gas: string;
  /** In wei. */
  gasPrice: string;
  nonce: string;
}

interface CoinQuery {
  type: TxType;
  coinSymbol: string;
}

/** The parameters of one coin; a failure names the coin and the function. */
function askForCoin<Params, Result>(
  caller: string,
  document: TxParamsDocument<Params>,
  arg: Material,
  take: (result: TxParamsResult<Params>) => Result,
  name = caller,
): Promise<Result> {
  return ask({
    name,
    document,
    variables: { arg },
    pick: reply => take(pickTxParams(reply)),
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

function requireEntries<Params>({ txParamInfo }: TxParamsResult<Params>, symbol: string) {
  const entries = txParamInfo[symbol];
  if (!entries) throw new Error(`The answer holds no parameters of ${symbol}.`);
  return entries;
}

/** The backend tells the fee of 1000 bytes. */
export const queryTransactionFeePerByte = ({ type, coinSymbol }: CoinQuery): Promise<string> =>
  askForCoin(
    'queryTransactionFeePerByte',
    feeQuerySchema(),
    { cryptoCurrency: coinSymbol, txType: type, addresses: [] },
    ({ fee }) => {
      if (!fee) throw new Error(`The answer holds no fee of ${coinSymbol}.`);
      return new BigNumber(fee.value).shiftedBy(-3).toFixed();
    },
  );

/** What all the addresses can spend, the first address's first. */
export const queryUTXO = ({
  type,
  coinSymbol,
  tx: { from, amount },
}: CoinQuery & { tx: { from: string[]; amount?: string } }): Promise<Utxo[]> =>
  askForCoin(
    'queryUTXO',
    utxoQuerySchema(coinSymbol),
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
    {
      cryptoCurrency: coinSymbol,
      tokenId,
      txType: type,
      addresses: [tx.from],
      to: typeof tx.to === 'string' ? [tx.to] : tx.to,
      amountStr: tx.amount,
    },
    result => {
      const [entry] = requireEntries(result, symbol);
      if (!entry) throw new Error(`The answer holds no parameters of ${symbol}.`);
      return entry.txParams;
    },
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

export const sendNormalTransactionSchema = (): GqlDocument<{ sendTx: { txid: string } }, { arg: RawTx }> =>
  gql`mutation sendTx($arg: RawTx!) { sendTx(rawTx: $arg) { txid } }`;

export interface SignedTransaction {
  coinSymbol: string;
  fromAddress: string;
  signedTx: string;
  validatorAddress?: string;
}

/** Hands a signed transaction to its network; answers the transaction's ID. */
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
      return requireData(reply).sendTx.txid;
    },
    separator: ':',
  });
}
