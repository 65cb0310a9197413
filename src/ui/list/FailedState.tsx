import { useIsOnline } from '@/ui/hooks/useIsOnline';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from './EmptyState';

/** For a place whose content could not be loaded and is not known from before. It tries again once the phone is online. */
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
