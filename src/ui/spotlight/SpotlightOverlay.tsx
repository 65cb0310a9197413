import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

/** The distance between the hole and the ring around it. */
export const SPOTLIGHT_OUTER_RING_PADDING = 8;

interface Props {
  /** The centre of the hole, from the top left corner of the screen. */
  cx: number;
  cy: number;
  radius: number;
}

/** Darkens the screen except for a round hole, to highlight something. */
export function SpotlightOverlay({ cx, cy, radius }: Props) {
  const { colors } = useTheme();
  const { width, height } = useWindowDimensions();
  const hole = `M${cx - radius} ${cy}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <Svg width={width} height={height}>
        <Path
          d={`M0 0H${width}V${height}H0Z${hole}`}
          fill={colors.black}
          fillOpacity={0.65}
          fillRule="evenodd"
        />
        <Circle
          cx={cx}
          cy={cy}
          r={radius + SPOTLIGHT_OUTER_RING_PADDING / 2}
          fill="none"
          stroke={colors.white}
          strokeOpacity={0.25}
          strokeWidth={SPOTLIGHT_OUTER_RING_PADDING}
        />
      </Svg>
    </View>
  );
}
