import { useRef } from 'react';
import type { View } from 'react-native';
import type { CaptureView } from './viewCapture';

const nothing: CaptureView = { capture: async () => '' };

/** No page may picture another one. */
export const useViewCapture = () => ({ ref: useRef<View>(null), view: nothing });
