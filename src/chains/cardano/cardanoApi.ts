/** Cardano requests to the maker's backend. */
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { getTxParamsForAda, requireParams } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { figure, maybe, amount as units } from '@/utils/schema';
import { AdaDataType, type AdaFeeInfo, type AdaTokenAmount, type AdaUtxo } from './adaRawData';

export interface AdaQuery {
  fromAddress: string;
  toAddress: string;
  /** In coin units; absent if nothing is paid. */
  amount?: string;
}

/**
 * Every field may be missing or null, so a reader must cope with a token whose decimals are
 * unknown.
 */
export interface AssetMetadata {
  decimals?: number | null;
  symbol?: string | null;
  tokenName?: string | null;
}

export interface AdaUtxoWithMetadata extends AdaUtxo {
  tokens?: (AdaTokenAmount & AssetMetadata)[];
}

/** The backend's names for transaction types. */
const TX_TYPES: Record<AdaDataType, TxType> = {
  [AdaDataType.transfer]: TxType.transfer,
  [AdaDataType.message]: TxType.transfer,
  [AdaDataType.delegate]: TxType.delegate,
  [AdaDataType.register]: TxType.delegate,
  [AdaDataType.registerAndDelegate]: TxType.delegate,
  [AdaDataType.deregister]: TxType.undelegate,
  [AdaDataType.withdraw]: TxType.withdraw,
  [AdaDataType.alwaysAbstain]: TxType.vote,
};

/**
 * A missing or unknown data type counts as a transfer. Several types share one name: `register`,
 * `delegate` and `registerAndDelegate` all become `TxType.delegate`.
 */
export const getTxType = (dataType?: string): TxType => TX_TYPES[dataType as AdaDataType] ?? TxType.transfer;

/**
 * Sends one query and has `params` check the reply. `fields` is the selection put inside
 * `txParams`, so it must ask for every field that the schema requires.
 */
async function ask<Params>(
  params: v.GenericSchema<unknown, Params>,
  txType: TxType,
  { fromAddress, toAddress, amount }: AdaQuery,
  fields: string,
) {
  const result = await getTxParamsForAda({
    params,
    arg: {
      cryptoCurrency: CoinType.ADA,
      txType,
      addresses: [fromAddress],
      to: [toAddress],
      amountStr: amount,
    },
    apiSymbol: CoinType.ADA,
    txParamInfoQueryFields: `{ address txParams { ${fields} } }`,
  });
  return requireParams(result, CoinType.ADA);
}

/**
 * An asset name that isn't a string becomes empty instead of failing the whole reply; the policy
 * ID and the amount have no such fallback.
 */
const token = v.object({
  policyId: v.string(),
  assetName: v.fallback(v.string(), ''),
  amount: units,
  decimals: maybe(figure),
  symbol: maybe(v.string()),
  tokenName: maybe(v.string()),
});
/**
 * Null or missing lists become empty ones. The index must be a whole number from 0 up, as it is
 * half of the key that identifies an output.
 */
const unspent = v.object({
  /** Null if an address has none. */
  utxos: v.nullish(
    v.array(
      v.object({
        txId: v.string(),
        output_no: v.pipe(figure, v.integer(), v.minValue(0)),
        value: units,
        tokens: v.optional(v.nullable(v.array(token), []), []),
      }),
    ),
    [],
  ),
});
const feeInfo = v.object({ minFeeA: units, minFeeB: units, ttl: maybe(v.string()) });

/**
 * `metadata` holds further token fields, separated by spaces, that are added to the query.
 */
async function askForUnspent(txType: TxType, query: AdaQuery, metadata = ''): Promise<AdaUtxoWithMetadata[]> {
  const tokens = `tokens { policyId assetName amount ${metadata} }`;
  const { utxos } = await ask(unspent, txType, query, `utxos { txId output_no value ${tokens} }`);
  // Some indexes list an output twice around its block.
  const outputs = new Map(utxos.map(utxo => [`${utxo.txId}:${utxo.output_no}`, utxo]));
  // Of two entries such as `ab:0`, the map keeps the place of the first and the data of the last.
  // The reply names no address, so the queried one is filled in, and the index becomes text as
  // `AdaUtxo` wants it.
  return [...outputs.values()].map(utxo => ({
    ...utxo,
    output_no: String(utxo.output_no),
    address: query.fromAddress,
  }));
}

export const CardanoAPI = {
  getUnspentUtxo: (txType: TxType, query: AdaQuery): Promise<AdaUtxo[]> => askForUnspent(txType, query),

  /** Includes token metadata. */
  getUnspentUtxoWithAssetMetadata: (txType: TxType, query: AdaQuery): Promise<AdaUtxoWithMetadata[]> =>
    askForUnspent(txType, query, 'decimals symbol tokenName'),

  getTransactionInfo: (txType: TxType, query: AdaQuery): Promise<AdaFeeInfo> =>
    ask(feeInfo, txType, query, 'minFeeA minFeeB ttl'),
};
