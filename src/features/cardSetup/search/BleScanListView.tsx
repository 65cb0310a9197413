import { ScrollView, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { useFadeAnimatedStyle, useTransformYAnimatedStyle } from './animatedStyles';
import { BleRadarView } from './BleRadarView';

const ROW_HEIGHT = 48;
const SHORT_WINDOW = 740;

/** A whole number of rows, in three eighths of the window. */
const getListHeight = (windowHeight: number): number =>
  Math.floor((3 * windowHeight) / 8 / ROW_HEIGHT) * ROW_HEIGHT;

interface Props {
  items: { id: string; deviceName: string }[];
  isScaning?: boolean;
  selectedIndex?: number | undefined;
  onSelected?: (index: number) => void;
}

/** The cards in reach, below the radar that finds them. */
export function BleScanListView({ items, isScaning = false, selectedIndex, onSelected }: Props) {
  const styles = useStyles();
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const radarStyle = useTransformYAnimatedStyle({
    // On a short screen it would end up behind the texts.
    toYValue: height < SHORT_WINDOW ? 0 : -(ROW_HEIGHT + top),
    transformYAnimation: isScaning && items.length > 0,
  });
  const { fadeAnimatedStyle } = useFadeAnimatedStyle({ fadeAnimation: items.length > 0 });
  return (
    <>
      <Animated.View style={[styles.radar, radarStyle]} pointerEvents="none">
        <BleRadarView
          width={width}
          height={width / 1.5}
          maxScale={2}
          rippleInterval={1000}
          disabled={!isScaning}
          iconBackgroundColor="transparent"
          disabledBackgroundColor="transparent"
        >
          <Icon name="bluetooth" size={36} />
        </BleRadarView>
      </Animated.View>
      <Animated.View style={fadeAnimatedStyle}>
        <ScrollView style={[styles.list, { height: getListHeight(height) }]}>
          {items.map(({ id, deviceName }, index) => (
            <View key={id} style={styles.row}>
              <BluetoothItem
                index={index}
                deviceName={deviceName}
                isSelected={index === selectedIndex}
                onSelected={onSelected}
              />
            </View>
          ))}
        </ScrollView>
      </Animated.View>
    </>
  );
}

interface ItemProps {
  style?: StyleProp<ViewStyle>;
  index: number;
  deviceName: string;
  isSelected: boolean;
  onSelected?: ((index: number) => void) | undefined;
}

export function BluetoothItem({ style, index, deviceName, isSelected, onSelected }: ItemProps) {
  const styles = useStyles();
  return (
    <Touchable style={[styles.item, style]} aria-selected={isSelected} onPress={() => onSelected?.(index)}>
      <Text numeric color={isSelected ? 'highlight' : 'text1'} style={styles.name}>
        {deviceName}
      </Text>
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  radar: { overflow: 'visible' },
  list: { marginVertical: 16 },
  row: {
    height: ROW_HEIGHT,
    justifyContent: 'center',
    borderBottomWidth: 0.5,
    borderBottomColor: colors.divider2,
  },
  item: { width: '100%', height: '100%', justifyContent: 'center', paddingHorizontal: 16 },
  name: { fontSize: 16, lineHeight: 24, marginVertical: 5, textAlign: 'center' },
}));
