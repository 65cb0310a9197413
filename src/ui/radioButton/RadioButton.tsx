import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  isSelected: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Marks the one that is chosen out of several. */
export function RadioButton({ isSelected, onPress, style }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      hitSlop={12}
      style={[styles.ring, isSelected && styles.selected, style]}
    >
      {isSelected && <View style={styles.dot} />}
    </Pressable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: colors.text2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { borderColor: colors.primary },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.primary },
}));
