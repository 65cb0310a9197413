/*
 * Holds the selected period, the selected bar and the expanded state, and feeds them to the total,
 * the change row and the chart. The period decides which trend points are read. A touch on the
 * chart comes back as an index, which changes both the amount at the top and the summary below it.
 * A total of exactly zero sends the change row through ZeroTotalRow, which decides whether to show
 * it.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChartPeriod } from '@/database/prices/chartPeriods.table';
import { LoadingStatus, useWalletsLoadingStatus } from '@/state/wallet';
import { latePart } from '@/ui/late/latePart';
import { readDecimal } from '@/utils/amounts';
import { AssetTrendChartContainer } from '../chart/AssetTrendChartContainer';
import { AssetChangeSummaryRowContainer, CHANGE_ROW_HEIGHT } from './AssetChangeSummaryRow';
import { calculateAssetChangeSummary } from './changeSummary';
import { TotalAssetsViewContainer } from './TotalAssetsView';
import { useAssetTrendPoints, useTotalAssetAmounts } from './useTotalAssets';

const ZeroTotalRow = latePart(async () => (await import('./ZeroTotalRow')).default);

/** An unknown total counts as loading until a refresh has ended without it. Then it is told as unknown, also during the next. */
function useMayStillCome(isUnknown: boolean): boolean {
  const status = useWalletsLoadingStatus();
  // Mounted after a refresh has finished, the total has had its chance, so an unknown one is told
  // as unknown at once.
  const [last, setLast] = useState({ status, hasFailed: status === LoadingStatus.Finished });
  // Setting state while rendering makes React render again before it shows anything. Without this
  // guard, that would never end.
  if (status !== last.status) {
    // Whether the total is unknown counts at the moment a refresh finishes. Other states keep the
    // last verdict, so a later refresh doesn't bring the loading shape back.
    setLast({ status, hasFailed: status === LoadingStatus.Finished ? isUnknown : last.hasFailed });
  }
  return !last.hasFailed;
}

/** The total, its change and its chart. Touching the chart shows the total at that time. */
export function TotalAssetsContainer() {
  const [isExpanded, setIsExpanded] = useState(false);
  const [period, setPeriod] = useState<ChartPeriod>('1D');
  const [selectedIndex, setSelectedIndex] = useState<number>();
  const { totalAssetFiatAmount, assetDistribution } = useTotalAssetAmounts();
  const mayStillCome = useMayStillCome(totalAssetFiatAmount === undefined);
  const { assetTrendPoints, isTrendChartEmpty } = useAssetTrendPoints(period);
  const summary = useMemo(
    () => calculateAssetChangeSummary(assetTrendPoints, selectedIndex, period),
    [assetTrendPoints, selectedIndex, period],
  );
  // An index beyond the end of a shorter list gives undefined, and the current total is shown
  // instead.
  const selected = selectedIndex === undefined ? undefined : assetTrendPoints[selectedIndex];
  const total = readDecimal(totalAssetFiatAmount);
  // False for an unknown total too, which then has neither chart nor detail button.
  const hasAssets = !!total?.gt(0);
  const change = !isTrendChartEmpty && (
    <AssetChangeSummaryRowContainer
      summary={summary}
      isExpanded={isExpanded}
      onToggleExpanded={() => setIsExpanded(!isExpanded)}
      hideDetailButton={!hasAssets}
    />
  );
  return (
    <View>
      <TotalAssetsViewContainer
        fiatAmount={selected?.amount ?? totalAssetFiatAmount}
        isLoading={mayStillCome}
      />
      {/* Reserves the line before the data arrive, so that nothing below moves. */}
      <View style={styles.change}>{total?.isZero() ? <ZeroTotalRow>{change}</ZeroTotalRow> : change}</View>
      {!isTrendChartEmpty && hasAssets && (
        <AssetTrendChartContainer
          isVisible={isExpanded}
          distribution={assetDistribution}
          trendPoints={assetTrendPoints}
          period={period}
          setPeriod={setPeriod}
          onSelectBarIndex={setSelectedIndex}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ change: { minHeight: CHANGE_ROW_HEIGHT } });
