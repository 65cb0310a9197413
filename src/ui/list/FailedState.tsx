import { useIsOnlineAfter } from '@/ui/hooks/useIsOnline';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from './EmptyState';

interface Props {
  /** Why loading failed, if that is known. */
  error?: Error;
  onRetry: () => void;
}

/** Shown if loading failed and there is no older content. If it's the network's fault, tries again when that returns. */
export function FailedState({ error, onRetry }: Props) {
  const { t } = useTranslation();
  const isOnline = useIsOnlineAfter(error, onRetry);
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
