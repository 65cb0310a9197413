import { act } from '@testing-library/react';

/** Questions that are answered by hand. */
export function questions() {
  const asked: Record<string, { answer: (text: string) => void; fail: (error: unknown) => void }> = {};
  const ask = (name: string) =>
    new Promise<string>((answer, fail) => {
      asked[name] = { answer, fail };
    });
  return { asked, ask };
}

/** Begins something that goes on afterwards. */
export function start<T>(begin: () => Promise<T>): Promise<T> {
  let running: Promise<T> | undefined;
  act(() => {
    running = begin();
  });
  return running as Promise<T>;
}
