import type { PropsWithChildren } from 'react';
import { useGoBack } from '@/features/navigation/hooks';
import { Alert } from '@/ui/alert/Alert';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';

/**
 * The coin or its address can go while the form is open: hidden, removed, or another card is chosen. Then the form
 * says so and leaves, and the rest of the application goes on.
 */
export const SendErrorBoundary = ({ children }: PropsWithChildren) => (
  <ErrorBoundary name="SendErrorBoundary" renderFailed={() => <ClosedForm />}>
    {children}
  </ErrorBoundary>
);

/** Says that nothing can be sent from here any longer, and leaves. */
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
