/*
 * Draws the card as two layers, the body with its chip and the waves, which can be used alone or
 * stacked. Both layers share one view box and one size calculation, so at equal widths their
 * shapes line up without further positioning.
 */
import { View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

const CARD = { width: 156, height: 98 };
const VIEW_BOX = `0 0 ${CARD.width} ${CARD.height}`;

interface PartProps {
  line: string;
  width?: number;
}

/**
 * Keeps the proportions of the card: a width of 78 gives a height of 78 * 98 / 156 = 49.
 */
const sizeOf = (width: number) => ({ width, height: (width * CARD.height) / CARD.width });

/** The card and its chip. */
export function RoCardBody({ line, width = CARD.width }: PartProps) {
  const { colors } = useTheme();
  return (
    <Svg {...sizeOf(width)} viewBox={VIEW_BOX}>
      <Rect
        x={1}
        y={1}
        width={CARD.width - 2}
        height={CARD.height - 2}
        rx={10}
        fill={colors.surface3}
        stroke={line}
        strokeWidth={2}
      />
      <Rect
        x={18}
        y={36}
        width={30}
        height={24}
        rx={4}
        fill="none"
        stroke={colors.text3}
        strokeWidth={1.75}
      />
    </Svg>
  );
}

/** The symbol for NFC. */
export function RoCardWaves({ line, width = CARD.width }: PartProps) {
  // Each arc starts further right and is taller, but all are centred on y = 49, half the card's
  // height: wave 0 runs from 40 to 58, wave 2 from 30 to 68.
  return (
    <Svg {...sizeOf(width)} viewBox={VIEW_BOX}>
      {[0, 1, 2].map(wave => (
        <Path
          key={wave}
          d={`M${112 + wave * 9} ${40 - wave * 5} q${6 + wave * 2} ${9 + wave * 5} 0 ${18 + wave * 10}`}
          fill="none"
          stroke={line}
          strokeWidth={2.5}
          strokeLinecap="round"
        />
      ))}
    </Svg>
  );
}

/** A picture of a Ro card. */
export function RoCardPicture({ width = CARD.width }: { width?: number }) {
  const { colors } = useTheme();
  // The waves are positioned absolutely, as they would otherwise be laid out below the body.
  return (
    <View style={sizeOf(width)} aria-hidden>
      <RoCardBody line={colors.stroke} width={width} />
      <View style={{ position: 'absolute' }}>
        <RoCardWaves line={colors.text3} width={width} />
      </View>
    </View>
  );
}
