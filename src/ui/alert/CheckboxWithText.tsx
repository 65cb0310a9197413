import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import Checkbox from '@/ui/checkbox/Checkbox';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useTheme } from '@/ui/theme/useTheme';
import { Caption } from '@/ui/typography/Caption';

interface Props {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  text?: string;
  isChecked: boolean;
  /** Called with the new state, which the holder keeps. */
  onPress: (isChecked: boolean) => void;
}

/** A tick box that its label presses too. */
export function CheckboxWithText({ style, textStyle, text, isChecked, onPress }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const toggle = () => onPress(!isChecked);
  return (
    <Pressable style={[styles.row, style]} onPress={toggle} role="checkbox" aria-checked={isChecked}>
      <Checkbox width={16} height={16} checked={isChecked} onPress={toggle} />
      <Caption.tc12 style={[{ color: colors.text2 }, textStyle]}>
        {text ?? t('donot_show_message')}
      </Caption.tc12>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 44 },
});
