/*
 * Draws a card with one line for each entry of `rows`, in the given order, with the title on the
 * left and the value on the right.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  /**
   * Titles double as React keys, so two rows of one card must not share a title.
   */
  rows: readonly { title: string; content: string; isBold?: boolean }[];
}

/** What will come of it, as far as that is known. */
export function PreviewRows({ rows }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      {rows.map(({ title, content, isBold }) => (
        <View key={title} style={styles.row}>
          <Text variant="support" color="text3" style={styles.title}>
            {title}
          </Text>
          <Text variant={isBold ? 'bodyStrong' : 'support'} numeric style={styles.content}>
            {content}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The title takes the spare width, while a long value may shrink and wrap, aligned to the right
 * edge.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: { gap: space.s, padding: space.m, borderRadius: corner.card, backgroundColor: colors.surface },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
  title: { flex: 1 },
  content: { flexShrink: 1, textAlign: 'right' },
}));
