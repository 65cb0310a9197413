/*
 * Draws a radio button as a ring with a dot in it, either pressable by itself or as a bare mark.
 * The selection is held by the caller: a press only calls `onPress`, and the mark changes when
 * `isSelected` does.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  /** For screen readers. */
  label: string;
  isSelected: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function RadioButton({ label, isSelected, onPress, style }: Props) {
  // With `hitSlop`, the 20 wide ring takes presses on 20 + 2 × 12 = 44, unless `style` changes its
  // size.
  return (
    <Touchable
      role="radio"
      aria-label={label}
      aria-checked={isSelected}
      onPress={onPress}
      hitSlop={12}
      style={style}
    >
      <RadioMark isSelected={isSelected} />
    </Touchable>
  );
}

/** Only the circle, for rows that can be pressed as a whole. */
export function RadioMark({ isSelected }: { isSelected: boolean }) {
  const styles = useStyles();
  return (
    <View style={[styles.ring, isSelected && styles.selected]}>
      {isSelected && <View style={styles.dot} />}
    </View>
  );
}

/**
 * The border lies inside the width, which leaves 20 - 2 × 1.5 = 17 for the dot of 12, so a gap of
 * 2.5 on each side.
 */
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
