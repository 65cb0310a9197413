import type { DependencyList } from 'react';
import { useRetry } from '@/utils/hooks/useRetry';
import { useAnswer } from '@/utils/hooks/useTask';

/** Asks the chain about a recipient, and again after a failure: a warning may come late, but it comes. */
export function useCheck<Data>(ask: () => Promise<Data> | undefined, dependencies: DependencyList) {
  const { data, loading, error, fetch } = useAnswer(ask, dependencies);
  useRetry(error, fetch);
  return {
    data,
    /** Only the first answer is waited for. */
    isAwaited: loading && !error,
  };
}
