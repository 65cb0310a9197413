/*
 * Gives one piece of a card its background and, at the top or bottom end, its rounded corners.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { corner } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  position: 'top' | 'middle' | 'bottom';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Makes several list rows look like one card. */
export function CardBorderProvider({ position, style, children }: Props) {
  const styles = useStyles();
  // A middle piece gets the background alone. The caller's style comes last, so it overrides both
  // the background and the corners.
  return <View style={[styles.card, position !== 'middle' && styles[position], style]}>{children}</View>;
}

const useStyles = makeStyles(({ colors }) => ({
  card: { backgroundColor: colors.surface },
  top: { borderTopStartRadius: corner.card, borderTopEndRadius: corner.card },
  bottom: { borderBottomStartRadius: corner.card, borderBottomEndRadius: corner.card },
}));
