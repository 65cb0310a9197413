/*
 * Shows the change of the total as an amount, a percentage and a time label, next to a button that
 * expands the details. The container collects the currency symbol and the visibility of amounts,
 * turns the summary into display texts and supplies the action for the time label.
 * `AssetChangeSummaryRow` then only lays out what it is given. The kind of the time label decides
 * whether it can be pressed and whether the button has room for its text.
 */
import type { ComponentType, PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ChartPeriod } from '@/database/prices/chartPeriods.table';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { flowActions } from '@/state/flow';
import { useIsVisibleAsset } from '@/state/wallet';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useFiatNarrowSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { PERIOD_KEYS } from '../chart/periodTexts';
import { AssetChartHintLayoutDetector } from './AssetChartHintLayoutDetector';
import {
  type AssetChangeSummary,
  type Direction,
  type DisplayedChangeSummary,
  type TimeLabel as TimeLabelContent,
  UiAssetChangeSummaryMapper,
} from './changeSummary';

/**
 * The row's parts share this height and clip what lies beyond it. They rely on it being exactly
 * one line: with another height in one place, wrapped parts would show or visible ones be cut.
 */
export const CHANGE_ROW_HEIGHT = 24;

interface ContainerProps {
  summary: AssetChangeSummary;
  isExpanded: boolean;
  onToggleExpanded: () => void;
  /**
   * Hides the time label as well, not only the button.
   */
  hideDetailButton: boolean;
}

/** The change of the total, and the button that opens the chart. */
export function AssetChangeSummaryRowContainer({ summary, ...rest }: ContainerProps) {
  const fiatSymbol = useFiatNarrowSymbol();
  const isVisibleAsset = useIsVisibleAsset();
  const dispatch = useDispatch();
  // The wrapper is handed in from here, so the row itself also works without the hint.
  return (
    <AssetChangeSummaryRow
      {...rest}
      summary={UiAssetChangeSummaryMapper.toDisplay(summary, fiatSymbol)}
      hideAssetAmount={!isVisibleAsset}
      timeLabelWrapper={AssetChartHintLayoutDetector}
      onTimeLabelPress={() => dispatch(flowActions.assetChangeCalculationHelpModalShown())}
    />
  );
}

/**
 * Takes the summary in its display form, with finished texts and a direction for each number.
 */
interface RowProps extends Omit<ContainerProps, 'summary'> {
  summary: DisplayedChangeSummary;
  hideAssetAmount: boolean;
  timeLabelWrapper?: ComponentType<PropsWithChildren>;
  onTimeLabelPress: () => void;
}

export function AssetChangeSummaryRow({
  summary,
  isExpanded,
  onToggleExpanded,
  hideAssetAmount,
  hideDetailButton,
  timeLabelWrapper,
  onTimeLabelPress,
}: RowProps) {
  const { changeAmountText, amountDirection, changePercentText, percentDirection, timeLabel } = summary;
  // Hiding the amount has to cover its direction, too: the text turns to the neutral `text3`,
  // because green or red would still tell gain from loss, and the percentage is left out
  // altogether. The time label stays, as it says nothing about the assets.
  return (
    <View style={styles.row}>
      <View style={styles.left}>
        <Text
          variant="supportStrong"
          numeric
          numberOfLines={1}
          color={hideAssetAmount ? 'text3' : COLORS[amountDirection][0]}
          style={styles.amount}
        >
          {UiWalletUtils.makeAssetHidden(hideAssetAmount, changeAmountText)}
        </Text>
        <View style={styles.beside}>
          {!hideAssetAmount && <ChangePercentPill text={changePercentText} direction={percentDirection} />}
          {!hideDetailButton && (
            <TimeLabel timeLabel={timeLabel} wrapper={timeLabelWrapper} onPress={onTimeLabelPress} />
          )}
        </View>
      </View>
      {!hideDetailButton && (
        <ExpandToggleIndicator
          isExpanded={isExpanded}
          // A full date needs the space of the button's label.
          isNarrow={timeLabel.kind === 'timestamp'}
          onPress={onToggleExpanded}
        />
      )}
    </View>
  );
}

/** The colours of text and background. */
const COLORS: Record<Direction, [SolidColorRole, SolidColorRole]> = {
  up: ['success', 'statusBarBgSuccess'],
  down: ['error', 'statusBarBgError'],
  flat: ['text3', 'label'],
};

export function ChangePercentPill({ text, direction }: { text: string; direction: Direction }) {
  const { colors } = useTheme();
  // For example, `down` gives `error` for the text on `statusBarBgError`.
  const [color, background] = COLORS[direction];
  return (
    <View style={[styles.pill, { backgroundColor: colors[background] }]}>
      <Text variant="supportStrong" numeric color={color}>
        {text}
      </Text>
    </View>
  );
}

interface TimeLabelProps {
  timeLabel: TimeLabelContent;
  /**
   * Goes around a period only, never around a date.
   */
  wrapper?: ComponentType<PropsWithChildren>;
  onPress: () => void;
}

/** Pressing a period shows an explanation. A date from the chart is only text. */
function TimeLabel({ timeLabel, wrapper: Wrapper, onPress }: TimeLabelProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { kind, text } = timeLabel;
  switch (kind) {
    case 'timestamp':
      return (
        <Text variant="support" color="text2" numeric numberOfLines={1}>
          {text}
        </Text>
      );
    case 'range': {
      // The text of a range is not ready to be shown: it has to be a key of `PERIOD_KEYS`, which
      // leads to the translation. The cast claims this without a check at run time.
      const label = (
        <Touchable hitSlop={20} onPress={onPress} style={[styles.range, { borderColor: colors.text2 }]}>
          <Text variant="support" color="text2">
            {t(PERIOD_KEYS[text as ChartPeriod])}
          </Text>
        </Touchable>
      );
      return Wrapper ? <Wrapper>{label}</Wrapper> : label;
    }
    default:
      // Reached only if a summary brings a kind that isn't handled above. The message holds the
      // whole label, to show where it came from.
      throw new Error(`TimeLabel: unknown timeLabel.kind, timeLabel=${JSON.stringify(timeLabel)}`);
  }
}

interface ToggleProps {
  isExpanded: boolean;
  /**
   * Leaves out the button's text, so that only the chevron remains.
   */
  isNarrow: boolean;
  onPress: () => void;
}

function ExpandToggleIndicator({ isExpanded, isNarrow, onPress }: ToggleProps) {
  const { t } = useTranslation();
  // The `aria-label` names the button even when its text is left out or clipped. With a `hitSlop`
  // of 24 on each side, the 24 high button can take presses over a height of up to 72.
  return (
    <Touchable
      hitSlop={24}
      aria-label={t('wallet_btn_detail')}
      aria-expanded={isExpanded}
      onPress={onPress}
      style={styles.toggle}
    >
      <View style={styles.chevron}>
        <AnimatedChevron isExpanded={isExpanded} />
      </View>
      {!isNarrow && (
        <Text variant="support" color="text2">
          {t('wallet_btn_detail')}
        </Text>
      )}
    </Touchable>
  );
}

/**
 * Both halves wrap inside a fixed height and clip the rest, but at opposite ends. In `left`,
 * `flex-end` keeps the last line: two lines need 48 of the 24 available, so the first one ends up
 * above the edge. In `toggle`, the first line stays, which is why the chevron comes first in the
 * markup, and `row-reverse` still puts it on the right. With a `flexShrink` of 1e6 against 1,
 * `toggle` gives up nearly all of the missing width until it reaches `minWidth`, and only then
 * does `left` shrink noticeably.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.xs,
    minHeight: CHANGE_ROW_HEIGHT,
  },
  // Without room for all, the amount alone stands on a first line, which isn't visible: the total is shown above anyway.
  left: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-end',
    columnGap: space.xs,
    flexShrink: 1,
    height: CHANGE_ROW_HEIGHT,
    overflow: 'hidden',
  },
  amount: { lineHeight: CHANGE_ROW_HEIGHT },
  beside: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: CHANGE_ROW_HEIGHT },
  pill: { paddingHorizontal: 6, paddingVertical: 1, borderRadius: corner.tick },
  range: { borderBottomWidth: 1, borderStyle: 'dashed' },
  // The label is hidden before any number is cut: it wraps to a second line that isn't visible.
  toggle: {
    flexDirection: 'row-reverse',
    flexWrap: 'wrap',
    flexShrink: 1e6,
    minWidth: space.m,
    height: CHANGE_ROW_HEIGHT,
    alignItems: 'center',
    columnGap: space.xxs,
    overflow: 'hidden',
  },
  chevron: { height: CHANGE_ROW_HEIGHT, justifyContent: 'center' },
});
