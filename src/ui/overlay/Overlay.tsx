import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useCallback, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { useStage } from './OverlayHost';
import { type LayerContent, OverlayLayer } from './OverlayLayer';
import { useSharedContexts } from './sharedContexts';

export interface OverlayProps extends LayerContent {
  visible: boolean;
  /** If the next overlay has the same name, this one stays open and only its content changes. */
  name?: string;
  children: ReactNode;
}

/** Whether another screen covers the caller's. Always false outside of screens. */
function useIsScreenCovered(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => {
        for (const end of ends) end?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => !(navigation?.isFocused() ?? true));
}

/**
 * Content above the whole application while `visible` is true. It's rendered by the host, above earlier
 * overlays. When it closes or its parent unmounts, the last content fades out. While another screen is on
 * top, it is hidden but keeps its state.
 */
export function Overlay({ visible, name, children, ...content }: OverlayProps) {
  const stage = useStage();
  const ownId = useId();
  const id = name ?? ownId;
  const share = useSharedContexts();
  const isAway = useIsScreenCovered();

  useLayoutEffect(() => {
    if (visible) stage.show(id, { ...content, isAway, children: share(children) }, OverlayLayer);
    else stage.hide(id);
  });
  useLayoutEffect(() => () => stage.hide(id), [stage, id]);

  return null;
}
