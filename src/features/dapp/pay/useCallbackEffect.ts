import { type DependencyList, useEffect } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Runs the callback of the latest draw, after the first one and whenever the dependencies have changed. */
export function useCallbackEffect(callback: () => void, dependencies: DependencyList = []): void {
  const latest = useLatestRef(callback);
  useEffect(() => {
    latest.current();
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when
  }, dependencies);
}
