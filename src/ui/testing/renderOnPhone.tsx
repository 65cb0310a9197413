/*
 * Renders a screen for tests inside the gesture, safe area and overlay providers, with the fixed
 * measurements of a phone with insets.
 */
import { render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { type Metrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '@/ui/overlay/OverlayHost';

/**
 * Given as `initialMetrics`, these let the provider draw its children at once, instead of waiting
 * until it has measured the insets.
 */
const METRICS: Metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

/** For tests: renders a screen with everything that sheets, alerts and gestures need. */
export function renderOnPhone(screen: ReactNode) {
  return render(screen, {
    wrapper: ({ children }) => (
      <GestureHandlerRootView>
        <SafeAreaProvider initialMetrics={METRICS}>
          <OverlayHost>{children}</OverlayHost>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    ),
  });
}
