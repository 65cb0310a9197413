import { createContext, type ReactNode, use, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { noOutline } from '@/ui/theme/noOutline';
import { CoveredContext } from './coveredContext';
import { type DismissKey, subscribeToDismissKey } from './dismissKey';
import { FailedOverlay } from './FailedOverlay';
import { describeFocus, enterFocus, type ReturnFocus } from './focus';
import { APPEAR, LEAVE } from './motion';

const BACKDROP_OPACITY = 0.65;

export interface LayerContent {
  /** The name of the dialog. Screen readers read it when the dialog opens, and so does each new one. */
  label: string;
  /** What the dialog says. Screen readers read it after the label, so that nobody has to search for it. */
  message?: string;
  /** An alert needs an answer, and a dialog can be closed. */
  role?: 'dialog' | 'alertdialog';
  backdropOpacity?: number;
  /** Temporarily hidden: ignores all keys. */
  isAway?: boolean;
  onBackdropPress?: () => void;
  /** Called for Android's back key, or Escape. Without it, the key does nothing, here and below. */
  onDismissKey?: (key: DismissKey) => void;
  /** Closes the overlay if neither backdrop nor key can. Also used if it fails to render. */
  onClose?: () => void;
  children?: ReactNode;
}

export interface LayerProps {
  visible: boolean;
  content: LayerContent;
  returnFocus: ReturnFocus;
  /** Closes the overlay, even if its parent doesn't. */
  onClose: () => void;
  /** Called after the closing animation, to remove it. */
  onGone: () => void;
}

const ProgressContext = createContext<SharedValue<number> | undefined>(undefined);

/** The animation progress of the surrounding overlay: 0 if hidden, 1 if fully visible. */
export function useOverlayProgress(): SharedValue<number> {
  const progress = use(ProgressContext);
  if (!progress) throw new Error('useOverlayProgress: the caller stands in no overlay.');
  return progress;
}

/** Renders an overlay with its backdrop and animations, and handles keys and the focus. */
export function OverlayLayer({ visible, content, returnFocus, onClose, onGone }: LayerProps) {
  const { backdropOpacity = BACKDROP_OPACITY, isAway = false } = content;
  const progress = useSharedValue(0);
  const view = useRef<View>(null);
  const isCovered = use(CoveredContext);
  const latest = useRef({ content, onGone, isCovered });
  latest.current = { content, onGone, isCovered };

  useEffect(() => {
    const gone = () => latest.current.onGone();
    if (visible) {
      progress.value = withTiming(1, APPEAR);
      return;
    }
    returnFocus();
    progress.value = withTiming(0, LEAVE, finished => {
      if (finished) scheduleOnRN(gone);
    });
  }, [visible, progress, returnFocus]);

  // Another label is a new dialog. With the same one, only the message is new.
  const { label, message } = content;
  const enteredAs = useRef<string>(undefined);
  useEffect(() => {
    const isInSight = visible && !isAway;
    const isEntered = enteredAs.current === label;
    enteredAs.current = isInSight ? label : undefined;
    if (!isInSight) return;
    if (isEntered) describeFocus(view.current, message);
    else enterFocus(view.current, label, message);
  }, [visible, isAway, label, message]);
  useEffect(() => {
    if (!visible || isAway) return;
    return subscribeToDismissKey(key => {
      if (!latest.current.isCovered) latest.current.content.onDismissKey?.(key);
    });
  }, [visible, isAway]);

  const backdropStyle = useAnimatedStyle(
    () => ({ opacity: progress.value * backdropOpacity }),
    [progress, backdropOpacity],
  );

  const renderFailed = () => (
    <FailedOverlay
      onClose={() => {
        // Tell the parent too, because it would show the overlay again at its next render.
        const leave = content.onClose ?? content.onBackdropPress ?? (() => content.onDismissKey?.('escape'));
        leave();
        onClose();
      }}
    />
  );
  return (
    <View
      ref={view}
      collapsable={false}
      style={[StyleSheet.absoluteFill, styles.layer]}
      pointerEvents={visible ? 'auto' : 'none'}
      role={content.role ?? 'dialog'}
      aria-modal={visible}
      aria-label={label}
      tabIndex={-1}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdropStyle]} />
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={content.onBackdropPress}
        accessible={false}
        tabIndex={-1}
        testID="overlay_backdrop"
      />
      <ProgressContext value={progress}>
        <ErrorBoundary name={`overlay ${label}`} renderFailed={renderFailed}>
          {content.children}
        </ErrorBoundary>
      </ProgressContext>
    </View>
  );
}

const styles = StyleSheet.create({
  // The layer gets the focus first, but an outline around the whole screen would be useless.
  layer: { ...noOutline },
  backdrop: { backgroundColor: '#000000' },
});
