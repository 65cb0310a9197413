import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { ignoreNextPress } from '@/ui/gestures/ignoreNextPress';
import { APPEAR } from '@/ui/overlay/motion';
import { Overlay } from '@/ui/overlay/Overlay';
import { useOverlayProgress } from '@/ui/overlay/OverlayLayer';
import { space } from '@/ui/theme/scale';

/** A sheet that is let go here closes: a third of its height down, or thrown, in points a second. */
const CLOSING_PART = 1 / 3;
const CLOSING_SPEED = 800;
/** A finger that has rested this long throws nothing, whatever its last speed was. */
const REST_MS = 80;

interface Props {
  visible: boolean;
  /** The sheet closes only when its holder clears `visible` here; without it, only through its own controls. */
  onBackdropPress?: () => void;
  /** Of its own controls, where the backdrop doesn't close it. */
  onClose?: () => void;
  /** Of the layer that holds the panel. */
  style?: StyleProp<ViewStyle>;
  /** Of the strip under the panel, so that the panel seems to reach the edge of the screen. */
  bottomSafeAreaColor?: string;
  /** No strip: the panel reaches the edge itself. */
  bottomSafeAreaDisabled?: boolean;
  backdropOpacity?: number;
  /** Whether the back key of a phone does what a press on the backdrop does. */
  closesOnBackKey?: boolean;
  /** Sheets that follow each other under one name are one, which stays and changes. */
  name?: string;
  /** What a screen reader calls the sheet. */
  label?: string;
  /** The panel, which brings its own height, corners and background. `flexShrink: 1` lets it make room for a keyboard. */
  children: ReactNode;
}

/** A panel that slides up from the bottom edge over a darkened screen, and follows the finger down. */
export default function ModalView({
  visible,
  onBackdropPress,
  onClose,
  closesOnBackKey = true,
  name,
  label,
  backdropOpacity,
  ...sheet
}: Props) {
  return (
    <Overlay
      visible={visible}
      name={name}
      label={label}
      backdropOpacity={backdropOpacity}
      onBackdropPress={onBackdropPress}
      onClose={onClose}
      onDismissKey={key => {
        if (key === 'escape' || closesOnBackKey) onBackdropPress?.();
      }}
    >
      <Sheet {...sheet} onClose={onBackdropPress} />
    </Overlay>
  );
}

interface SheetProps extends Pick<Props, 'style' | 'bottomSafeAreaColor' | 'bottomSafeAreaDisabled'> {
  onClose?: () => void;
  children: ReactNode;
}

function Sheet({
  style,
  bottomSafeAreaColor,
  bottomSafeAreaDisabled = false,
  onClose,
  children,
}: SheetProps) {
  const { top, bottom } = useSafeAreaInsets();
  const progress = useOverlayProgress();
  const pulled = useSharedValue(0);
  const { height: windowHeight } = useWindowDimensions();
  // Until it is measured, the panel waits below the window.
  const height = useSharedValue(windowHeight);
  const movedAt = useSharedValue(0);
  const close = () => onClose?.();

  const pull = Gesture.Pan()
    .enabled(!!onClose)
    // Later than a list inside starts to scroll, so that a list that can scroll does.
    .activeOffsetY(16)
    .failOffsetY(-8)
    .failOffsetX([-16, 16])
    .onStart(() => scheduleOnRN(ignoreNextPress))
    .onUpdate(event => {
      pulled.value = Math.max(0, event.translationY);
      movedAt.value = Date.now();
    })
    .onEnd(event => {
      const thrown = event.velocityY > CLOSING_SPEED && Date.now() - movedAt.value < REST_MS;
      const closes = thrown || event.translationY > height.value * CLOSING_PART;
      // A holder that keeps the sheet open gets it back in place; one that closes it has the time to do so.
      pulled.value = withDelay(closes ? 100 : 0, withTiming(0, APPEAR));
      if (closes) scheduleOnRN(close);
    });

  const position = useAnimatedStyle(
    () => ({
      transform: [{ translateY: (1 - progress.value) * height.value + pulled.value }],
    }),
    [progress, height, pulled],
  );

  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.layer, { paddingTop: top + space.xs }, style]}
      pointerEvents="box-none"
    >
      <GestureDetector gesture={pull}>
        <Animated.View
          style={[styles.sheet, position]}
          onLayout={event => {
            height.value = event.nativeEvent.layout.height;
          }}
        >
          {children}
          {!bottomSafeAreaDisabled && (
            <View style={{ height: bottom, backgroundColor: bottomSafeAreaColor }} />
          )}
        </Animated.View>
      </GestureDetector>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  // Between the top of the screen and the keyboard: a panel that may shrink keeps its title and its fields in view.
  sheet: { flexShrink: 1 },
});
