import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CoverableViewProps } from './CoverableView';

/**
 * `inert` takes the focus, the Tab key and screen readers away from everything inside, which no prop of View does.
 * Once nothing lies over it any more, the focus comes back to where it was, unless it is needed elsewhere.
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
