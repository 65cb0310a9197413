import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CoverableViewProps } from './CoverableView';

/** `inert` takes the focus, the Tab key and screen readers away from everything inside, which no prop of View does. */
export function CoverableView({ covered, style, children }: CoverableViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    if (view.current) (view.current as unknown as HTMLElement).inert = covered;
  }, [covered]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
