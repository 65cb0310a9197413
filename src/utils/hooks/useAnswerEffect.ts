import { type DependencyList, useEffect } from 'react';
import { useLatestRef } from './useLatestRef';

interface Answer<T> {
  /** Starts the question; nothing when there is none to ask now. */
  ask: () => Promise<T> | undefined;
  onAnswer: (answer: T) => void;
  onError: (error: unknown) => void;
}

/**
 * Asks anew whenever one of the dependencies changes. Whatever still comes of an older question is dropped, so that
 * what shows never belongs to something else.
 */
export function useAnswerEffect<T>(answer: Answer<T>, dependencies: DependencyList): void {
  const latest = useLatestRef(answer);
  useEffect(() => {
    let isCurrent = true;
    latest.current.ask()?.then(
      found => isCurrent && latest.current.onAnswer(found),
      error => isCurrent && latest.current.onError(error),
    );
    return () => {
      isCurrent = false;
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what makes it another question
  }, dependencies);
}
