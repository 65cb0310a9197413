import { face } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** The height of `Header` and `ThemeHeader`. Screens also use it for their own headers. */
export const HEADER_HEIGHT = 48;
export const HEADER_ICON_SIZE = 24;
/** The width of an icon with a padding of 16 on both sides. */
export const HEADER_SIDE_WIDTH = HEADER_ICON_SIZE + 32;
/** The height of `BaseHeader` and `BackHeader`. */
export const DEFAULT_HEADER_HEIGHT = 48;

export const useHeaderStyles = makeStyles(({ colors }) => ({
  headerTitle: { ...face.medium, fontSize: 18, lineHeight: 25.2, color: colors.text1 },
}));
