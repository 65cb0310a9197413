import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from './useShowToast';

/** The toast that coins have arrived; it says nothing where it is not enabled. */
export function useShowCoinAddedToast(isEnabled: boolean): () => void {
  const { t } = useTranslation();
  const showToast = useShowToast();
  return () => {
    if (isEnabled) showToast(t('addCoin_toast_added'));
  };
}
