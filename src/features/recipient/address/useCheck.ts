import type { DependencyList } from 'react';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { LruCache } from '@/utils/cache';

/** The last answer to each question: the confirmation asks what the form has asked, and needn't wait for it again. */
const known = new LruCache<string, { data: unknown }>({ cacheSize: 50 });

/** Asks the chain about a recipient. `question` has all that the answer depends on, and a name of its own. */
export function useCheck<Data>(ask: () => Promise<Data> | undefined, question: DependencyList) {
  const key = question.join(' ');
  const last = known.get(key) as { data: Data } | undefined;
  const { data, loading, error } = useAnswer(
    () =>
      ask()?.then(answer => {
        known.set(key, { data: answer });
        return answer;
      }),
    question,
  );
  return {
    data: loading || error ? last?.data : data,
    /** Only the first answer is waited for. */
    isAwaited: loading && !error && !last,
  };
}
