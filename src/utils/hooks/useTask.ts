import { type DependencyList, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { errorOf } from '../texts';
import { useLatestRef } from './useLatestRef';

/** The state of a request or another asynchronous action. */
export interface Task<Args extends unknown[], Data> {
  /** The latest result. It stays while the next call runs, and if that one fails. */
  data: Data;
  loading: boolean;
  /** Why the last call failed. Cleared by the next success. */
  error: Error | undefined;
  /** Resolves to undefined if the call failed or was replaced, or if the component has unmounted. */
  fetch: (...args: Args) => Promise<Data | undefined>;
  setData: (data: Data) => void;
  /** Restores the initial state and drops a running call. */
  reset: () => void;
}

interface Options<Initial> {
  /**
   * What happens if a call is made while another one runs: "replace" (the default) drops the running one, "ignore"
   * drops the new one.
   */
  whileRunning?: 'replace' | 'ignore';
  /** Maps the error for the screen. Also the place to report it. */
  toError?: (error: Error) => Error;
  /** The value of `data` while there is no result. */
  initialData?: Initial;
  /**
   * Starts in the loading state, for screens that call `fetch` on mount: their first frame then already shows a
   * spinner.
   */
  loading?: boolean;
}

/** Runs `work` on demand. Results are dropped if the call was replaced or the component has unmounted. */
export function useTask<Args extends unknown[], Data, Initial extends Data | undefined = undefined>(
  work: (...args: Args) => Promise<Data> | Data | undefined,
  options: Options<Initial> = {},
): Task<Args, Data | Initial> {
  type Value = Data | Initial;
  const latest = useLatestRef({ work, ...options });
  const begin = { data: options.initialData as Value, loading: false, error: undefined as Error | undefined };
  const [state, setState] = useState({ ...begin, loading: !!options.loading });
  const running = useRef<object>(undefined);

  const fetch = useCallback(
    async (...args: Args) => {
      if (running.current && latest.current.whileRunning === 'ignore') return undefined;
      const call = {};
      running.current = call;
      setState(last => (last.loading ? last : { ...last, loading: true }));
      try {
        const answer = latest.current.work(...args);
        // `work` may return undefined if there is nothing to fetch.
        const data = answer === undefined ? (latest.current.initialData as Value) : await answer;
        if (running.current !== call) return undefined;
        running.current = undefined;
        setState({ data, loading: false, error: undefined });
        return data;
      } catch (cause) {
        if (running.current !== call) return undefined;
        running.current = undefined;
        const failure = errorOf(cause);
        const error = latest.current.toError?.(failure) ?? failure;
        setState(last => ({ ...last, loading: false, error }));
        return undefined;
      }
    },
    [latest],
  );
  const setData = useCallback((data: Value) => setState(last => ({ ...last, data })), []);
  const reset = useCallback(() => {
    running.current = undefined;
    setState({ data: latest.current.initialData as Value, loading: false, error: undefined });
  }, [latest]);
  useEffect(
    () => () => {
      running.current = undefined;
    },
    [],
  );
  return { ...state, fetch, setData, reset };
}

interface AnswerOptions<Initial> extends Omit<Options<Initial>, 'loading' | 'whileRunning'> {
  /**
   * Keeps the old result until the new one is loaded, even if the dependencies have changed. Only use this if it can't
   * mislead.
   */
  keepsData?: boolean;
  /** Debounces changed dependencies by this many milliseconds, for text fields. */
  waitMs?: number;
}

/**
 * Fetches on mount and whenever a dependency changes. `data` is never for older dependencies, unless `keepsData` is
 * set. `ask` may return undefined if there is nothing to fetch.
 */
export function useAnswer<Data, Initial extends Data | undefined = undefined>(
  ask: () => Promise<Data> | Data | undefined,
  dependencies: DependencyList,
  { keepsData = false, waitMs = 0, ...options }: AnswerOptions<Initial> = {},
): Task<[], Data | Initial> {
  const task = useTask<[], Data, Initial>(ask, { ...options, loading: true });
  const { fetch, reset } = task;
  const isFirst = useRef(true);
  const [isWaiting, setIsWaiting] = useState(false);
  // A layout effect, so that the old result is never painted with the new input.
  useLayoutEffect(() => {
    if (!keepsData) reset();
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
  return isWaiting ? { ...task, loading: true } : task;
}
