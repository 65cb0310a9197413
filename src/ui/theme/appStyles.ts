import { makeStyles } from './useTheme';

export const AppStyles = {
  /** Enlarges the touch area of small controls. */
  hitSlop: { left: 20, top: 20, right: 20, bottom: 20 },
} as const;

export const useAppStyles = makeStyles(({ colors }) => ({
  /** A dot at the corner of an icon, to mark something new. */
  badge: {
    position: 'absolute',
    width: 6,
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: colors.error,
  },
}));
