/*
 * Combines the bar chart with a hint above it and a choice of periods below. Trend points become
 * plain numbers for the bars, and a selected bar is passed up to the parent, while this component
 * only remembers whether there is one. The period is owned by the parent: a press reports the new
 * one, and the marked button changes when the prop does.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CHART_PERIODS, type ChartPeriod } from '@/database/prices/chartPeriods.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import type { TrendPoint } from '../totals/trend';
import { AssetBarChart } from './AssetBarChart';
import { PERIOD_KEYS } from './periodTexts';

interface Props {
  trendPoints: readonly TrendPoint[];
  period: ChartPeriod;
  onSelectPeriod: (period: ChartPeriod) => void;
  onSelectBarIndex: (index: number | undefined) => void;
}

/**
 * `memo` only saves renders while the parent passes the same `trendPoints` array and the same
 * callbacks.
 */
export const AssetTrendChart = memo(function AssetTrendChart(props: Props) {
  const { trendPoints, period, onSelectPeriod, onSelectBarIndex } = props;
  const { t } = useTranslation();
  // Memoized because the bar chart derives its visible values from this array's identity; a new
  // array at each render would repeat that work whenever a bar is selected.
  const values = useMemo(() => trendPoints.map(({ amount }) => Number(amount)), [trendPoints]);
  const [isBarActive, setIsBarActive] = useState(false);
  const selectBar = useCallback(
    (index: number | undefined) => {
      // Compared with `undefined`, because index 0 is a valid bar and would be lost in a test for
      // truth. While a bar is active, the hint only turns transparent: it keeps its space, so the
      // chart doesn't move under the finger.
      setIsBarActive(index !== undefined);
      onSelectBarIndex(index);
    },
    [onSelectBarIndex],
  );
  return (
    <View>
      <Text
        variant="support"
        color="text4"
        aria-hidden={isBarActive}
        style={[styles.hint, isBarActive && styles.away]}
      >
        {t('wallet_con_des_swipeChartHint')}
      </Text>
      <AssetBarChart data={values} onActiveIndexChange={selectBar} />
      <PeriodSwitcher periods={CHART_PERIODS} selectedPeriod={period} onSelectPeriod={onSelectPeriod} />
    </View>
  );
});

interface SwitcherProps {
  periods: readonly ChartPeriod[];
  selectedPeriod: ChartPeriod;
  onSelectPeriod: (period: ChartPeriod) => void;
}

export function PeriodSwitcher({ periods, selectedPeriod, onSelectPeriod }: SwitcherProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.periods} role="radiogroup">
      {periods.map(period => (
        <PeriodSwitchTextButton
          key={period}
          label={t(PERIOD_KEYS[period])}
          isSelected={period === selectedPeriod}
          onPress={() => onSelectPeriod(period)}
        />
      ))}
    </View>
  );
}

interface ButtonProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

function PeriodSwitchTextButton({ label, isSelected, onPress }: ButtonProps) {
  // The touch area reaches 20 points beyond the text. Two neighbours take 40 of the 48 points
  // between them, so their areas don't overlap.
  return (
    <Touchable role="radio" aria-checked={isSelected} hitSlop={20} onPress={onPress}>
      <Text variant="supportStrong" color={isSelected ? 'text1' : 'text4'}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  hint: { textAlign: 'center', paddingVertical: space.xs },
  away: { opacity: 0 },
  periods: { flexDirection: 'row', justifyContent: 'center', gap: 48, paddingTop: space.s },
});
