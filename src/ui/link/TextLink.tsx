import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface TextLinkProps {
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
  children: ReactNode;
}

/** A run of text that can be pressed. It stands inside another text and flows with it. */
export function TextLink({ style, onPress, children }: TextLinkProps) {
  return (
    <Text style={style} onPress={onPress} role="link" allowFontScaling={false}>
      {children}
    </Text>
  );
}
