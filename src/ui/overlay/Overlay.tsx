import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useCallback, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { useStage } from './OverlayHost';
import { type LayerContent, OverlayLayer } from './OverlayLayer';
import { useSharedContexts } from './sharedContexts';

export interface OverlayProps extends LayerContent {
  visible: boolean;
  /** Overlays that follow each other under one name are one, which stays and changes. */
  name?: string;
  children: ReactNode;
}

/** Whether another screen has come over the caller's. What stands outside of all screens has none. */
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
 * Something that lies over the whole application while `visible` is set. It draws nothing where it stands: the
 * host draws it, above what was shown before. It leaves with its last content, also when its owner is gone. While
 * another screen covers its own it steps aside, and keeps what was typed in it.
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
