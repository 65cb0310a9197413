/*
 * Controls when the trend chart and the distribution below it are mounted and which points they
 * draw. Nothing is rendered until the first opening; afterwards the content stays mounted and
 * `CollapsibleView` is told whether to show it. The points are held back while it is closed, but
 * the distribution is mapped anew at each render.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import type { ChartPeriod } from '@/database/prices/chartPeriods.table';
import { useIsVisibleAsset } from '@/state/wallet';
import { CollapsibleView } from '@/ui/collapse/CollapsibleView';
import { useFiatNarrowSymbol } from '@/ui/numbers/useFiatSymbol';
import { useTheme } from '@/ui/theme/useTheme';
import type { TrendPoint } from '../totals/trend';
import type { AssetDistribution } from '../totals/useTotalAssets';
import { AssetDistributionBar } from './AssetDistributionBar';
import { AssetTrendChart } from './AssetTrendChart';
import { UiAssetDistributionMapper } from './distribution';

interface Props {
  isVisible: boolean;
  distribution: AssetDistribution;
  trendPoints: readonly TrendPoint[];
  period: ChartPeriod;
  setPeriod: (period: ChartPeriod) => void;
  onSelectBarIndex: (index: number | undefined) => void;
}

/** The history of the total, and its available and staked parts. */
export function AssetTrendChartContainer(props: Props) {
  const { isVisible, distribution, trendPoints, period, setPeriod, onSelectBarIndex } = props;
  const fiatSymbol = useFiatNarrowSymbol();
  const isVisibleAsset = useIsVisibleAsset();
  // While closed, the chart only reserves its height. New data are drawn when it is opened.
  const drawnPoints = useRef(trendPoints);
  // While closed, the ref keeps the last array drawn, so new points alone don't make the memoized
  // chart render again. On opening, the current points are taken in the same render, before they
  // are passed on below.
  if (isVisible) drawnPoints.current = trendPoints;
  // The chart's code is only loaded when it is opened for the first time.
  const [isWanted, setIsWanted] = useState(isVisible);
  // Setting state while rendering makes React render again at once. The test for `!isWanted` ends
  // this after one round, and since nothing sets it back, closing doesn't unmount the chart.
  if (isVisible && !isWanted) setIsWanted(true);
  if (!isWanted) return null;
  return (
    <CollapsibleView isVisible={isVisible}>
      <AssetTrendChart
        trendPoints={drawnPoints.current}
        period={period}
        onSelectPeriod={setPeriod}
        onSelectBarIndex={onSelectBarIndex}
      />
      <DashedDivider />
      <AssetDistributionBar
        distribution={UiAssetDistributionMapper.toDisplay(distribution, fiatSymbol)}
        hideAmount={!isVisibleAsset}
      />
    </CollapsibleView>
  );
}

function DashedDivider() {
  const { colors } = useTheme();
  return (
    <View style={{ marginVertical: 16 }}>
      <Svg width="100%" height={1}>
        <Line x1="0" y1="0.5" x2="100%" y2="0.5" stroke={colors.divider2} strokeDasharray="4 4" />
      </Svg>
    </View>
  );
}
