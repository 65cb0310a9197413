import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from './EmptyState';

/** Shown if loading failed and there is no older content. Tries again when the phone is online. */
export function FailedState({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  const isOnline = useIsOnline(onRetry);
  return (
    <EmptyState
      icon={isOnline ? 'circle-alert' : 'wifi-off'}
      title={t(isOnline ? 'list_title_failed' : 'list_title_offline')}
      description={t(isOnline ? 'list_des_failed' : 'list_des_offline')}
      buttonText={t('btn_tryAgain')}
      onPress={onRetry}
    />
  );
}
