import { type ReactNode, useId, useLayoutEffect } from 'react';
import { useStage } from './OverlayHost';
import { type LayerContent, OverlayLayer } from './OverlayLayer';
import { useSharedContexts } from './sharedContexts';

export interface OverlayProps extends LayerContent {
  visible: boolean;
  children: ReactNode;
}

/**
 * Something that lies over the whole application while `visible` is set. It draws nothing where it stands: the
 * host draws it, above what was shown before. It leaves with its last content, also when its owner is gone.
 */
export function Overlay({ visible, children, ...content }: OverlayProps) {
  const stage = useStage();
  const id = useId();
  const share = useSharedContexts();

  useLayoutEffect(() => {
    if (visible) stage.show(id, { ...content, children: share(children) }, OverlayLayer);
    else stage.hide(id);
  });
  useLayoutEffect(() => () => stage.hide(id), [stage, id]);

  return null;
}
