import { Fragment } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  items: readonly { title: string; content: string }[];
  /** For the one number that matters most. */
  isTotal?: boolean;
}

/** Facts in two columns: label and full value. */
export function DetailCard({ items, isTotal = false }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      {items.map(({ title, content }, index) => (
        <Fragment key={title}>
          {index > 0 && <View style={styles.line} />}
          <View style={styles.row} testID={`ContentItem_${index}`}>
            <Text color="text3" style={styles.title}>
              {title}
            </Text>
            <Text variant={isTotal ? 'heading' : 'body'} selectable style={styles.content}>
              {content}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: { borderRadius: corner.card, backgroundColor: colors.surface2_v2, paddingHorizontal: space.m },
  line: { height: 1, backgroundColor: colors.divider },
  row: { flexDirection: 'row', gap: space.m, paddingVertical: space.s },
  title: { flex: 1 },
  // In browsers, a long address would otherwise overflow the card.
  content: { flex: 2, minWidth: 0, textAlign: 'right' },
}));
