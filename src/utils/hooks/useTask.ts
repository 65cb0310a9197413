import { type DependencyList, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { errorOf } from '../texts';
import { useLatestRef } from './useLatestRef';

/** A request or another asynchronous action of a screen, as its state. */
export interface Task<Args extends unknown[], Data> {
  /** The newest result. It stays while the next call runs, and when that one fails. */
  data: Data;
  loading: boolean;
  /** Why the newest call failed; cleared by the next success. */
  error: Error | undefined;
  /**
   * Resolves to undefined when it failed, when a newer call or `reset` replaced it, or when the component has
   * unmounted.
   */
  fetch: (...args: Args) => Promise<Data | undefined>;
  setData: (data: Data) => void;
  /** Back to the initial state. A running call is dropped. */
  reset: () => void;
}

interface Options<Initial> {
  /** What a call does while another one runs: "replace" (the default) takes its place, "ignore" does nothing. */
  whileRunning?: 'replace' | 'ignore';
  /** Maps the error that the screen gets; also the place to report it. */
  toError?: (error: Error) => Error;
  /** What `data` is while there is no result. */
  initialData?: Initial;
  /**
   * Starts as loading: for screens that call `fetch` right after mounting, so that their first frame shows a spinner.
   */
  loading?: boolean;
}

/** Runs `work` on demand. Results of a replaced call or of an unmounted component are ignored. */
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
        // `work` may return undefined where there is nothing to fetch.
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
   * Keeps the older result until the new one is there, also after the dependencies changed. Only where that can't
   * mislead.
   */
  keepsData?: boolean;
  /** Debounces changed dependencies by so many milliseconds: for input that somebody is still typing. */
  waitMs?: number;
}

/**
 * Fetches on mount and again whenever a dependency changes. `data` never belongs to older dependencies. `ask` returns
 * undefined while there is nothing to fetch.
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
  // In a layout effect: the older result is never painted beside the new input.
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
