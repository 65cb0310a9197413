import type { PropsWithChildren } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { Alert } from '@/ui/alert/Alert';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';

/**
 * The coin or its address can disappear while the form is open: it may be hidden or removed, or the user may
 * switch cards. The form then shows a message and closes, and the rest of the app keeps working.
 */
export const SendErrorBoundary = ({ children }: PropsWithChildren) => (
  <ErrorBoundary name="SendErrorBoundary" renderFailed={() => <ClosedForm />}>
    {children}
  </ErrorBoundary>
);

/** Explains that nothing can be sent from here any more, and closes the form. */
export function ClosedForm() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  return (
    <BackgroundSafeAreaView>
      <Alert
        isVisible
        title={t('send_closed_title')}
        message={t('send_closed_des')}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={goBack}
      />
    </BackgroundSafeAreaView>
  );
}
