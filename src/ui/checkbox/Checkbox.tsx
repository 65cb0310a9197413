import type { StyleProp, ViewStyle } from 'react-native';
import { AppStyles } from '@/ui/theme/appStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { CheckboxDrawing } from './CheckboxDrawing';

interface Props {
  checked?: boolean;
  /** Called with the new state, which the parent must store. */
  onPress?: (checked: boolean) => void;
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  width?: number;
  height?: number;
  /** For screen readers, if the text beside the checkbox isn't part of it. */
  label?: string;
}

export default function Checkbox({
  checked = false,
  onPress,
  disabled,
  testID,
  style,
  width = 20,
  height = 20,
  label,
}: Props) {
  const { colors } = useTheme();
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      aria-label={label}
      disabled={disabled}
      testID={testID}
      hitSlop={AppStyles.hitSlop}
      onPress={() => onPress?.(!checked)}
      style={style}
    >
      <CheckboxDrawing checked={checked} width={width} height={height} outline={colors.text3} />
    </Touchable>
  );
}
