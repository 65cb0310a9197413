import { StyleSheet, View } from 'react-native';
import { space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

/** In place of a button's text, while its amount is calculated. */
export function WaitingDots() {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      {[0, 1, 2].map(dot => (
        <View key={dot} style={[styles.dot, { backgroundColor: colors.primary }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.xxs },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
