import { useLayoutEffect } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useTask } from '@/utils/hooks/useTask';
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
  }, subject);
}

/** Until a failed request is repeated, and then between all others. */
const RETRY: Rhythm = { waitMs: 3 * SECOND, pauseMs: 10 * SECOND };

/** Repeats a request while the screen is visible, as long as there is a failure. `useAnswer` does so by itself. */
export function useRetryInSight(failure: unknown, fetch: () => Promise<unknown>, rhythm = RETRY): void {
  useRepeatInSight(fetch, failure ? 'failed' : undefined, rhythm);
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
  const { loading, error, fetch, tryAgain, reset } = task;
  // A question that is on its way would have to begin anew.
  useRetryInSight(!isResting && error, async () => !loading && fetch());
  const answer = question === undefined ? undefined : task.data;
  const subject = JSON.stringify(question);
  // The error of another question says nothing about this one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the subject is the question
  useLayoutEffect(() => reset(true), [subject, reset]);
  useRepeatInSight(fetch, isResting ? undefined : subject, rhythm);
  return {
    answer,
    /** Whether the answer is for the current question. */
    isCurrent: !!answer && JSON.stringify(answer.question) === subject,
    /** Nobody sees that a question is repeated after an error. */
    loading: loading && !error,
    error,
    fetch,
    tryAgain,
  };
}
