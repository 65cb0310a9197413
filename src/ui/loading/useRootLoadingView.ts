import { useCallback, useContext, useEffect, useId } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { AbortedError } from '@/utils/polling';
import { LoadingContext } from './LoadingContext';

/**
 * Controls the application-wide loading overlay: `setLoading(true, t('…'))`. The overlay closes when the
 * component unmounts. Whoever waits for a service passes a way out: it may never answer.
 */
export function useRootLoadingView() {
  const context = useContext(LoadingContext);
  const latest = useLatestRef(context);
  const key = useId();
  const setLoading = useCallback(
    (on: boolean, title?: string, onCancel?: () => void) => {
      if (on) latest.current.addKey(key, title, onCancel);
      else latest.current.deleteKey(key);
    },
    [latest, key],
  );
  /** Covers the page until the answer is there. Rejects with an `AbortedError` if the user leaves before. */
  const whileLoading = useCallback(
    <T>(answer: Promise<T>): Promise<T> => {
      const left = new Promise<never>((_, reject) => {
        setLoading(true, undefined, () => reject(new AbortedError('The user has left')));
      });
      return Promise.race([answer, left]).finally(() => setLoading(false));
    },
    [setLoading],
  );
  useEffect(() => () => latest.current.deleteKey(key), [latest, key]);
  return { loading: context.loading, setLoading, whileLoading };
}

/** Shows the overlay while `isLoading` is true. */
export function useRootLoadingDisplayingEffect(
  isLoading: boolean,
  onCancel?: () => void,
  title?: string,
): void {
  const { setLoading } = useRootLoadingView();
  const latestCancel = useLatestRef(onCancel);
  const canCancel = !!onCancel;
  useEffect(
    () => setLoading(isLoading, title, canCancel ? () => latestCancel.current?.() : undefined),
    [isLoading, title, canCancel, latestCancel, setLoading],
  );
}
