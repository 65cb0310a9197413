import { useMemo, useRef } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import type { CaptureView } from './viewCapture';

/** The width at which tabs are shown in their list. */
const WIDTH = 360;

/** Pass `ref` to the view that should be captured. It needs `collapsable={false}`. */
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
