import { StyleSheet } from 'react-native';
import Svg, { Circle, Rect } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

/** How large a card is drawn wherever one stands for itself. */
export const cardStyles = StyleSheet.create({ cardStyle: { width: 100, height: 160, marginBottom: 25 } });

interface Props {
  width?: number;
  height?: number;
  /** Points at the button that the person is to press. */
  showsButton?: boolean;
}

/** A card with its screen and its button. */
export function CardPicture({ width = 100, height = 160, showsButton = false }: Props) {
  const { colors } = useTheme();
  return (
    <Svg width={width} height={height} viewBox="0 0 100 160" aria-hidden>
      <Rect x={1} y={1} width={98} height={158} rx={10} fill={colors.surface3} stroke={colors.stroke} />
      <Rect x={18} y={20} width={64} height={34} rx={4} fill={colors.black} />
      <Rect x={26} y={30} width={34} height={4} rx={2} fill={colors.text3} />
      <Rect x={26} y={39} width={22} height={4} rx={2} fill={colors.text3} />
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
  );
}
