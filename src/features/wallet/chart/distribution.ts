/*
 * Turns the two raw balances into the texts and the bar ratio that are displayed. Both amounts are
 * first raised to at least zero, then the ratio is calculated, and the percentages are derived
 * from it.
 */
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { DISPLAY_FIAT_DECIMALS, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import type { AssetDistribution } from '../totals/useTotalAssets';

export interface DisplayedDistribution {
  spotAmountText: string;
  spotPercentText: string;
  /** From 0 to 1. */
  spotBarWidthRatio: number;
  stakedAmountText: string;
  stakedPercentText: string;
}

const ZERO = new BigNumber(0);

export const UiAssetDistributionMapper = {
  toDisplay({ spotBalance, stakedAmount }: AssetDistribution, fiatSymbol: string): DisplayedDistribution {
    const spot = UiAssetDistributionMapper.getNonNegativeBn(spotBalance);
    const staked = UiAssetDistributionMapper.getNonNegativeBn(stakedAmount);
    // The ratio stays unrounded for the bar; only the text is rounded. For 1 and 2 the bar gets
    // 0.333, the texts 33 and 100 - 33 = 67.
    const spotBarWidthRatio = UiAssetDistributionMapper.calcPercent(spot, staked);
    // The rest, so that both add up to 100.
    const spotPercent = Math.round(spotBarWidthRatio * 100);
    const amountText = (amount: BigNumber) =>
      fiatSymbol + stringToLocalForDisplay(amount.toFixed(DISPLAY_FIAT_DECIMALS));
    return {
      spotAmountText: amountText(spot),
      spotPercentText: toPercentText(spotPercent),
      spotBarWidthRatio,
      stakedAmountText: amountText(staked),
      stakedPercentText: toPercentText(100 - spotPercent),
    };
  },

  /** The available share, from 0 to 1. Half if there is nothing. */
  calcPercent(spot: BigNumber, staked: BigNumber): number {
    // Relies on amounts that aren't negative: -5 and 2 would give a share of about 1.67. The test
    // for zero avoids a division by zero.
    const total = spot.plus(staked);
    return total.isZero() ? 0.5 : spot.div(total).toNumber();
  },

  // A text that `readDecimal` gives no number for counts as zero, as does a negative one.
  getNonNegativeBn: (value: string): BigNumber => BigNumber.max(readDecimal(value) ?? ZERO, ZERO),
};
