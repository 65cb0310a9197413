import { useMemo, useRef } from 'react';
import { PixelRatio, Platform, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import type { CaptureView } from './viewCapture';

/** In pixels: the width at which tabs are shown in their list. */
const WIDTH = 360;

/** Android wants pixels, and iOS points. Both ignore a width without a height. */
async function pictureSize(view: View | null) {
  const [width, height] = await new Promise<[number, number]>((resolve, reject) => {
    if (!view) return reject(new Error('viewCapture >>> the view has gone'));
    view.measure((_x, _y, ...size) => resolve([size[0], size[1]]));
  });
  const unit = Platform.OS === 'ios' ? PixelRatio.get() : 1;
  return { width: Math.round(WIDTH / unit), height: Math.round((WIDTH / unit) * (height / width)) };
}

/** Pass `ref` to the view that should be captured. It needs `collapsable={false}`. */
export function useViewCapture() {
  const ref = useRef<View>(null);
  const view = useMemo<CaptureView>(
    () => ({
      capture: async () =>
        captureRef(ref, {
          format: 'jpg',
          quality: 0.6,
          result: 'base64',
          ...(await pictureSize(ref.current)),
        }),
    }),
    [],
  );
  return { ref, view };
}
