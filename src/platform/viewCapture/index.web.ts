import { useRef } from 'react';
import type { View } from 'react-native';
import type { CaptureView } from './viewCapture';

const nothing: CaptureView = { capture: async () => '' };

/** Web pages can't capture other pages. */
export function useViewCapture() {
  const ref = useRef<View>(null);
  return { ref, view: nothing };
}
