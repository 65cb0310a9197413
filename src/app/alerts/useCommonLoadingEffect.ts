/*
 * Copies the loading fields of the common state to the root loading view whenever they change,
 * with their text keys translated.
 */
import { useEffect } from 'react';
import { useTypedSelector } from '@/state/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';

/** Shows the loading overlay for code outside of screens, which requests it with `commonActions.showLoading`. */
export function useCommonLoadingEffect(): void {
  const { t } = useTranslation();
  const { setLoading } = useRootLoadingView();
  const { isLoading, loadingMessageTitle, loadingMessage, cancelLoadingCallback } = useTypedSelector(
    state => state.common,
  );
  // Leaves out a missing title or message, so that no empty line appears. With both, the text has
  // two lines.
  const keys = [loadingMessageTitle, loadingMessage].filter(key => !!key);
  const text = keys.map(key => t(key)).join('\n');
  // Depends on the joined text, not on keys, which is a new array at each render and would run the
  // effect each time.
  useEffect(
    () => setLoading(isLoading, text || undefined, cancelLoadingCallback),
    [isLoading, text, cancelLoadingCallback, setLoading],
  );
}
