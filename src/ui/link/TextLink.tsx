import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface TextLinkProps {
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
  children: ReactNode;
}

/** Colours alone don't tell a link from the text around it. */
const UNDERLINED = { textDecorationLine: 'underline' } as const;

/** A link inside another text. */
export function TextLink({ style, onPress, children }: TextLinkProps) {
  return (
    <Text style={[UNDERLINED, style]} onPress={onPress} role="link" allowFontScaling={false}>
      {children}
    </Text>
  );
}
