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
  /** Of the button, and of the box around it. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testId?: string;
}

/** A `ContainedButton` in a box of its own, for panels that set the width of the box. Pages use `ContainedButton`. */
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
