/*
 * Shows the radar with the caller's hint below it, and under them a list of cards to choose from.
 * Both animations depend on whether there are items: the first one fades the list in, and during a
 * scan it also makes the radar and the hint move up a little. Neither is undone when the items go
 * away. A press on a row passes its index to onSelected, and the highlight comes back through
 * selectedIndex, so the caller owns the selection.
 */
import { parseCardIdFromBleDeviceName } from 'card/bluetooth/deviceName';
import type { PropsWithChildren } from 'react';
import { ScrollView, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useFadeAnimatedStyle, useTransformYAnimatedStyle } from './animatedStyles';
import { BleRadarView } from './BleRadarView';

/**
 * The space one row takes, including the gap below it. If it were 64, a window 800 high would
 * allow 300 for the list, which getListHeight cuts down to four rows, 256.
 */
const ROW_HEIGHT = height.row;
/** Small enough that the circles don't reach the texts above. */
const RADAR_SIZE = 280;
/**
 * The circles end exactly RADAR_SIZE wide: the radar gets a width of 280 / 2 + 50 = 190, takes off
 * the disc's 50 and scales the remaining 140 by 2.
 */
const RIPPLE_SCALE = 2;
const DISC_SIZE = 50;

/** Shows only complete rows, in at most 3/8 of the window's height. */
const getListHeight = (windowHeight: number): number =>
  Math.floor((3 * windowHeight) / 8 / ROW_HEIGHT) * ROW_HEIGHT;

interface Props extends PropsWithChildren {
  items: { id: string; deviceName: string }[];
  isScaning?: boolean;
  /**
   * Undefined and -1 both highlight no row.
   */
  selectedIndex?: number | undefined;
  onSelected?: (index: number) => void;
}

/** The list of cards nearby, below the radar animation and a hint. */
export function BleScanListView({ items, isScaning = false, selectedIndex, onSelected, children }: Props) {
  const styles = useStyles();
  const { height: windowHeight } = useWindowDimensions();
  // The hint is inside the same animated view, so it moves with the radar and keeps its distance.
  const radarStyle = useTransformYAnimatedStyle({
    toYValue: -space.m,
    transformYAnimation: isScaning && items.length > 0,
  });
  const { fadeAnimatedStyle } = useFadeAnimatedStyle({ duration: 200, fadeAnimation: items.length > 0 });
  return (
    <>
      <Animated.View style={[styles.radar, radarStyle]} pointerEvents="box-none">
        <BleRadarView
          width={RADAR_SIZE / RIPPLE_SCALE + DISC_SIZE}
          height={RADAR_SIZE}
          contentSize={DISC_SIZE}
          maxScale={RIPPLE_SCALE}
          rippleInterval={1000}
          disabled={!isScaning}
          iconBackgroundColor="transparent"
          disabledBackgroundColor="transparent"
        >
          <Icon name="bluetooth" size={36} />
        </BleRadarView>
        {children}
      </Animated.View>
      <Animated.View style={fadeAnimatedStyle}>
        <ScrollView style={{ maxHeight: getListHeight(windowHeight) }}>
          {items.map(({ id, deviceName }, index) => (
            <BluetoothItem
              key={id}
              index={index}
              deviceName={deviceName}
              isSelected={index === selectedIndex}
              onSelected={onSelected}
            />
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

/**
 * The title shows the id parsed from the name, while the accessibility label keeps the whole
 * device name.
 */
export function BluetoothItem({ style, index, deviceName, isSelected, onSelected }: ItemProps) {
  const styles = useStyles();
  return (
    <Row
      icon={
        <View style={styles.icon}>
          <Icon name="credit-card" color={isSelected ? 'highlight' : 'text1'} />
        </View>
      }
      title={
        <Text variant="heading" numeric color={isSelected ? 'highlight' : 'text1'}>
          {parseCardIdFromBleDeviceName(deviceName)}
        </Text>
      }
      hasArrow
      aria-label={deviceName}
      aria-selected={isSelected}
      inset={space.m}
      style={[styles.item, style]}
      onPress={() => onSelected?.(index)}
    />
  );
}

/**
 * An item's minHeight and bottom margin add up to ROW_HEIGHT. If only one of them changed, the
 * list's height would cut through a row.
 */
const useStyles = makeStyles(({ colors }) => ({
  radar: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  item: {
    minHeight: ROW_HEIGHT - space.xs,
    marginHorizontal: edge.card,
    marginBottom: space.xs,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
}));
