import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CoverableViewProps } from './CoverableView';

/**
 * `inert` disables the focus, the Tab key and screen readers for all content, which no prop of `View` can do.
 * When the view is uncovered, it gets the focus back, unless something else has it.
 */
export function CoverableView({ covered, style, children }: CoverableViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    if (!covered) return;
    const focused = document.activeElement;
    const isInside = focused instanceof HTMLElement && element.contains(focused);
    element.inert = true;
    return () => {
      element.inert = false;
      const isFree = document.activeElement === document.body || !document.activeElement;
      if (isInside && isFree && focused.isConnected) focused.focus({ preventScroll: true });
    };
  }, [covered]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
