import { lazy, type PropsWithChildren, Suspense, useMemo, useState } from 'react';
import {
  AppModalContext,
  type AppModals,
  type DefaultDigestAlertOptions,
} from '@/features/navigation/appModalContext';
import { useTranslation } from '@/ui/i18n/useTranslation';

const Alert = lazy(async () => ({ default: (await import('@/ui/alert/Alert')).Alert }));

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
      {isVisible && (
        <Suspense>
          <Alert
            isVisible
            message={message ?? t('dialog_recover_default_account_digest_body')}
            centerButtonText={t('cmm_confirm')}
            onCenterButtonClicked={() => {
              setIsVisible(false);
              onConfirm?.();
            }}
          />
        </Suspense>
      )}
    </AppModalContext>
  );
}
