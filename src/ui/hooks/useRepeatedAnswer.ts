import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { type Task, useTask } from '@/utils/hooks/useTask';
import { SECOND } from '@/utils/time';
import { useInSightEffect } from './screenFocus';

/** How often a page that is seen refreshes what the wallet has. */
export const HOLDINGS_PAUSE_MS = 30 * SECOND;

interface Rhythm {
  /** The pause between a response or error and the next call. */
  pauseMs: number;
  /** The delay before the first call, while the user may still be typing. */
  waitMs?: number;
}

/** Calls `run` repeatedly while the screen is visible. `subject` restarts it, `undefined` pauses it. */
export function useRepeatInSight(
  run: () => Promise<unknown>,
  subject: string | undefined,
  { pauseMs, waitMs = 0 }: Rhythm,
): void {
  const latest = useLatestRef(run);
  useInSightEffect(() => {
    if (subject === undefined) return () => {};
    let isOver = false;
    const repeat = async () => {
      await latest.current();
      if (!isOver) timer = setTimeout(repeat, pauseMs);
    };
    let timer = waitMs ? setTimeout(repeat, waitMs) : undefined;
    if (!waitMs) void repeat();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, subject ?? '');
}

/** The pause before a failed request is repeated. */
const RETRY_MS = 10 * SECOND;

/** Repeats a failed request while the screen is visible. */
export function useRetryInSight<T extends Pick<Task<[], unknown>, 'error' | 'fetch'>>(task: T): T {
  const { error, fetch } = task;
  useRepeatInSight(fetch, error && 'failed', { pauseMs: RETRY_MS, waitMs: RETRY_MS });
  return task;
}

/**
 * Repeats a request while the screen is visible, for data that is soon outdated. The result contains its
 * question, because the latest question may not have an answer yet. Questions must be plain data.
 */
export function useRepeatedAnswer<Question, Data>(
  question: Question | undefined,
  ask: (question: Question) => Promise<Data>,
  {
    isResting = false,
    ...rhythm
  }: Rhythm & { /** The last answer stays, and no new one comes. */ isResting?: boolean },
) {
  const task = useTask(() =>
    question === undefined ? undefined : ask(question).then(reply => ({ question, reply })),
  );
  const { loading, error, fetch } = task;
  useRetryInSight({ fetch, error: isResting ? undefined : error });
  const answer = question === undefined ? undefined : task.data;
  const subject = JSON.stringify(question);
  useRepeatInSight(fetch, isResting ? undefined : subject, rhythm);
  return {
    answer,
    /** Whether the answer is for the current question. */
    isCurrent: !!answer && JSON.stringify(answer.question) === subject,
    loading,
    error,
    fetch,
  };
}
