/*
 * Shows how the total divides into an available and a staked part, as a two-coloured bar above two
 * labelled amounts. The figures arrive ready for display in `distribution`; only the hiding of
 * amounts is applied here. The colour of each dot repeats that of its segment, which makes the
 * labels the legend of the bar.
 */
import { StyleSheet, View } from 'react-native';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FittingNumber } from '@/ui/numbers/FittingNumber';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { useTheme } from '@/ui/theme/useTheme';
import type { DisplayedDistribution } from './distribution';

interface Props {
  distribution: DisplayedDistribution;
  /**
   * Only replaces the two amounts. The percentages and the proportions of the bar stay visible.
   */
  hideAmount: boolean;
}

/** The available and the staked part of the total. */
export function AssetDistributionBar({ distribution, hideAmount }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // The ratio and its remainder serve as flex weights: 0.25 gives the available part a quarter of
  // the space and the staked part three quarters. At exactly 0 or 1 the empty segment is left out,
  // since even without a width it would still cause the gap of 2 beside the other one.
  const { spotBarWidthRatio } = distribution;
  return (
    <View style={styles.box}>
      <View style={styles.bar}>
        {spotBarWidthRatio > 0 && <View style={{ flex: spotBarWidthRatio, backgroundColor: colors.text3 }} />}
        {spotBarWidthRatio < 1 && (
          <View style={{ flex: 1 - spotBarWidthRatio, backgroundColor: colors.primary }} />
        )}
      </View>
      <View style={styles.parts}>
        <Part
          color="text3"
          label={t('wallet_con_title_spot')}
          percent={distribution.spotPercentText}
          amount={UiWalletUtils.makeAssetHidden(hideAmount, distribution.spotAmountText)}
        />
        <Part
          color="primary"
          label={t('wallet_con_title_staked')}
          percent={distribution.stakedPercentText}
          amount={UiWalletUtils.makeAssetHidden(hideAmount, distribution.stakedAmountText)}
        />
      </View>
    </View>
  );
}

interface PartProps {
  /**
   * A colour role, not a colour value, because `Part` looks it up in the current theme. It has to
   * match the segment drawn for the same part.
   */
  color: SolidColorRole;
  label: string;
  percent: string;
  amount: string;
}

/**
 * `accessible` joins the label, the percentage and the amount into one element for screen readers.
 */
function Part({ color, label, percent, amount }: PartProps) {
  const { colors } = useTheme();
  return (
    <View accessible style={styles.part}>
      <View style={styles.label}>
        <View style={[styles.dot, { backgroundColor: colors[color] }]} />
        <Text variant="support" color="text3" numeric>
          {`${label} ${percent}`}
        </Text>
      </View>
      <FittingNumber>
        <Text variant="supportStrong" numeric numberOfLines={1}>
          {amount}
        </Text>
      </FittingNumber>
    </View>
  );
}

/**
 * The segments have square corners themselves; `overflow: 'hidden'` on the bar cuts them to its
 * rounded shape.
 */
const styles = StyleSheet.create({
  box: { gap: space.s },
  bar: { flexDirection: 'row', height: 6, gap: 2, borderRadius: corner.tick, overflow: 'hidden' },
  parts: { flexDirection: 'row', gap: space.m },
  part: { flex: 1, gap: space.xxs },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
