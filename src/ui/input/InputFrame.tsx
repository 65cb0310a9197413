import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { naturalAlign } from '@/ui/text/naturalAlign';
import { corner, face, height } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { ErrorMessageText } from './ErrorMessageText';
import { FieldTitle } from './FieldTitle';

interface FrameProps {
  label?: string;
  /**
   * What is wrong with the text, and what to do, in one line. It colours the frame. A field that can be wrong gives an
   * empty text while it is not: the room for it is kept free, so that nothing moves under a finger.
   */
  error?: string;
  /** Colours the frame where somebody else tells what is wrong. */
  isInvalid?: boolean;
  /** What stands inside at the end: a unit, a button. */
  end?: ReactNode;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Draws the input with the props that it is given. */
  children: (input: InputProps) => ReactNode;
}

type InputProps = Pick<
  TextInputProps,
  'style' | 'placeholderTextColor' | 'selectionColor' | 'onFocus' | 'onBlur' | 'editable' | 'allowFontScaling'
> & { 'aria-label'?: string; 'aria-invalid'?: boolean };

/** The frame of every field: its label above, what is wrong below, amber around it while it has the focus. */
export function InputFrame({
  label,
  error,
  isInvalid = !!error,
  end,
  disabled = false,
  style,
  children,
}: FrameProps) {
  const { colors } = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  const line = isInvalid ? colors.error : isFocused ? colors.highlight : colors.stroke;
  return (
    <View style={[styles.field, style]}>
      {!!label && <FieldTitle title={label} isNamedByField />}
      <View
        style={[
          styles.frame,
          { borderColor: line, backgroundColor: disabled ? colors.secondaryDisabled : colors.surface },
        ]}
      >
        {children({
          editable: !disabled,
          allowFontScaling: false,
          placeholderTextColor: colors.text4,
          selectionColor: colors.highlight,
          onFocus: () => setIsFocused(true),
          onBlur: () => setIsFocused(false),
          'aria-label': label,
          'aria-invalid': isInvalid,
          style: [styles.input, naturalAlign(), { color: disabled ? colors.text4 : colors.text1 }],
        })}
        {end}
      </View>
      {error !== undefined && (
        <View style={styles.error}>
          <ErrorMessageText message={error} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  // Half in the gap below, so that a form with room for errors is no longer than it must be.
  error: { marginTop: -2, marginBottom: -8 },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: height.input,
    paddingEnd: 16,
    borderWidth: 1,
    borderRadius: corner.input,
  },
  input: {
    ...face.regular,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 12,
    paddingStart: 16,
    fontSize: 16,
    // The frame shows where the focus is.
    outlineStyle: 'none' as 'solid',
  },
});
