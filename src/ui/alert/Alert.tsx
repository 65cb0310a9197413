import { type ReactNode, type RefObject, useLayoutEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { AlertView } from './AlertView';

export interface AlertController {
  showAlert: () => void;
  dismissAlert: () => void;
}

export const useAlertControllerRef = () => useVoidableRef<AlertController>();

export interface AlertProps {
  /** Whether it shows; an alert with an `alertControllerRef` decides that itself. */
  isVisible?: boolean;
  alertControllerRef?: RefObject<AlertController | undefined>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  message?: string;
  /** Below the message: a tick box, a text with a link. */
  centerComponent?: ReactNode;
  leftButtonText?: string;
  onLeftButtonClicked?: () => void;
  leftButtonTestId?: string;
  rightButtonText?: string;
  onRightButtonClicked?: () => void;
  rightButtonTestId?: string;
  /** The right button destroys something. */
  isDestructive?: boolean;
  /** One button in place of the two. */
  centerButtonText?: string;
  centerButtonTestId?: string | undefined;
  onCenterButtonClicked?: () => void;
  onAndroidHardwareBackPressed?: () => void;
}

/**
 * Asks or tells something that cannot wait. A button only calls its handler, and the holder closes the alert there.
 * The back key and a tap beside the alert cancel; neither ever confirms.
 */
export function Alert({
  isVisible = false,
  alertControllerRef,
  centerComponent,
  centerButtonText,
  centerButtonTestId,
  onCenterButtonClicked,
  onAndroidHardwareBackPressed,
  ...view
}: AlertProps) {
  const [shown, setShown] = useState(false);
  useLayoutEffect(() => {
    if (!alertControllerRef) return;
    alertControllerRef.current = { showAlert: () => setShown(true), dismissAlert: () => setShown(false) };
  });
  const cancel = onAndroidHardwareBackPressed ?? view.onLeftButtonClicked;
  return (
    <AlertView
      {...view}
      visible={alertControllerRef ? shown : isVisible}
      // With a single button there is one way out, and the back key takes it.
      onBackPress={cancel ?? (view.rightButtonText ? undefined : onCenterButtonClicked)}
      onBackdropPress={cancel}
    >
      {centerComponent}
      {!!centerButtonText && (
        <ContainedButton
          shape="rectangle"
          height={46}
          text={centerButtonText}
          testId={centerButtonTestId}
          onClicked={onCenterButtonClicked}
        />
      )}
    </AlertView>
  );
}
