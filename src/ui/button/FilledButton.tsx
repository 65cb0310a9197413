import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { height as heights } from '@/ui/theme/scale';
import { ContainedButton } from './ContainedButton';

const HEIGHTS = { sm: 40, md: 46, lg: heights.button };

interface Props {
  title: string;
  variant?: 'primary' | 'secondary' | 'tertiary';
  onPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  size?: keyof typeof HEIGHTS;
  /** `style` is for the button and `containerStyle` for the view around it. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testId?: string;
}

/** A `ContainedButton` in a container, for panels that set its width. Pages use `ContainedButton`. */
export function FilledButton({
  title,
  variant,
  onPress,
  size = 'lg',
  containerStyle,
  titleStyle,
  ...rest
}: Props) {
  return (
    <View style={containerStyle}>
      <ContainedButton
        {...rest}
        text={title}
        textStyle={titleStyle}
        color={variant}
        height={HEIGHTS[size]}
        onClicked={onPress}
      />
    </View>
  );
}
