import { useRef } from 'react';
import type { View } from 'react-native';
import type { CaptureView } from './viewCapture';

const nothing: CaptureView = { capture: async () => '' };

/** No page may picture another one. */
export function useViewCapture() {
  const ref = useRef<View>(null);
  return { ref, view: nothing };
}
