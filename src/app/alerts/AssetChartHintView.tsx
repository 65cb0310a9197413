/*
 * Places a card with a text and a button under a circular spotlight, and an arrow between the two.
 * All positions are calculated from the left of the window and turned into distances from the
 * start of the line at the end.
 */
import { useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { SPOTLIGHT_OUTER_RING_PADDING } from '@/ui/spotlight/SpotlightOverlay';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';

const CARD_WIDTH = 272;
/**
 * One more than the 10 between the top of the arrow and the top of the card. The arrow is drawn
 * after the card, so its filled base covers the card's border of 1 there, and the two look like
 * one shape.
 */
const ARROW = { width: 16, height: 11 };
/**
 * The smallest distance between the card and the sides of the window. The arrow isn't held to it,
 * since it has to stay under the centre of the spotlight.
 */
const EDGE = 16;

interface Props {
  /** The centre of the spotlight that the arrow points at. */
  cx: number;
  cy: number;
  radius: number;
  onDismiss: () => void;
  descText: string;
  buttonText: string;
  buttonTestId: string;
}

/** A card below a spotlight, centred as far as the edges of the screen allow. */
export function AssetChartHintView({ cx, cy, radius, onDismiss, descText, buttonText, buttonTestId }: Props) {
  const styles = useStyles();
  const { colors } = useTheme();
  const screen = useWindowDimensions();
  /** Measured from the left, like the spotlight. On phones, the style "left" means the start of the line. */
  const place = (left: number, width: number) => ({
    start: isLaidOutRightToLeft() ? screen.width - left - width : left,
  });
  const top = cy + radius + SPOTLIGHT_OUTER_RING_PADDING + 1;
  // In a window 360 wide, the card may start between 16 and 72. With `cx` at 300, centring gives
  // 164, which is cut to 72; with `cx` at 100, it gives -36, which is raised to 16. In a
  // right-to-left layout, 72 becomes a start of 360 - 72 - 272 = 16.
  const cardLeft = Math.min(Math.max(EDGE, cx - CARD_WIDTH / 2), screen.width - CARD_WIDTH - EDGE);
  return (
    <>
      <View style={[styles.card, { top: top + 10 }, place(cardLeft, CARD_WIDTH)]}>
        <Text style={styles.text}>{descText}</Text>
        <ContainedButton
          shape="rectangle"
          height={40}
          text={buttonText}
          testId={buttonTestId}
          onClicked={onDismiss}
        />
      </View>
      <View style={[styles.arrow, { top }, place(cx - ARROW.width / 2, ARROW.width)]} pointerEvents="none">
        <Svg {...ARROW} viewBox="0 0 16 11">
          <Path d="M0 11 8 0l8 11" fill={colors.surface} stroke={colors.stroke} />
        </Svg>
      </View>
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    position: 'absolute',
    width: CARD_WIDTH,
    gap: space.m,
    padding: space.m,
    borderRadius: corner.card,
    borderWidth: 1,
    borderColor: colors.stroke,
    backgroundColor: colors.surface,
  },
  arrow: { position: 'absolute' },
  text: { fontSize: 16, lineHeight: 22 },
}));
