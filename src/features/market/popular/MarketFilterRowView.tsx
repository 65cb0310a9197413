/*
 * Shows the current category and order as two chips that open the matching sheet. The values come
 * in as props, and a press only records in the store which sheet is wanted; the sheets themselves
 * are rendered by MarketFilterSheetsContainer.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { flowActions } from '@/state/flow';
import { type MarketFilter, MarketFilterSheet } from '@/state/marketFilter';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { marketCategoryLabelKeys, marketSortLabelKeys } from './filterLabels';

/** The buttons for the category and order of the list. */
export function MarketFilterRowView({ category, sort }: MarketFilter) {
  const dispatch = useDispatch();
  // Called while rendering, and returns the handler for the press. Dispatching directly here would
  // open a sheet on each render.
  const open = (sheet: MarketFilterSheet) => () => dispatch(flowActions.marketFilterSheetShown(sheet));
  return (
    <View style={styles.row}>
      <Chip labelKey={marketCategoryLabelKeys[category].title} onPress={open(MarketFilterSheet.Category)} />
      <Chip labelKey={marketSortLabelKeys[sort].title} onPress={open(MarketFilterSheet.Sort)} />
    </View>
  );
}

/**
 * The text is limited to one line and may shrink, so a long translation is cut off and the arrow
 * remains visible.
 */
function Chip({ labelKey, onPress }: { labelKey: TextKey; onPress: () => void }) {
  const chipStyles = useChipStyles();
  const { t } = useTranslation();
  return (
    <Touchable hitSlop={space.xs} onPress={onPress} style={chipStyles.chip}>
      <Text variant="supportStrong" color="text2" numberOfLines={1} style={styles.label}>
        {t(labelKey)}
      </Text>
      <Icon name="chevron-down" size={16} color="text3" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: space.s,
    paddingHorizontal: edge.card,
    paddingBottom: space.xs,
  },
  label: { flexShrink: 1 },
});

/**
 * Made from the theme because the background depends on it, unlike the static styles above. The
 * height is a minimum, so the chip can grow with a larger font.
 */
const useChipStyles = makeStyles(({ colors }) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: space.xxs,
    minHeight: 36,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.surface,
  },
}));
