/*
 * Shows a title and a selectable value side by side on a rounded surface.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** The one number that matters most. */
export function DetailCard({ title, content }: { title: string; content: string }) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Text color="text3" style={styles.title}>
        {title}
      </Text>
      <Text variant="heading" selectable style={styles.content}>
        {content}
      </Text>
    </View>
  );
}

/**
 * Title and content share the width that the padding and the gap leave, at 1 to 2: of 300, the
 * title gets 100 and the content 200. `paddingVertical` overrides `padding` above and below.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.m,
    paddingVertical: space.s,
    borderRadius: corner.card,
    backgroundColor: colors.surface2_v2,
  },
  title: { flex: 1 },
  // In browsers, a long amount would otherwise overflow the card.
  content: { flex: 2, minWidth: 0, textAlign: 'right' },
}));
