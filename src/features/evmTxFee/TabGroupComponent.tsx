/*
 * Draws the two tabs of the fee editor, each with a bar at its lower edge that is coloured for the
 * open one. The parent owns the selection: a press reports the index, and the tab opens when
 * `tabIndex` comes back changed.
 */
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

/**
 * The position of a title is the index given to `setTabIndex`, so reordering these would open the
 * wrong editor unless `FeeEditorTab` changes too.
 */
const TITLES = ['cmm_feeBasic', 'cmm_feeAdvanced'] as const;

interface Props {
  tabIndex: number;
  setTabIndex: (index: number) => void;
}

export function TabGroupComponent({ tabIndex, setTabIndex }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.row} role="tablist">
      {TITLES.map((titleKey, index) => {
        const isOpen = index === tabIndex;
        return (
          <Touchable
            key={titleKey}
            role="tab"
            aria-selected={isOpen}
            style={styles.tab}
            onPress={() => setTabIndex(index)}
          >
            <Text variant="bodyStrong" color={isOpen ? 'text1' : 'text4'}>
              {t(titleKey)}
            </Text>
            <View style={[styles.bar, { backgroundColor: isOpen ? colors.primary : colors.disabled }]} />
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Each tab takes half of the row, which fits exactly two titles. The bar is positioned absolutely,
 * so it doesn't push the centred title upwards.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colors.divider2 },
  tab: { width: '50%', height: height.touch, alignItems: 'center', justifyContent: 'center' },
  bar: { position: 'absolute', bottom: 0, width: space.xl, height: 3, borderRadius: corner.tick },
}));
