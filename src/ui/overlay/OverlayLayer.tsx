import { createContext, type ReactNode, use, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ON_CLICK_THROTTLE_MS } from '@/ui/button/BaseButton';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { CoveredContext } from './coveredContext';
import { type DismissKey, subscribeToDismissKey } from './dismissKey';
import { FailedOverlay } from './FailedOverlay';
import { enterFocus, type ReturnFocus } from './focus';
import { APPEAR, LEAVE } from './motion';

const BACKDROP_OPACITY = 0.65;

export interface LayerContent {
  /** What a screen reader calls it. */
  label?: string;
  /** An alert wants an answer, a dialog can be left. */
  role?: 'dialog' | 'alertdialog';
  backdropOpacity?: number;
  /** Out of sight for now: it takes no keys. */
  isAway?: boolean;
  onBackdropPress?: () => void;
  /** The back key of a phone, or Escape. Without it the key does nothing; it never reaches what lies below. */
  onDismissKey?: (key: DismissKey) => void;
  /** What its own buttons do to close it, where neither backdrop nor key does: the way out of one that can't be drawn. */
  onClose?: () => void;
  children?: ReactNode;
}

export interface LayerProps {
  visible: boolean;
  content: LayerContent;
  returnFocus: ReturnFocus;
  /** Lets it leave, whatever its owner does. */
  onClose: () => void;
  /** It has left, and is to be drawn no longer. */
  onGone: () => void;
}

const ProgressContext = createContext<SharedValue<number> | undefined>(undefined);

/** How far the overlay around the caller has come in: 0 when it is away, 1 when it stands. */
export function useOverlayProgress(): SharedValue<number> {
  const progress = use(ProgressContext);
  if (!progress) throw new Error('useOverlayProgress: the caller stands in no overlay.');
  return progress;
}

/** One overlay: its backdrop and its content, their way in and out, and the keys and the focus while it stands. */
export function OverlayLayer({ visible, content, returnFocus, onClose, onGone }: LayerProps) {
  const { backdropOpacity = BACKDROP_OPACITY, isAway = false } = content;
  const progress = useSharedValue(0);
  const view = useRef<View>(null);
  const isCovered = use(CoveredContext);
  const shownAt = useRef(0);
  const latest = useRef({ content, onGone, isCovered });
  latest.current = { content, onGone, isCovered };

  useEffect(() => {
    const gone = () => latest.current.onGone();
    if (visible) {
      shownAt.current = Date.now();
      progress.value = withTiming(1, APPEAR);
      return;
    }
    returnFocus();
    progress.value = withTiming(0, LEAVE, finished => {
      if (finished) scheduleOnRN(gone);
    });
  }, [visible, progress, returnFocus]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: under another label it is another dialog to who can't see it
  useEffect(() => {
    if (!visible || isAway) return;
    enterFocus(view.current);
    return subscribeToDismissKey(key => {
      if (!latest.current.isCovered) latest.current.content.onDismissKey?.(key);
    });
  }, [visible, isAway, content.label]);

  // Whoever presses a button twice, as one does with a mouse, hits the backdrop of what the button has opened.
  const onBackdropPress = () => {
    if (Date.now() - shownAt.current > ON_CLICK_THROTTLE_MS) content.onBackdropPress?.();
  };

  const backdropStyle = useAnimatedStyle(
    () => ({ opacity: progress.value * backdropOpacity }),
    [progress, backdropOpacity],
  );

  const renderFailed = () => (
    <FailedOverlay
      onClose={() => {
        // Its owner has to know: it would show it again with its next change, and wait for an answer.
        const leave = content.onClose ?? content.onBackdropPress ?? (() => content.onDismissKey?.('escape'));
        leave();
        onClose();
      }}
    />
  );
  return (
    <View
      ref={view}
      style={[StyleSheet.absoluteFill, styles.layer]}
      pointerEvents={visible ? 'auto' : 'none'}
      role={content.role ?? 'dialog'}
      aria-modal
      aria-label={content.label}
      tabIndex={-1}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdropStyle]} />
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={onBackdropPress}
        accessible={false}
        tabIndex={-1}
        testID="overlay_backdrop"
      />
      <ProgressContext value={progress}>
        <ErrorBoundary name={`overlay ${content.label ?? ''}`} renderFailed={renderFailed}>
          {content.children}
        </ErrorBoundary>
      </ProgressContext>
    </View>
  );
}

const styles = StyleSheet.create({
  // The overlay itself takes the focus first; a ring around the whole screen would tell nothing.
  layer: { outlineStyle: 'none' as 'solid' },
  backdrop: { backgroundColor: '#000000' },
});
