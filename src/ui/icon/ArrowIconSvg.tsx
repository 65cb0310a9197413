/*
 * Draws one chevron that points up and turns it to the wanted direction, so a single path serves
 * all four. Left and right are also mirrored when the layout runs right to left.
 */
import Svg, { Path } from 'react-native-svg';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * Clockwise turns from the drawn shape, which points up.
 */
const DEGREES = { UP: 0, RIGHT: 90, DOWN: 180, LEFT: 270 } as const;

interface Props {
  width?: number;
  height?: number;
  fill?: string;
  type?: keyof typeof DEGREES;
  /** In degrees. Only used without a `type`. */
  rotation?: number;
}

/** A chevron. `RIGHT` means forward, so it points left in right-to-left languages. */
export function ArrowIconSvg({ width = 18, height = 18, fill, type = 'UP', rotation = 0 }: Props) {
  const { colors } = useTheme();
  // `UP` is 0 and therefore falls through to `rotation`. As `UP` is also the default, a caller who
  // passes only `rotation={45}` gets 45 degrees, while `RIGHT` gives 90 whatever `rotation` says.
  const degrees = DEGREES[type] || rotation;
  // Up, down and free angles keep their direction in every language. The mirroring comes before
  // the rotation in the transform list, so it acts on the chevron already turned: `RIGHT` turns by
  // 90 degrees, then flips to point left. In the opposite order the flip would do nothing, since
  // the upright chevron is symmetrical.
  const isMirrored = (type === 'RIGHT' || type === 'LEFT') && isLaidOutRightToLeft();
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 18 18"
      style={{ transform: [{ scaleX: isMirrored ? -1 : 1 }, { rotate: `${degrees}deg` }] }}
      aria-hidden
    >
      <Path
        fill={fill ?? colors.text1}
        d="M9 5.6a.75.75 0 0 1 .53.22l4.25 4.25a.75.75 0 0 1-1.06 1.06L9 7.41l-3.72 3.72a.75.75 0 0 1-1.06-1.06l4.25-4.25A.75.75 0 0 1 9 5.6Z"
      />
    </Svg>
  );
}
