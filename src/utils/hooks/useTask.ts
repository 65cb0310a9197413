import { type DependencyList, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { errorOf } from '../texts';
import { useLatestRef } from './useLatestRef';

/** Something that a screen waits for: an answer, or the end of what a press has started. */
export interface Task<Args extends unknown[], Data> {
  /** The newest answer. It stays while another is on its way, and when that one fails. */
  data: Data;
  loading: boolean;
  /** Why the newest call failed; until the next answer. */
  error: Error | undefined;
  /** Answers undefined when it failed, and when a newer call, `reset` or the end of the screen came before it. */
  fetch: (...args: Args) => Promise<Data | undefined>;
  setData: (data: Data) => void;
  /** As at the beginning. What is under way is dropped. */
  reset: () => void;
}

interface Options<Initial> {
  /** What a call does while another one runs: "replace" (the default) takes its place, "ignore" does nothing. */
  whileRunning?: 'replace' | 'ignore';
  /** What a screen is told of a failure; the place to report it. */
  toError?: (error: Error) => Error;
  /** Stands where there is no answer. */
  initialData?: Initial;
  /** True where the first call follows at once, so that the first frame knows. */
  loading?: boolean;
}

/** Calls `work` when asked to. Nothing lands of a replaced call or a closed screen. */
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
        // Where there was nothing to ask, there is no answer.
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
  /** The answer to the older question stays until the new one is there. Only where it can't mislead. */
  keepsData?: boolean;
  /** How long a changed question must stand before it is asked: for one that somebody is still typing. */
  waitMs?: number;
}

/**
 * Asks at once, and anew whenever one of the dependencies changes. What shows never belongs to another question.
 * Where there is nothing to ask now, `ask` gives undefined.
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
  // Before the frame is drawn: the older answer is never seen beside the new question.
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
