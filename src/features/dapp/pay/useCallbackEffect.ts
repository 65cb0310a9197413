import { type DependencyList, useEffect } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Runs the latest callback after the first render and whenever the dependencies change. */
export function useCallbackEffect(callback: () => void, dependencies: DependencyList = []): void {
  const latest = useLatestRef(callback);
  useEffect(() => {
    latest.current();
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller defines the dependencies
  }, dependencies);
}
