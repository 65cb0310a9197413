/*
 * Draws a checkbox and its label as a single touch target. It keeps no state: a press reports the
 * opposite of `isChecked`, and the mark changes when the parent passes the new value.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { CheckboxDrawing } from '@/ui/checkbox/CheckboxDrawing';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Caption } from '@/ui/text/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Defaults to the translated `donot_show_message`, so an alert with that option needs no text of
   * its own.
   */
  text?: string;
  isChecked: boolean;
  /** Called with the new state, which the parent must store. */
  onPress: (isChecked: boolean) => void;
}

/** A checkbox whose label can also be pressed. */
export function CheckboxWithText({ style, textStyle, text, isChecked, onPress }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Touchable
      style={[styles.row, style]}
      role="checkbox"
      aria-checked={isChecked}
      onPress={() => onPress(!isChecked)}
    >
      <CheckboxDrawing width={16} height={16} checked={isChecked} outline={colors.text3} />
      <Caption.tc12 style={[{ color: colors.text2 }, textStyle]}>
        {text ?? t('donot_show_message')}
      </Caption.tc12>
    </Touchable>
  );
}

/**
 * The drawing is only 16 high, so `minHeight` gives the row enough height to be pressed easily.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 44 },
});
