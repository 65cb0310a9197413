import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { naturalAlign } from '@/ui/text/naturalAlign';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, face, height } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { ErrorMessageText } from './ErrorMessageText';
import { FieldTitle } from './FieldTitle';

interface FrameProps {
  label?: string;
  /**
   * An error message in one line. It also colours the frame. If a field can have errors, pass an empty string
   * while there is none: this reserves the space, so that nothing jumps.
   */
  error?: string;
  /** Colours the frame if the error message is shown elsewhere. */
  isInvalid?: boolean;
  /** Shown at the end inside the frame, for example a unit or a button. */
  end?: ReactNode;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Renders the input with the given props. */
  children: (input: InputProps) => ReactNode;
}

type InputProps = Pick<
  TextInputProps,
  'style' | 'placeholderTextColor' | 'selectionColor' | 'onFocus' | 'onBlur' | 'editable' | 'allowFontScaling'
> & { 'aria-label'?: string; 'aria-invalid'?: boolean };

/** The frame of every field, with a label and errors. It's amber while the field has the focus. */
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
  // Overlaps the gap below, so that forms with space for errors don't get too long.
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
    // The frame already shows the focus.
    ...noOutline,
  },
});
