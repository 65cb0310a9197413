import { useTask } from '@/utils/hooks/useTask';
import { useInSightEffect } from './screenFocus';

interface Rhythm {
  /** From an answer, or a failure, to the next call. */
  pauseMs: number;
  /** How long it waits before the first call: for a question that somebody is still typing. */
  waitMs?: number;
}

/**
 * Calls `run` again and again while somebody sees the screen, and begins anew for another `subject`; for none, it is
 * called once.
 */
export function useRepeatInSight(
  run: () => Promise<unknown>,
  subject: string | undefined,
  { pauseMs, waitMs = 0 }: Rhythm,
): void {
  useInSightEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    const repeat = async () => {
      await run();
      if (!isOver && subject !== undefined) timer = setTimeout(repeat, pauseMs);
    };
    if (waitMs && subject !== undefined) timer = setTimeout(repeat, waitMs);
    else void repeat();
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
  rhythm: Rhythm,
) {
  const { data, loading, error, fetch } = useTask(() =>
    question === undefined ? undefined : ask(question).then(reply => ({ question, reply })),
  );
  const subject = JSON.stringify(question);
  useRepeatInSight(fetch, subject, rhythm);
  return {
    answer: data,
    /** Whether it answers this question, and not an older one. */
    isCurrent: !!data && JSON.stringify(data.question) === subject,
    loading,
    error,
    fetch,
  };
}
