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
  /** Ignored if there is an `alertControllerRef`. */
  isVisible?: boolean;
  alertControllerRef?: RefObject<AlertController | undefined>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  message?: string;
  /** Shown below the message, for example a checkbox or a link. */
  centerComponent?: ReactNode;
  leftButtonText?: string;
  onLeftButtonClicked?: () => void;
  leftButtonTestId?: string;
  rightButtonText?: string;
  onRightButtonClicked?: () => void;
  rightButtonTestId?: string;
  /** For an action on the right that can't be undone. */
  isDestructive?: boolean;
  /** A single button instead of two. */
  centerButtonText?: string;
  centerButtonTestId?: string | undefined;
  onCenterButtonClicked?: () => void;
  onAndroidHardwareBackPressed?: () => void;
}

/**
 * Shows a question or message that needs an answer. Buttons only call their handlers, which must close the
 * alert. The back key and a press beside the alert cancel, but never confirm.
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
      // With a single button, the back key does the same.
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
