/*
 * Turns a text into a press handler that opens the share dialog. Failures are only logged, so the
 * caller needs no catch.
 */
import { shareText } from '@/platform/share';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';

/** Shares a link through the system's share dialog. */
export function useShareLink(message: string): () => Promise<void> {
  const showToast = useShowToast();
  const { t } = useTranslation();
  return async () => {
    if (!message) return;
    try {
      const action = await shareText(message);
      console.log('onLinkShared >>> resultAction=', action);
      // Other outcomes show no toast.
      if (action === 'copied') showToast(t('webPage_toast_linkCopied'));
    } catch (error) {
      console.log('onLinkShared >>> error=', error);
    }
  };
}
