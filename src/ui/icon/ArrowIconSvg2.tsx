import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { useTheme } from '@/ui/theme/useTheme';

const DEGREES = { UP: 180, RIGHT: 270, DOWN: 0, LEFT: 90 } as const;

interface Props {
  style?: StyleProp<ViewStyle>;
  size?: number;
  fill?: string;
  rotation?: keyof typeof DEGREES;
  /** Replaces `rotation`. At 0, the arrow points down. */
  rotationDegree?: number;
}

/** An arrow with a shaft. `RIGHT` means forward here too. */
export function ArrowIconSvg2({ style, size = 16, fill, rotation = 'UP', rotationDegree }: Props) {
  const { colors } = useTheme();
  const degrees = rotationDegree ?? DEGREES[rotation];
  // Rotating by 90 degrees the other way mirrors the arrow.
  const turn = rotationDegree === undefined && isLaidOutRightToLeft() ? -degrees : degrees;
  return (
    <View style={[{ transform: [{ rotate: `${turn}deg` }] }, style]} aria-hidden>
      <Svg width={size} height={size} viewBox="0 0 16 16">
        <Path
          d="M8 3v10M3.75 8.75 8 13l4.25-4.25"
          fill="none"
          stroke={fill ?? colors.text1}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}
