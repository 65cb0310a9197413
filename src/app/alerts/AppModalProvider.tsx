import { type PropsWithChildren, useMemo, useState } from 'react';
import {
  AppModalContext,
  type AppModals,
  type DefaultDigestAlertOptions,
} from '@/features/navigation/appModalContext';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

export function AppModalProvider({ children }: PropsWithChildren) {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(false);
  const [{ message, onConfirm }, setOptions] = useState<DefaultDigestAlertOptions>({});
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
      <Alert
        isVisible={isVisible}
        message={message ?? t('dialog_recover_default_account_digest_body')}
        centerButtonText={t('cmm_confirm')}
        onCenterButtonClicked={() => {
          setIsVisible(false);
          onConfirm?.();
        }}
      />
    </AppModalContext>
  );
}
