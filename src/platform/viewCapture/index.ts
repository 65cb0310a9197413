import { useMemo, useRef } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import type { CaptureView } from './viewCapture';

/** As wide as it is shown on a list of pages. */
const WIDTH = 360;

/** Give `ref` to the view that is to be pictured; it needs `collapsable={false}`. */
export function useViewCapture() {
  const ref = useRef<View>(null);
  const view = useMemo<CaptureView>(
    () => ({
      capture: () => captureRef(ref, { format: 'jpg', quality: 0.6, result: 'base64', width: WIDTH }),
    }),
    [],
  );
  return { ref, view };
}
