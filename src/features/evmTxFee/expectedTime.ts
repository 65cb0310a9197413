/** The expected time for custom prices, compared with the backend's suggestions. */

import type { Eip1559TxFee, FeeCaps, LegacyTxFee } from '@/services/fees/ethereumFees';
import { i18n } from '@/ui/i18n/i18n';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

export interface EstimatedTime {
  wording: string;
  /** The prices are below the slowest suggestion, so the transaction may never be confirmed. */
  isNeedShowWarning?: boolean;
}

const read = (price: string): BigNumber => readDecimal(price) ?? new BigNumber(0);
const isBelow = (price: string, suggested: string): boolean => read(price).lt(read(suggested));

export function getComparedEstimatedTimeWording(gasPrice: string, suggested: LegacyTxFee): EstimatedTime {
  if (!isBelow(gasPrice, suggested.highGasPrice)) return { wording: i18n.t('ma_3_des_expectedTimeFast') };
  if (!isBelow(gasPrice, suggested.mediumGasPrice))
    return { wording: i18n.t('ma_3_des_expectedTimeAverage') };
  const wording = i18n.t('ma_3_des_expectedTimeSlow');
  return isBelow(gasPrice, suggested.lowGasPrice) ? { wording, isNeedShowWarning: true } : { wording };
}

/** A speed is only reached if both prices are high enough. */
export function getComparedEstimatedTimeWordingEIP1559(
  maxFeePerGas: string,
  maxPriorityFeePerGas: string,
  suggested: Eip1559TxFee,
): EstimatedTime {
  const misses = (caps: FeeCaps) =>
    isBelow(maxFeePerGas, caps.maxFeePerGas) || isBelow(maxPriorityFeePerGas, caps.maxPriorityFeePerGas);
  const slow = i18n.t('ma_3_des_expectedTimeSlow');
  if (misses(suggested.lowGasPrice)) return { wording: slow, isNeedShowWarning: true };
  if (misses(suggested.mediumGasPrice)) return { wording: slow };
  if (misses(suggested.highGasPrice)) return { wording: i18n.t('ma_3_des_expectedTimeAverage') };
  return { wording: i18n.t('ma_3_des_expectedTimeFast') };
}
