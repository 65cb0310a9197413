import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Rect } from 'react-native-svg';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/useTheme';

/** The standard size of a card's picture. */
export const cardStyles = StyleSheet.create({ cardStyle: { width: 100, height: 160, marginBottom: 25 } });

interface Props {
  width?: number;
  height?: number;
  /** Highlights the button that the user should press. */
  showsButton?: boolean;
  /** The text on the card's screen. By default, two lines are drawn instead. */
  text?: string | undefined;
}

/** A picture of a card with a screen and a button. The text beside it says what to do. */
export function CardPicture({ width = 100, height = 160, showsButton = false, text }: Props) {
  const { colors } = useTheme();
  const scale = width / 100;
  return (
    <View style={{ width, height }} aria-hidden>
      <Svg width={width} height={height} viewBox="0 0 100 160" aria-hidden>
        <Rect x={1} y={1} width={98} height={158} rx={10} fill={colors.surface3} stroke={colors.stroke} />
        <Rect x={18} y={20} width={64} height={34} rx={4} fill={colors.black} />
        {text === undefined && (
          <>
            <Rect x={26} y={30} width={34} height={4} rx={2} fill={colors.text3} />
            <Rect x={26} y={39} width={22} height={4} rx={2} fill={colors.text3} />
          </>
        )}
        {showsButton && <Circle cx={50} cy={122} r={20} fill={colors.primary} opacity={0.2} />}
        <Circle
          cx={50}
          cy={122}
          r={12}
          fill="none"
          stroke={showsButton ? colors.primary : colors.text3}
          strokeWidth={2}
        />
      </Svg>
      {!!text && (
        <View
          style={[
            styles.screen,
            { left: 18 * scale, top: 20 * scale, width: 64 * scale, height: 34 * scale },
          ]}
        >
          <Text
            numberOfLines={2}
            style={{
              fontFamily: 'monospace',
              fontSize: 12 * scale,
              lineHeight: 15 * scale,
              color: colors.white,
            }}
          >
            {text}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
});
