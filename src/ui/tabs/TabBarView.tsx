/*
 * Puts `Tabs` in a row with the theme's background. Callers give the indicator settings as
 * separate props, which are gathered here into the `tabStyle` object that `Tabs` takes.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/useTheme';
import { type Tab, type TabStyle, Tabs } from './Tabs';

interface Props extends TabStyle {
  tabTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  tabs: readonly Tab[];
  tabIndex: number;
  /**
   * Gets the key of the pressed tab, whereas the selection comes in as an index. The parent has to
   * map one to the other.
   */
  onTabChanged: (key: string) => void;
}

export function TabBarView({
  tabTextStyle,
  style,
  indicatorPadding,
  customTabWidth,
  indicatorColor,
  tabs,
  tabIndex,
  onTabChanged,
}: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.row, { backgroundColor: colors.background }, style]}>
      <Tabs
        tabTextStyle={tabTextStyle}
        tabs={tabs}
        currentIndex={tabIndex}
        tabStyle={{ indicatorPadding, customTabWidth, indicatorColor }}
        onTabChanged={onTabChanged}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-between' } });
