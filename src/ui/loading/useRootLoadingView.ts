import { useCallback, useContext, useEffect, useId } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { LoadingContext } from './LoadingContext';

/**
 * Holds the application-wide loading overlay: `setLoading(true, t('…'))` while something long runs. It lets go when
 * its component does.
 */
export function useRootLoadingView() {
  const context = useContext(LoadingContext);
  const latest = useLatestRef(context);
  const key = useId();
  const setLoading = useCallback(
    (on: boolean, title?: string) => {
      if (on) latest.current.addKey(key, title);
      else latest.current.deleteKey(key);
    },
    [latest, key],
  );
  useEffect(() => () => latest.current.deleteKey(key), [latest, key]);
  return { loading: context.loading, setLoading };
}

/** Shows the overlay while the flag is set. */
export function useRootLoadingDisplayingEffect(isLoading: boolean): void {
  const { setLoading } = useRootLoadingView();
  useEffect(() => setLoading(isLoading), [isLoading, setLoading]);
}
