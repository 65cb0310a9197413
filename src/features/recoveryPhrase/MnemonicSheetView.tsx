import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { leftToRight } from '@/ui/theme/leftToRight';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  mnemonicArray: readonly string[];
  mnemonicLength: number;
}

/** The numbered words in two columns, from top to bottom, as on paper. */
export function MnemonicSheetView({ mnemonicArray, mnemonicLength }: Props) {
  const styles = useStyles();
  const half = Math.ceil(mnemonicLength / 2);
  return (
    <View style={styles.sheet}>
      {[0, half].map(start => (
        // Screen readers read a native view to its end, and all others line by line, across both columns.
        <View key={start} collapsable={false} style={styles.column}>
          {mnemonicArray.slice(start, start + half).map((word, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: words may repeat, and never move
            <View key={index} accessible style={styles.word}>
              <View style={styles.number}>
                <Text variant="support" color="text3" numeric>
                  {start + index + 1}
                </Text>
              </View>
              <Text variant="bodyStrong">{word}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  sheet: {
    // Left to right in every language, because the words are English.
    ...leftToRight,
    flexDirection: 'row',
    gap: space.m,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  column: { flex: 1 },
  word: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 36 },
  number: { width: 20, alignItems: 'flex-end' },
}));
