/*
 * Draws a fixed-width text bubble with an arrow that points up at an icon. The arrow's height goes
 * into both the bubble's top margin and the arrow's negative offset, and its fill is read from the
 * bubble's style, so the two parts stay joined.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/**
 * The path below is drawn for exactly this box, so another size needs another path. With the
 * default width of 20, the arrow sits (20 - 10) / 2 = 5 from the end.
 */
const ARROW = { width: 10, height: 6 };

interface Props {
  text: string;
  gap?: number;
  /** The width of the icon. The bubble is aligned with its end. */
  width?: number;
}

/** A bubble below an icon, with an arrow towards it. */
export function BottomHintView({ text, gap = 8, width = 20 }: Props) {
  const styles = useStyles();
  return (
    <View style={[styles.bubble, { marginTop: gap + ARROW.height }]}>
      <View style={[styles.arrow, { end: (width - ARROW.width) / 2 }]} aria-hidden>
        <Svg {...ARROW}>
          <Path d="M0 6 5 0 10 6z" fill={styles.bubble.backgroundColor} />
        </Svg>
      </View>
      <Text variant="supportStrong" style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  bubble: {
    width: 200,
    borderRadius: corner.tick,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    backgroundColor: colors.tertiary,
  },
  arrow: { position: 'absolute', top: -ARROW.height },
  text: { color: colors.onTertiary, textAlign: 'center' },
}));
