/*
 * Gives the components below it a function that opens one shared alert, with the options of the
 * call held in local state. The alert's code is imported separately from this module.
 */
import { type PropsWithChildren, useMemo, useState } from 'react';
import {
  AppModalContext,
  type AppModals,
  type DefaultDigestAlertOptions,
} from '@/features/navigation/appModalContext';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { latePart } from '@/ui/late/latePart';

const Alert = latePart(async () => (await import('@/ui/alert/Alert')).Alert);

export function AppModalProvider({ children }: PropsWithChildren) {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(false);
  const [{ message, onConfirm }, setOptions] = useState<DefaultDigestAlertOptions>({});
  // The state setters never change, so one object serves for good and opening the alert doesn't
  // re-render the context's readers.
  const modals = useMemo<AppModals>(
    () => ({
      showDefaultDigestAlert(options = {}) {
        setOptions(options);
        setIsVisible(true);
      },
    }),
    [],
  );
  return (
    <AppModalContext value={modals}>
      {children}
      {isVisible && (
        <Alert
          isVisible
          message={message ?? t('dialog_recover_default_account_digest_body')}
          centerButtonText={t('cmm_confirm')}
          onCenterButtonClicked={() => {
            // Hidden first, so that an `onConfirm` which opens the alert again has the last word.
            setIsVisible(false);
            onConfirm?.();
          }}
        />
      )}
    </AppModalContext>
  );
}
