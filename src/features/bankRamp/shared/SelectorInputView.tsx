/*
 * Draws a titled, input-like frame with the chosen value and a down chevron, and passes presses on
 * to its parent. It keeps no state of its own: the parent hands in the value and decides in
 * onPress what to open. Until there is a value, the placeholder fills its place in a different
 * text color.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  title: string;
  /**
   * An empty string counts as no value, because the text, its color and the aria-label all test
   * for truthiness. The placeholder is then also what a screen reader announces after the title.
   */
  value?: string;
  placeholder?: string;
  /** Shown before the value. */
  picture?: ReactNode;
  disabled?: boolean;
  testID?: string;
  onPress: () => void;
}

/** A field that opens a selection. */
export function SelectorInputView({ title, value, placeholder, picture, disabled, testID, onPress }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.field}>
      <FieldTitle title={title} isNamedByField />
      <Touchable
        aria-label={`${title}: ${value || placeholder}`}
        disabled={disabled}
        style={[styles.frame, disabled && styles.disabled]}
        testID={testID}
        onPress={onPress}
      >
        {picture}
        <Text color={value ? 'text1' : 'text4'} numberOfLines={2} style={styles.value}>
          {value || placeholder}
        </Text>
        <Icon name="chevron-down" size={20} color="text3" />
      </Touchable>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  field: { gap: space.xs },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: height.input,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: colors.stroke,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  disabled: { opacity: 0.4 },
  value: { flex: 1, fontSize: 16 },
}));
