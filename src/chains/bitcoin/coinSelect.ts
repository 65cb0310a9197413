/**
 * Coin selection: which outputs a transfer spends, and its fee, estimated from sizes. Spends the largest outputs first, to
 * keep their number low. All values are in satoshi.
 */

import { getMainCoin, isBtcToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, CoinStandardUtils } from '@/coins/dust';
import { getLeastFeeRate, requireUtxoCoin, type SizeModel } from './utxoCoins';

/** With one more output (OP_RETURN), which says how many tokens are sent. */
const WITH_TOKENS = 32;

/** Above this, the input count takes more than one byte. */
const MANY_INPUTS = 252;

export function findSize(coinType: CoinType): SizeModel {
  const { size } = requireUtxoCoin(getMainCoin(coinType));
  return isBtcToken(coinType) ? { ...size, empty: size.empty + WITH_TOKENS } : size;
}

export interface Selection<Utxo> {
  /** Absent when the funds are insufficient; the fee is then that of spending everything. */
  inputs?: Utxo[];
  change: bigint;
  fee: bigint;
  vSize: number;
  /** Change below the dust limit, which is added to the fee. */
  dust: bigint;
}

export interface SelectionRequest<Utxo> {
  coinType: CoinType;
  utxos: readonly Utxo[];
  /** For the recipient. */
  amount: bigint;
  /** Per virtual byte. */
  feeRate: bigint;
  /** Comes on top of what the size costs. */
  moreFee?: bigint;
  /** Spends all that is worth its fee, without change. */
  spendAll?: boolean;
  /** Spends everything, with change. */
  keepAll?: boolean;
  /** How many outputs fit into the transaction. */
  mostInputs?: number;
  /** For chains with their own transaction sizes. */
  size?: SizeModel;
  /** Outputs that have to be spent in any case. */
  isFirst?(utxo: Utxo): boolean;
}

export const sumOf = (utxos: readonly { value: string }[]): bigint =>
  utxos.reduce((sum, { value }) => sum + BigInt(value), 0n);

/** Outputs that have to be spent in any case come first, then the largest. */
export const sortOutputs = <Utxo extends { value: string }>(
  utxos: readonly Utxo[],
  isFirst: (utxo: Utxo) => boolean = () => false,
) =>
  utxos
    .map(utxo => ({ utxo, value: BigInt(utxo.value), first: isFirst(utxo) }))
    .sort((a, b) => Number(b.first) - Number(a.first) || Number(b.value - a.value));

interface Limits<Utxo> {
  /** What one more output adds to the fee of that many. */
  costOf(count: number): bigint;
  fits(utxo: Utxo, count: number): boolean;
  isFirst?(utxo: Utxo): boolean;
}

/**
 * What "Max" spends: the largest outputs that fit into one payment, and none that costs more than it brings. `isPart` if
 * others are left that are worth their fee.
 */
export function takeMost<Utxo extends { value: string }>(
  utxos: readonly Utxo[],
  { costOf, fits, isFirst }: Limits<Utxo>,
): { taken: Utxo[]; isPart: boolean } {
  const taken: Utxo[] = [];
  let isPart = false;
  for (const { utxo, value, first } of sortOutputs(utxos, isFirst)) {
    if (!first && value <= costOf(taken.length)) continue;
    if (fits(utxo, taken.length)) taken.push(utxo);
    else isPart = true;
  }
  return { taken, isPart };
}

export function coinSelect<Utxo extends { value: string }>({
  coinType,
  utxos,
  amount,
  feeRate,
  moreFee = 0n,
  spendAll,
  keepAll,
  mostInputs = utxos.length,
  size = findSize(coinType),
  isFirst,
}: SelectionRequest<Utxo>): Selection<Utxo> {
  const threshold = BigInt(btcToSatoshi(CoinStandardUtils.getDustThresholdInBtcFamily(coinType)).toFixed(0));
  const sizeOf = (inputs: number, outputs: number) =>
    Math.ceil(size.empty + size.input * inputs + size.output * outputs);
  const leastFeeRate = BigInt(getLeastFeeRate(coinType));
  /** Nodes count actual bytes. */
  const leastFeeOf = (inputs: number, outputs: number) => {
    if (!size.longer || feeRate < leastFeeRate) return 0n;
    const { input, recipient } = size.longer;
    const more = input * inputs + recipient + (inputs > MANY_INPUTS ? 2 : 0);
    return leastFeeRate * BigInt(Math.ceil(size.empty + size.input * inputs + size.output * outputs + more));
  };
  const feeOf = (inputs: number, outputs = 1) => {
    const fee = feeRate * BigInt(sizeOf(inputs, outputs));
    const least = leastFeeOf(inputs, outputs);
    return (fee < least ? least : fee) + moreFee;
  };

  function finish(count: number, sum: bigint) {
    const change = sum - amount - feeOf(count, 2);
    if (change >= threshold && change > 0n) {
      return { count, change, fee: feeOf(count, 2), vSize: sizeOf(count, 2), dust: 0n };
    }
    const fee = sum - amount;
    return { count, change: 0n, fee, vSize: sizeOf(count, 1), dust: fee - feeOf(count) };
  }

  const spend = (count: number) => ({ change: 0n, fee: feeOf(count), vSize: sizeOf(count, 1), dust: 0n });
  if (spendAll) {
    const cost = BigInt(Math.floor(Number(feeRate) * size.input));
    const { taken } = takeMost(utxos, { costOf: () => cost, fits: () => true, isFirst });
    const most = spend(taken.length);
    return sumOf(taken) > most.fee ? { ...most, inputs: taken } : spend(utxos.length);
  }
  const sorted = sortOutputs(utxos, isFirst);
  const least = keepAll ? sorted.length : sorted.filter(({ first }) => first).length;
  /** If the change would be dust, a smaller last input may do. */
  const findLast = (index: number, spare: bigint) => {
    const { value = 0n, first } = sorted[index] ?? {};
    const isEnough = (other: { value: bigint }) => value - other.value <= spare;
    return first ? index : sorted.findLastIndex((other, place) => place >= index && isEnough(other));
  };
  let sum = 0n;
  let best: (ReturnType<typeof finish> & { last: number }) | undefined;
  for (const [index, { value }] of sorted.slice(0, mostInputs).entries()) {
    sum += value;
    const count = index + 1;
    // One more input can be cheaper than losing the change as dust.
    if (best && best.fee <= feeOf(count, 2)) break;
    if (sum < amount + feeOf(count) || count < least) continue;
    const { dust } = finish(count, sum);
    const last = dust ? findLast(index, dust) : index;
    const found = finish(count, sum - value + (sorted[last]?.value ?? value));
    if (!best || found.fee < best.fee) best = { ...found, last };
  }
  if (!best) return spend(utxos.length);
  const { count, last, ...result } = best;
  const chosen = sorted.filter((_, index) => index < count - 1 || index === last);
  return { ...result, inputs: chosen.map(({ utxo }) => utxo) };
}
