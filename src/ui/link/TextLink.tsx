import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface TextLinkProps {
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
  children: ReactNode;
}

/** A link inside another text. */
export function TextLink({ style, onPress, children }: TextLinkProps) {
  return (
    <Text style={style} onPress={onPress} role="link" allowFontScaling={false}>
      {children}
    </Text>
  );
}
