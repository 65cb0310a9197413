import { type DependencyList, useLayoutEffect, useRef, useState } from 'react';
import { type Task, type TaskOptions, useTask } from '@/utils/hooks/useTask';
import { useRetryInSight } from './useRepeatedAnswer';

interface AnswerOptions<Initial> extends Omit<TaskOptions<Initial>, 'loading' | 'whileRunning'> {
  /**
   * Keeps the old result until the new one is loaded, even if the dependencies have changed. Only use this if it can't
   * mislead.
   */
  keepsData?: boolean;
  /** Debounces changed dependencies by this many milliseconds, for text fields. */
  waitMs?: number;
}

/** Why an answer lacks something, if it says so. */
const failureIn = (data: unknown): unknown => (data as { failure?: unknown } | null | undefined)?.failure;

/**
 * Fetches on mount and whenever a dependency changes. After a failure, asks again while somebody looks, also if the result
 * has a `failure`; until then, everything stays as it is. So a "no" must be a result, and no error. Buttons call `tryAgain`.
 *
 * `data` is never for older dependencies, unless `keepsData` is set. `ask` may return undefined if there is nothing to fetch.
 * It must only ask: what changes something is a `useTask`.
 */
export function useAnswer<Data, Initial extends Data | undefined = undefined>(
  ask: () => Promise<Data> | Data | undefined,
  dependencies: DependencyList,
  { keepsData = false, waitMs = 0, ...options }: AnswerOptions<Initial> = {},
): Task<[], Data | Initial> {
  const task = useTask<[], Data, Initial>(ask, { ...options, loading: true });
  const { data, loading, error, fetch, reset } = task;
  const isFirst = useRef(true);
  const [isWaiting, setIsWaiting] = useState(false);
  // A layout effect, so that the old result is never painted with the new input.
  useLayoutEffect(() => {
    reset(keepsData);
    const isTyped = !!waitMs && !isFirst.current;
    isFirst.current = false;
    setIsWaiting(isTyped);
    if (!isTyped) return void fetch();
    const timer = setTimeout(() => {
      setIsWaiting(false);
      void fetch();
    }, waitMs);
    return () => clearTimeout(timer);
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what makes it another question
  }, dependencies);

  const failure = error ?? failureIn(data);
  // A question that is on its way would have to begin anew.
  useRetryInSight(failure, async () => !loading && fetch());
  return { ...task, loading: isWaiting || (loading && !failure) };
}
