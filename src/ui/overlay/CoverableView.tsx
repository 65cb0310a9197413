import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export interface CoverableViewProps {
  /** Whether something covers the view. It stays visible, but keys and screen readers can't reach it. */
  covered: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function CoverableView({ covered, style, children }: CoverableViewProps) {
  return (
    <View
      // Otherwise, Android would take out the whole content and put it back whenever `covered` changes.
      collapsable={false}
      style={style}
      accessibilityElementsHidden={covered}
      importantForAccessibility={covered ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  );
}
