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

/** Dragging the sheet down by this part closes it, and so does a swipe with this speed, in points/s. */
const CLOSING_PART = 1 / 3;
const CLOSING_SPEED = 800;
/** If the finger has rested this long before it was lifted, it wasn't a swipe. */
const REST_MS = 80;

interface Props {
  visible: boolean;
  /** Called when the backdrop is pressed. The parent must set `visible` to false to close the sheet. */
  onBackdropPress?: () => void;
  /** Called by the sheet's own controls if the backdrop doesn't close it. */
  onClose?: () => void;
  /** The style of the layer around the panel. */
  style?: StyleProp<ViewStyle>;
  /** The colour of the area below the panel, so that it seems to reach the edge of the screen. */
  bottomSafeAreaColor?: string;
  /** Removes that area, for panels that reach the edge themselves. */
  bottomSafeAreaDisabled?: boolean;
  backdropOpacity?: number;
  /** Whether Android's back key does the same as pressing the backdrop. */
  closesOnBackKey?: boolean;
  /** If another sheet with the same name opens next, the sheet stays open and only its content changes. */
  name?: string;
  /** The title, for screen readers. */
  label: string;
  /** What the sheet asks or tells, if that is short: screen readers read it with the title. */
  message?: string;
  /** The panel, with its own height, corners and background. `flexShrink: 1` makes room for a keyboard. */
  children: ReactNode;
}

/** A panel that slides up from the bottom over a darkened screen and can be dragged down. */
export default function ModalView({
  visible,
  onBackdropPress,
  onClose,
  closesOnBackKey = true,
  name,
  label,
  message,
  backdropOpacity,
  ...sheet
}: Props) {
  return (
    <Overlay
      visible={visible}
      name={name}
      label={label}
      message={message}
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
  // Below the window until the panel has been measured.
  const height = useSharedValue(windowHeight);
  const movedAt = useSharedValue(0);
  const close = () => onClose?.();

  const pull = Gesture.Pan()
    .enabled(!!onClose)
    // Start later than the scrolling of a list inside, so that the list scrolls if it can.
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
      // Wait a moment before moving back, because the parent may close the sheet.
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
  // Fits between the top of the screen and the keyboard, so that title and fields stay visible.
  sheet: { flexShrink: 1 },
});
