/*
 * Shows instructions as a numbered list, with each number in a round badge beside its text.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/**
 * Numbers start at 1 and follow the order of the array. The text itself is the key, so no two
 * steps of a list may be worded the same.
 */
export function StepList({ steps }: { steps: string[] }) {
  const styles = useStyles();
  return (
    <View style={styles.list}>
      {steps.map((step, index) => (
        <View key={step} style={styles.row}>
          <View style={styles.number}>
            <Text variant="supportStrong" color="text1" numeric>
              {index + 1}
            </Text>
          </View>
          <Text style={styles.text}>{step}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The badge has a fixed size, so the texts line up whatever the number. `flex: 1` lets long steps
 * wrap beside it.
 */
const useStyles = makeStyles(({ colors }) => ({
  list: { gap: space.m, paddingHorizontal: space.xs },
  row: { flexDirection: 'row', gap: space.s },
  number: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  text: { flex: 1, paddingTop: 3 },
}));
