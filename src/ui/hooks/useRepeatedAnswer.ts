import { useTask } from '@/utils/hooks/useTask';
import { useInSightEffect } from './screenFocus';

interface Rhythm {
  /** From an answer, or a failure, to the next call. */
  pauseMs: number;
  /** How long it waits before the first call: for a question that somebody is still typing. */
  waitMs?: number;
}

/** Calls `run` again and again while somebody sees the screen. Another `subject` begins anew; without one it rests. */
export function useRepeatInSight(
  run: () => Promise<unknown>,
  subject: string | undefined,
  { pauseMs, waitMs = 0 }: Rhythm,
): void {
  useInSightEffect(() => {
    if (subject === undefined) return () => {};
    let isOver = false;
    const repeat = async () => {
      await run();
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

/**
 * Asks for something that soon grows old, again and again while somebody sees the screen. What comes stands beside the
 * question that it answers: the newest one may still be without an answer. A question is plain data.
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
  const answer = question === undefined ? undefined : task.data;
  const subject = JSON.stringify(question);
  useRepeatInSight(fetch, isResting ? undefined : subject, rhythm);
  return {
    answer,
    /** Whether it answers this question, and not an older one. */
    isCurrent: !!answer && JSON.stringify(answer.question) === subject,
    loading,
    error,
    fetch,
  };
}
