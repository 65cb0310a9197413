import { face } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** Of `Header` and `ThemeHeader`; screens size header rows of their own by it. */
export const HEADER_HEIGHT = 48;
export const HEADER_ICON_SIZE = 24;
/** An icon, 16 from the edge and from the title. */
export const HEADER_SIDE_WIDTH = HEADER_ICON_SIZE + 32;
/** Of `BaseHeader` and `BackHeader`. */
export const DEFAULT_HEADER_HEIGHT = 48;

export const useHeaderStyles = makeStyles(({ colors }) => ({
  headerTitle: { ...face.medium, fontSize: 18, lineHeight: 25.2, color: colors.text1 },
}));
