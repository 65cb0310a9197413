/** Unspent outputs (UTXOs) from the backend. */
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { isBtcCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import {
  getTxParamsForBtc,
  queryUTXO,
  requireEntries,
  type Utxo,
  utxos,
} from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { BigNumber } from '@/utils/decimal';

export interface UnspentOutput {
  address: string;
  txId: string;
  /** The output's index in that transaction. */
  output_no: string;
  /** In the smallest unit. */
  value: string;
  script_hex: string;
  /** Its own transaction isn't in a block yet. */
  isWaiting?: boolean;
}

const toUnspentOutput =
  (address: string) =>
  ({ txid, vout, amount, scriptPubKey, confirmations }: Utxo): UnspentOutput => ({
    address,
    txId: txid,
    output_no: String(vout),
    value: btcToSatoshi(amount).toFixed(0),
    script_hex: scriptPubKey,
    ...(confirmations < 1 && { isWaiting: true }),
  });

/** Some indexes list an output twice around its block: as it waits, and as the block has it. */
function withoutCopies(found: readonly Utxo[]): Utxo[] {
  const outputs = new Map<string, Utxo>();
  for (const utxo of found) {
    const key = `${utxo.txid}:${utxo.vout}`;
    const known = outputs.get(key);
    if (!known || known.confirmations < utxo.confirmations) outputs.set(key, utxo);
  }
  return [...outputs.values()];
}

async function queryBitcoin(address: string, excludeInscription: boolean): Promise<Utxo[]> {
  const apiSymbol = getApiCoinSymbol(CoinType.BTC);
  const result = await getTxParamsForBtc({
    params: utxos,
    arg: { cryptoCurrency: apiSymbol, txType: TxType.transfer, addresses: [address] },
    apiSymbol,
    txParamInfoQueryFields: '{ amount confirmations scriptPubKey txid vout }',
    excludeInscription,
  });
  return requireEntries(result, apiSymbol).flatMap(({ txParams }) => txParams);
}

/** `amount` is what will be paid. The backend only needs it for Dogecoin. */
export async function getUnspent(
  mainCoinType: CoinType,
  address: string,
  excludeInscription = false,
  amount?: string,
): Promise<UnspentOutput[]> {
  const found = isBtcCoin(mainCoinType)
    ? await queryBitcoin(address, excludeInscription)
    : await queryUTXO({
        type: TxType.transfer,
        coinSymbol: getApiCoinSymbol(mainCoinType),
        tx: { from: [address], ...(mainCoinType === CoinType.DOGE && amount && { amount }) },
      });
  return withoutCopies(found).map(toUnspentOutput(address));
}

export async function fetchBtcUtxos(
  address: string,
): Promise<{ all: UnspentOutput[]; withoutInscription: UnspentOutput[] }> {
  const [all, withoutInscription] = await Promise.all([
    getUnspent(CoinType.BTC, address, false),
    getUnspent(CoinType.BTC, address, true),
  ]);
  return { all, withoutInscription };
}

/** In coin units. */
export const sumUtxoBalance = (utxos: readonly UnspentOutput[]): string =>
  utxos.reduce((sum, { value }) => sum.plus(satoshiToBtc(value)), new BigNumber(0)).toFixed();
