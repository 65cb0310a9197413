import { useCallback, useContext, useEffect, useId } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { LoadingContext } from './LoadingContext';

/**
 * Controls the application-wide loading overlay: `setLoading(true, t('…'))`. The overlay closes when the
 * component unmounts.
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

/** Shows the overlay while `isLoading` is true. */
export function useRootLoadingDisplayingEffect(isLoading: boolean): void {
  const { setLoading } = useRootLoadingView();
  useEffect(() => setLoading(isLoading), [isLoading, setLoading]);
}
