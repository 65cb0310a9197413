import { StyleSheet, View } from 'react-native';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { useIsVisibleAsset } from '@/state/wallet';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { useFiatNarrowSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { estimateAmountWidth } from '@/ui/text/textWidth';
import { space, textStyle } from '@/ui/theme/scale';
import { DISPLAY_FIAT_DECIMALS } from '@/utils/amounts';
import { MIN_BAR_HEIGHT_RATIO } from './barLayout';

const { fontSize, lineHeight } = textStyle.label;

interface Props {
  /** Of the whole period. They only decide the width, which can't depend on how many bars it leaves room for. */
  data: readonly number[];
  /** Those that are drawn. */
  visibleData: readonly number[];
  chartHeight: number;
}

/**
 * The highest and the lowest total, each beside the end of its bar. The bars only show what lies between the two, so without them,
 * a small loss looks like a large one.
 */
export function ChartScale({ data, visibleData, chartHeight }: Props) {
  const fiatSymbol = useFiatNarrowSymbol();
  const isHidden = !useIsVisibleAsset();
  const [lowest, highest] = [Math.min(...visibleData), Math.max(...visibleData)];
  // Totals that are close to each other differ only there.
  const decimals = highest - lowest < 10 ? DISPLAY_FIAT_DECIMALS : 0;
  const toText = (total: number) => fiatSymbol + stringToLocalForDisplay(total.toFixed(decimals));
  const width = estimateAmountWidth(toText(Math.max(...data)), fontSize);
  const label = (total: number) => (
    <Text variant="label" color="text3" numeric numberOfLines={1}>
      {UiWalletUtils.makeAssetHidden(isHidden, toText(total))}
    </Text>
  );
  return (
    <View style={[styles.scale, { width, height: chartHeight }]}>
      {label(highest)}
      <View style={{ marginBottom: chartHeight * MIN_BAR_HEIGHT_RATIO - lineHeight / 2 }}>
        {label(lowest)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scale: { justifyContent: 'space-between', alignItems: 'flex-end', marginStart: space.xs },
});
