import { moveDecimal } from '@/coins/units';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { isUnanswered, requireAnswer } from '@/services/http/unanswered';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import type { EvmFee, EvmGas } from './evmRawData';
import type { MrvJsonRpcProvider } from './provider';

/** Current gas prices: decimal texts in wei. Chains without a base fee only have `gasPrice`. */
export interface EvmFeeData extends Omit<EvmGas, 'gasLimit'> {
  lastBaseFeePerGas?: string;
}

/** In coin units. Both may be decimal, or hexadecimal with "0x". */
export const calculateFeeToETH = ({ gas, gasPrice }: { gas: string; gasPrice: string }): string =>
  moveDecimal(new BigNumber(gas).times(gasPrice), -18);

/** The likely fee, if it is lower than the maximum: base fee plus tip, and no reserve of gas. */
export function getExpectedFee(
  fee: EvmGas & { amount: string; neededGas?: string; lastBaseFeePerGas?: string },
): string | undefined {
  const { amount, gasLimit, neededGas, maxFeePerGas, maxPriorityFeePerGas, lastBaseFeePerGas } = fee;
  const price = maxFeePerGas || fee.gasPrice;
  if (!gasLimit || !price) return undefined;
  const isKnown = maxFeePerGas && maxPriorityFeePerGas && lastBaseFeePerGas;
  const likely = isKnown ? new BigNumber(lastBaseFeePerGas).plus(maxPriorityFeePerGas) : price;
  const most = new BigNumber(price).times(gasLimit);
  const spared = most.minus(
    BigNumber.min(likely, price).times(BigNumber.min(neededGas || gasLimit, gasLimit)),
  );
  if (!spared.gt(0)) return undefined;
  return new BigNumber(amount).minus(moveDecimal(spared, -18)).toFixed();
}

/** Nodes refuse such a transaction. False on chains without a base fee. */
export function isBelowBaseFee({ maxFeePerGas, gasPrice }: EvmGas, baseFeePerGas?: string): boolean {
  const price = maxFeePerGas ?? gasPrice;
  return !!price && !!baseFeePerGas && new BigNumber(price).lt(baseFeePerGas);
}

/** Estimates differ from block to block, most of all on rollups. */
const GAS_TOLERANCE = 0.9;

/** Such a transaction most likely fails, and still costs its fee. */
export const isBelowNeededGas = ({ gasLimit }: EvmGas, estimated: Partial<EvmFee>): boolean => {
  const needed = estimated.neededGas ?? estimated.gasLimit;
  return !!gasLimit && !!needed && new BigNumber(gasLimit).lt(new BigNumber(needed).times(GAS_TOLERANCE));
};

const GWEI = 10n ** 9n;

export const roundCeilToGwei = (wei: bigint): bigint => ((wei + GWEI - 1n) / GWEI) * GWEI;

/** Their nodes reject gas prices with a fraction of a gwei. */
const WHOLE_GWEI_CHAINS = [85n, 86n];

/** In wei. */
export async function fetchGasPrice(provider: MrvJsonRpcProvider): Promise<bigint> {
  const price = await provider.send('eth_gasPrice', []);
  return BigInt(requireAnswer((price as string | null) ?? undefined, 'the gas price'));
}

export async function getFeeDataWithDynamicMaxPriorityFeePerGas(
  provider: MrvJsonRpcProvider,
): Promise<EvmFeeData> {
  try {
    const [price, block, priority, network] = await Promise.allSettled([
      fetchGasPrice(provider),
      provider.send('eth_getBlockByNumber', ['latest', false]),
      provider.send('eth_maxPriorityFeePerGas', []),
      provider.getNetwork(),
    ]);
    if (price.status === 'rejected') throw price.reason;
    const gasPrice = price.value;
    // Who hasn't answered hasn't said that there is no base fee: the gas price alone may be too low for the next blocks.
    if (block.status === 'rejected' && isUnanswered(block.reason)) throw block.reason;
    const baseFeeText =
      block.status === 'fulfilled' && (block.value as { baseFeePerGas?: string } | null)?.baseFeePerGas;
    const isWithoutTips = priority.status === 'rejected' && !isUnanswered(priority.reason);
    if (isWithoutTips || !baseFeeText) return { gasPrice: String(gasPrice) };

    const baseFee = BigInt(baseFeeText);
    // The gas price is the base fee and a usual tip.
    const usualTip = gasPrice > baseFee ? gasPrice - baseFee : 0n;
    const priorityFee = priority.status === 'fulfilled' ? BigInt(priority.value as string) : usualTip;
    if (network.status === 'rejected') throw network.reason;
    const { chainId } = network.value;
    const round = WHOLE_GWEI_CHAINS.includes(chainId) ? roundCeilToGwei : (wei: bigint) => wei;
    return {
      gasPrice: String(round(gasPrice)),
      maxFeePerGas: String(round(2n * baseFee + priorityFee)),
      maxPriorityFeePerGas: String(round(priorityFee)),
      lastBaseFeePerGas: String(baseFee),
    };
  } catch (error) {
    console.log('EIP1559Utils getFeeDataWithDynamicMaxPriorityFeePerGas error=', error);
    reportErrorToSentry(
      error,
      SentryDomain.Transaction,
      'EIP1559Utils.getFeeDataWithDynamicMaxPriorityFeePerGas',
      { message: messageOf(error) },
    );
    throw error;
  }
}
