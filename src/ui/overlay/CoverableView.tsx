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
      style={style}
      accessibilityElementsHidden={covered}
      importantForAccessibility={covered ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  );
}
