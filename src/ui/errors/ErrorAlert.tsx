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
  /** Opens the alert whenever another error comes in. The same one again does not: its holder clears it first. */
  error?: Error | null;
  errorAlertControllerRef?: RefObject<ErrorAlertController | undefined>;
  /** In place of what the error says. */
  message?: string;
  onCenterButtonClicked?: () => void;
}

/** Shows what an error says, with one button. */
export function ErrorAlert({ error, errorAlertControllerRef, message, onCenterButtonClicked }: Props) {
  const { t } = useTranslation();
  const alert = useAlertControllerRef();
  const [shown, setShown] = useState<Error>();

  useEffect(() => {
    if (!error) return;
    setShown(error);
    alert.current?.showAlert();
  }, [error, alert]);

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
