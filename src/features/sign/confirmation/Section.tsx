import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface SectionProps {
  title: string;
  /** Shown at the end of the title's line. */
  end?: ReactNode;
  children?: ReactNode;
}

/** A part of the sheet, with a title. */
export function Section({ title, end, children }: SectionProps) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text variant="supportStrong" color="text3" role="heading" style={styles.title}>
          {title}
        </Text>
        {end}
      </View>
      {children}
    </View>
  );
}

export function Card({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return <View style={[styles.card, style]}>{children}</View>;
}

const useStyles = makeStyles(({ colors }) => ({
  section: { gap: space.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.xs },
  title: { flex: 1 },
  card: {
    borderRadius: corner.card,
    paddingHorizontal: space.m,
    backgroundColor: colors.surface2Legacy,
  },
}));
