import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from './useShowToast';

/** Returns a function that shows a toast for added coins. It does nothing unless `isEnabled`. */
export function useShowCoinAddedToast(isEnabled: boolean): () => void {
  const { t } = useTranslation();
  const showToast = useShowToast();
  return () => {
    if (isEnabled) showToast(t('addCoin_toast_added'));
  };
}
