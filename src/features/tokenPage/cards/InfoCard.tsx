/*
 * Gives the cards of the token page a common surface and spacing.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** A card with information, between balance and history. */
export function InfoCard({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  // The caller's style comes last and wins: the price card's larger `gap` replaces the one set
  // here.
  return <View style={[useStyles().card, style]}>{children}</View>;
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    gap: space.xs,
    marginBottom: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
}));
