/*
 * Draws the browser's link as a text that takes the focus with Tab and treats Enter like a press.
 */
import type { KeyboardEvent } from 'react';
import { Text } from 'react-native';
import type { TextLinkProps } from './TextLink';

const UNDERLINED = { textDecorationLine: 'underline' } as const;

/** Makes the text accessible by keyboard. */
export function TextLink({ style, onPress, children }: TextLinkProps) {
  const keys = {
    tabIndex: 0 as const,
    onKeyDown(event: KeyboardEvent) {
      // Other keys are ignored, and without `onPress` Enter does nothing.
      if (event.key === 'Enter') onPress?.();
    },
  };
  return (
    <Text {...keys} style={[UNDERLINED, style]} onPress={onPress} role="link">
      {children}
    </Text>
  );
}
