/*
 * Shows an error in an alert with one button. It can be opened in two ways: by a new `error` from
 * the parent, or by a call through the controller ref. Both store the error in `shown` first and
 * then open the same inner `Alert`.
 */
import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

export interface ErrorAlertController {
  showAlert: (error: Error) => void;
  dismissAlert: () => void;
}

export const useErrorAlertControllerRef = () => useVoidableRef<ErrorAlertController>();

interface Props {
  /** Each new error opens the alert. To show the same one again, the parent must clear it first. */
  error?: Error | null;
  errorAlertControllerRef?: RefObject<ErrorAlertController | undefined>;
  /** Shown instead of the error's own message. */
  message?: string;
  onCenterButtonClicked?: () => void;
}

export function ErrorAlert({ error, errorAlertControllerRef, message, onCenterButtonClicked }: Props) {
  const { t } = useTranslation();
  const alert = useAlertControllerRef();
  // A copy of the error, so that the text stays in the alert when the parent clears `error`.
  const [shown, setShown] = useState<Error>();

  useEffect(() => {
    // Clearing the error doesn't close the alert.
    if (!error) return;
    setShown(error);
    alert.current?.showAlert();
  }, [error, alert]);

  // A layout effect fills the ref before ordinary effects run, so the parent can already call
  // `showAlert` in its own `useEffect`.
  useLayoutEffect(() => {
    if (!errorAlertControllerRef) return;
    errorAlertControllerRef.current = {
      showAlert(next) {
        setShown(next);
        alert.current?.showAlert();
      },
      dismissAlert: () => alert.current?.dismissAlert(),
    };
  });

  return (
    <Alert
      alertControllerRef={alert}
      message={message ?? shown?.message}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={() => {
        alert.current?.dismissAlert();
        onCenterButtonClicked?.();
      }}
    />
  );
}
