import type { DependencyList } from 'react';
import { useAnswer } from '@/ui/hooks/useAnswer';

/** Asks the chain about a recipient. */
export function useCheck<Data>(ask: () => Promise<Data> | undefined, dependencies: DependencyList) {
  const { data, loading, error } = useAnswer(ask, dependencies);
  return {
    data,
    /** Only the first answer is waited for. */
    isAwaited: loading && !error,
  };
}
