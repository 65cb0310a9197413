/*
 * Brings suggestions and the editor's fields together in a single effect. A selected speed writes
 * its suggested prices and a fixed wording into the editor. With custom prices, the direction is
 * reversed: they are compared with the suggestions, and only the wording and the warning are
 * written.
 */
import { useEffect } from 'react';
import type { ApiTxFee, Eip1559TxFee, LegacyTxFee } from '@/services/fees/ethereumFees';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { EstimatedLevel } from './evmFee';
import { getComparedEstimatedTimeWording, getComparedEstimatedTimeWordingEIP1559 } from './expectedTime';

/**
 * `NONE` has no entry, because it stands for custom prices and is handled before the lookup.
 */
const SPEEDS: { [level in EstimatedLevel]?: { price: keyof ApiTxFee; wordingKey: TextKey } } = {
  [EstimatedLevel.SLOW]: { price: 'lowGasPrice', wordingKey: 'ma_3_des_expectedTimeSlow' },
  [EstimatedLevel.DEFAULT]: { price: 'mediumGasPrice', wordingKey: 'ma_3_des_expectedTimeAverage' },
  [EstimatedLevel.FAST]: { price: 'highGasPrice', wordingKey: 'ma_3_des_expectedTimeFast' },
};

/**
 * Updates the editor with new suggestions: a selected speed sets the prices, and custom prices get an
 * expected time.
 */
export function useUpdateTxFeeOnUi(
  level: EstimatedLevel | undefined,
  setGasPrice: (gwei: string) => void,
  setCaps: (maxFeePerGas: string, maxPriorityFeePerGas: string) => void,
  setWording: (wording: string) => void,
  setIsTooLow: (isTooLow: boolean) => void,
  gasPrice: string,
  maxFeePerGas: string,
  maxPriorityFeePerGas: string,
  isEIP1559: boolean,
  suggested: ApiTxFee | undefined,
): void {
  // Callers may pass new functions on every render. As dependencies, they would rerun the effect
  // each time, so it reads the latest ones from a ref.
  const setters = useLatestRef({ setGasPrice, setCaps, setWording, setIsTooLow });

  useEffect(() => {
    if (level === undefined) return;
    const set = setters.current;
    if (level === EstimatedLevel.NONE) {
      // Until there is something to compare with, the previous wording and warning stay.
      if (!suggested) return;
      // The casts rely on the caller: `suggested` must be of the kind that `isEIP1559` says.
      const { wording, isNeedShowWarning = false } = isEIP1559
        ? getComparedEstimatedTimeWordingEIP1559(
            maxFeePerGas,
            maxPriorityFeePerGas,
            suggested as Eip1559TxFee,
          )
        : getComparedEstimatedTimeWording(gasPrice, suggested as LegacyTxFee);
      set.setWording(wording);
      set.setIsTooLow(isNeedShowWarning);
      return;
    }
    const speed = SPEEDS[level];
    if (!speed) throw new Error(`The estimatedLevel is not exist : ${level}`);
    // Set even before suggestions arrive, since the wording depends on the speed alone.
    set.setWording(i18n.t(speed.wordingKey));
    set.setIsTooLow(false);
    // A string is a legacy price, an object holds the two EIP-1559 caps. Missing or empty prices
    // leave the fields as they are. Writing a price reruns the effect, which then writes the same
    // strings and comes to rest.
    const price = suggested?.[speed.price];
    if (typeof price === 'string') {
      if (price) set.setGasPrice(price);
    } else if (price?.maxFeePerGas && price.maxPriorityFeePerGas) {
      set.setCaps(price.maxFeePerGas, price.maxPriorityFeePerGas);
    }
  }, [level, suggested, gasPrice, maxFeePerGas, maxPriorityFeePerGas, isEIP1559, setters]);
}
