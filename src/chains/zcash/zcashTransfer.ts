/** Coin selection and fees for Zcash. */
import { ScriptType } from 'coin-packages/zcash/address';
import type { ZcashPayment } from 'coin-packages/zcash/library';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, CoinStandardUtils, satoshiToBtc } from '@/coins/dust';
import { getZcashRpcApi } from '@/services/nodes/zcashRpcApi';
import { BigNumber } from '@/utils/decimal';
import { sortOutputs, sumOf } from '../bitcoin/coinSelect';
import type { UnspentOutput } from '../bitcoin/unspent';
import type { ZecRawData } from './zecRawData';

/**
 * What the node expects of the next block: signatures are made for its branch, and expiries are
 * counted from its height.
 */
export interface ZcashConsensus {
  branchId: number;
  nextBlockHeight: number;
}

/**
 * Plain notation without an exponent: 1 zatoshi is "0.00000001".
 */
export const convertToZEC = (zatoshi?: string): string => satoshiToBtc(zatoshi).toFixed();

/** Rounds down to whole zatoshi. */
export const convertZecToZatoshi = (amount?: string): string =>
  btcToSatoshi(amount).toFixed(0, BigNumber.ROUND_DOWN);

const MARGINAL_FEE = 5000;
/**
 * The number of inputs that the least fee pays for, so no payment costs less than 2 × 5000
 * zatoshi.
 */
const FREE_OF_CHARGE = 2;

/** In zatoshi (ZIP-317). */
export const getConventionalFee = (inputs: number): string =>
  String(MARGINAL_FEE * Math.max(FREE_OF_CHARGE, inputs));

/** What one more input costs. The first two share the least fee there is. */
export const getMarginalFee = (inputs: number): bigint =>
  inputs < FREE_OF_CHARGE ? 0n : BigInt(MARGINAL_FEE);

const BRANCH_OF_SHORT_LIFE = 0x37a5165b;

/**
 * The last block that may take the payment, counted from the next one and not from the latest.
 */
export const getExpiryHeight = ({ branchId, nextBlockHeight }: ZcashConsensus): number =>
  nextBlockHeight + (branchId === BRANCH_OF_SHORT_LIFE ? 40 : 120);

/**
 * The branch arrives as hex text, and a missing one parses to NaN and throws. Height 0 is valid.
 * The latest block is one below the height returned.
 */
export async function fetchConsensus(): Promise<ZcashConsensus> {
  const { blocks, consensus } = await getZcashRpcApi().getBlockchainInfo();
  const branchId = Number.parseInt(consensus?.nextblock, 16);
  if (Number.isNaN(branchId)) throw new Error('Invalid branchId received from RPC');
  if (!Number.isInteger(blocks) || blocks < 0) throw new Error('Invalid block height received from RPC');
  return { branchId, nextBlockHeight: blocks + 1 };
}

export interface Selection {
  utxos: UnspentOutput[];
  feeInZatoshi: string;
}

/** Largest outputs first, after those that have to be spent in any case: as many as make the fee the lowest. */
export function selectUtxosForTransfer(
  utxos: readonly UnspentOutput[],
  amount: string,
  isFirst?: (utxo: UnspentOutput) => boolean,
): Selection {
  // The limit is given in ZEC, but everything below is compared in whole zatoshi.
  const threshold = BigInt(convertZecToZatoshi(CoinStandardUtils.getDustThresholdInBtcFamily(CoinType.ZEC)));
  const sorted = sortOutputs(utxos, isFirst).map(({ utxo }) => utxo);
  const target = BigInt(convertZecToZatoshi(amount));
  let total = 0n;
  let best: { count: number; fee: bigint } | undefined;
  // Doesn't stop at the first sum that suffices: one more input can turn a remainder that would be
  // lost to the fee into real change.
  for (const [index, { value }] of sorted.entries()) {
    total += BigInt(value);
    const count = index + 1;
    const least = BigInt(getConventionalFee(count));
    const change = total - target - least;
    // Change below the dust limit is added to the fee.
    const fee = change < threshold ? least + change : least;
    // A negative change means that the outputs so far don't cover the payment. At equal fees the
    // earlier, smaller selection stays.
    if (change >= 0n && (!best || fee < best.fee)) best = { count, fee };
  }
  // Nothing covers the amount, or there are no outputs: all are returned without an error, so
  // callers have to compare the sums themselves.
  const { count, fee } = best ?? { count: sorted.length, fee: getConventionalFee(sorted.length) };
  return { utxos: sorted.slice(0, count), feeInZatoshi: String(fee) };
}

export const ZcashTxDataMapper = {
  mapSignData({ fee, amount, toAddress }: ZecRawData): ZcashPayment {
    const caller = 'ZcashTxDataMapper.mapSignData';
    const { utxos, branchId, expiryHeight } = fee ?? {};
    if (!utxos) throw new Error(`${caller} >>> utxos is not defined`);
    // A branch or height of 0 counts as missing, too.
    if (!branchId || !expiryHeight) throw new Error(`${caller} >>> branchId or expiryHeight is not defined`);
    const value = convertZecToZatoshi(amount);
    // Outputs of 100,000 zatoshi, an amount of 0.0005 and a fee of 0.0001 ZEC leave 40,000. With
    // exactly 0 left, the transaction gets no change output.
    const change = sumOf(utxos) - BigInt(value) - BigInt(convertZecToZatoshi(fee?.amount));
    if (change < 0n) throw new Error(`${caller} >>> the outputs do not cover amount and fee`);
    return {
      scriptType: ScriptType.P2PKH,
      inputs: utxos.map(utxo => ({
        preTxHash: utxo.txId,
        preIndex: Number(utxo.output_no),
        preValue: utxo.value,
      })),
      output: { address: toAddress, value },
      change: change ? { value: change } : undefined,
      branchId,
      expiryHeight,
    };
  },
};
