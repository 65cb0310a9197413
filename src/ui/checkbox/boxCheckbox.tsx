import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { CheckboxDrawing } from './CheckboxDrawing';

interface Props {
  isSelected?: boolean;
  onPress?: () => void;
  /** For screen readers, if the text beside the checkbox isn't part of it. */
  label?: string;
}

/** A larger checkbox for confirmations. The parent stores its state. */
export function Checkbox({ isSelected = false, onPress, label }: Props) {
  const { colors } = useTheme();
  return (
    <Touchable
      role="checkbox"
      aria-checked={isSelected}
      aria-label={label}
      hitSlop={10}
      onPress={() => onPress?.()}
    >
      <CheckboxDrawing checked={isSelected} width={24} height={24} outline={colors.text4} />
    </Touchable>
  );
}
