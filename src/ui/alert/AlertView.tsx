/*
 * Draws a dialog with texts, custom content and up to two buttons. `AlertView` decides whether it
 * is open, from a prop or from its own state behind a controller ref, and gives `Overlay` the
 * texts that describe it. `Dialog` draws the box inside that overlay and follows its progress to
 * fade and grow. Buttons, back key and backdrop only call the parent's handlers.
 */
import { type ReactNode, type RefObject, useLayoutEffect, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { Overlay } from '@/ui/overlay/Overlay';
import { useOverlayProgress } from '@/ui/overlay/OverlayLayer';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/useTheme';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

export interface AlertViewController {
  show: () => void;
  dismiss: () => void;
}

export const useAlertViewControllerRef = () => useVoidableRef<AlertViewController>();

export interface AlertViewProps {
  /** Ignored if there is a `controllerRef`. */
  visible?: boolean;
  controllerRef?: RefObject<AlertViewController | undefined>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  message?: string;
  messageStyle?: StyleProp<TextStyle>;
  /**
   * Without a text the button isn't drawn, even if it has a handler.
   */
  leftButtonText?: string;
  onLeftButtonClicked?: () => void;
  leftButtonTestId?: string;
  rightButtonText?: string;
  onRightButtonClicked?: () => void;
  rightButtonTestId?: string;
  /** For an action on the right that can't be undone. The button is then less prominent. */
  isDestructive?: boolean;
  /** Called for Android's back key, or Escape. */
  onBackPress?: () => void;
  /**
   * Separate from `onBackPress`, because `Alert` lets the back key act as its single button, but
   * not a tap beside the dialog.
   */
  onBackdropPress?: () => void;
  /** Called with the width of the dialog, so that custom buttons can match it. */
  onDialogLayout?: (width: number) => void;
  dialogStyle?: StyleProp<ViewStyle>;
  /** Shown below the message. */
  children?: ReactNode;
}

/** A dialog in the centre of the screen. It never closes by itself: the parent must do that. */
export function AlertView({
  visible = false,
  controllerRef,
  onBackPress,
  onBackdropPress,
  ...dialog
}: AlertViewProps) {
  // Has no effect without a `controllerRef`.
  const [shown, setShown] = useState(false);
  // The controller is in place before the parent's own effects run, so the parent can show the
  // dialog right after mounting. It only uses the state setter, which never changes, so a
  // controller from an earlier render still works.
  useLayoutEffect(() => {
    if (controllerRef) controllerRef.current = { show: () => setShown(true), dismiss: () => setShown(false) };
  });
  // The title names the dialog and the message adds to it. Without a title, the message becomes
  // the name and isn't passed a second time: for just "Sure?", `label` is "Sure?" and `message` is
  // undefined.
  return (
    <Overlay
      visible={controllerRef ? shown : visible}
      role="alertdialog"
      label={dialog.title || dialog.message || ''}
      message={dialog.title && dialog.message}
      onDismissKey={onBackPress}
      onBackdropPress={onBackdropPress}
    >
      <Dialog {...dialog} />
    </Overlay>
  );
}

/**
 * The box with its content. It reads the progress of the overlay around it, so it must be rendered
 * inside `Overlay`.
 */
function Dialog({
  title,
  titleStyle,
  message,
  messageStyle,
  leftButtonText,
  onLeftButtonClicked,
  leftButtonTestId,
  rightButtonText,
  onRightButtonClicked,
  rightButtonTestId,
  isDestructive = false,
  onDialogLayout,
  dialogStyle,
  children,
}: AlertViewProps) {
  const { colors } = useTheme();
  const progress = useOverlayProgress();
  // At a progress of 0.5, the opacity is 0.5 and the scale 0.96 + 0.02 = 0.98. This style comes
  // last in the list, so `dialogStyle` can't replace the opacity or the scale.
  const entry = useAnimatedStyle(
    () => ({ opacity: progress.value, transform: [{ scale: 0.96 + 0.04 * progress.value }] }),
    [progress],
  );
  // This view fills the screen. `box-none` lets presses beside the box pass through it, which it
  // would otherwise take from the backdrop.
  return (
    <View style={styles.screen} pointerEvents="box-none">
      <Animated.View
        style={[styles.dialog, { backgroundColor: colors.surface }, dialogStyle, entry]}
        onLayout={event => onDialogLayout?.(event.nativeEvent.layout.width)}
      >
        {!!(title || message) && (
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
            {!!title && (
              <Text variant="heading" style={[styles.centred, titleStyle]}>
                {title}
              </Text>
            )}
            {!!message && (
              <Text color="text2" style={[styles.centred, messageStyle]}>
                {message}
              </Text>
            )}
          </ScrollView>
        )}
        {children}
        {!!(leftButtonText || rightButtonText) && (
          <View style={styles.buttons}>
            {!!leftButtonText && (
              <ContainedButton
                style={styles.button}
                shape="rectangle"
                height={46}
                color="secondary"
                text={leftButtonText}
                onClicked={onLeftButtonClicked}
                testId={leftButtonTestId}
              />
            )}
            {!!rightButtonText && (
              <ContainedButton
                style={styles.button}
                shape="rectangle"
                height={46}
                color={isDestructive ? 'statusBarBgError' : 'primary'}
                onColor={isDestructive ? 'error' : 'onPrimary'}
                text={rightButtonText}
                onClicked={onRightButtonClicked}
                testId={rightButtonTestId}
              />
            )}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

/**
 * The box is at most as high as the screen allows. `flexGrow: 0` keeps short texts from taking
 * more height than they need, while long ones scroll. Two buttons of 48% and the gap of 8 fit in
 * one row: in a box of 400, the inner width is 368, and 2 × 176.64 + 8 = 361.28.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  dialog: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    borderRadius: 24,
    padding: 16,
    paddingTop: 24,
    gap: 16,
  },
  texts: { flexGrow: 0 },
  textsContent: { gap: 8, paddingHorizontal: 8 },
  centred: { textAlign: 'center' },
  // Buttons are side by side if each fits into half the width. Otherwise the confirming one is on top.
  buttons: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: 8 },
  button: { flexGrow: 1, flexShrink: 1, minWidth: '48%' },
});
