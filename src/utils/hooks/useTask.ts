import { useCallback, useEffect, useRef, useState } from 'react';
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
  /** The same for a button: the error makes way at once, so that the page shows that it is loading. */
  tryAgain: (...args: Args) => Promise<Data | undefined>;
  setData: (data: Data) => void;
  /** Restores the initial state and drops a running call. With `keepsData`, only forgets the error. */
  reset: (keepsData?: boolean) => void;
}

export interface TaskOptions<Initial> {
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
  options: TaskOptions<Initial> = {},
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
  const reset = useCallback(
    (keepsData = false) => {
      if (keepsData) return setState(last => (last.error ? { ...last, error: undefined } : last));
      running.current = undefined;
      setState({ data: latest.current.initialData as Value, loading: false, error: undefined });
    },
    [latest],
  );
  const tryAgain = useCallback(
    (...args: Args) => {
      reset(true);
      return fetch(...args);
    },
    [reset, fetch],
  );
  useEffect(
    () => () => {
      running.current = undefined;
    },
    [],
  );
  return { ...state, fetch, tryAgain, setData, reset };
}
