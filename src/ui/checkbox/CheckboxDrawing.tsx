/*
 * Draws a checkbox in a 20 by 20 view box, filled with a tick in theme colours or as an empty
 * outline in the caller's colour, and leaves presses and screen readers to the component around
 * it.
 */
import Svg, { Path, Rect } from 'react-native-svg';
import { ICON_LINE } from '@/ui/icon/Icon';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  checked: boolean;
  width: number;
  height: number;
  /**
   * Has no effect while checked is true, as the filled square has no stroke.
   */
  outline: string;
}

export function CheckboxDrawing({ checked, width, height, outline }: Props) {
  const { colors } = useTheme();
  return (
    <Svg width={width} height={height} viewBox="0 0 20 20" aria-hidden>
      {checked ? (
        <>
          <Rect x={0.75} y={0.75} width={18.5} height={18.5} rx={5} fill={colors.primary} />
          <Path
            d="m5.75 10.25 3 3 5.5-6"
            fill="none"
            stroke={colors.onPrimary}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </>
      ) : (
        <Rect
          x={1.5}
          y={1.5}
          width={17}
          height={17}
          rx={4.25}
          fill="none"
          stroke={outline}
          strokeWidth={ICON_LINE * 0.85}
        />
      )}
    </Svg>
  );
}
