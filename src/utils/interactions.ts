/** An animation that has not said its end by then has forgotten to. */
const LONGEST_MS = 1000;

const running = new Set<symbol>();
let waiting: (() => void)[] = [];

/** Says that something moves which a press must not cut short. Call what it returns once that stands still. */
export function beginInteraction(): () => void {
  const interaction = Symbol('interaction');
  const end = () => {
    clearTimeout(deadline);
    if (!running.delete(interaction) || running.size) return;
    const tasks = waiting;
    waiting = [];
    for (const task of tasks) task();
  };
  const deadline = setTimeout(end, LONGEST_MS);
  running.add(interaction);
  return end;
}

/** Runs a task soon, once nothing moves any more. */
export function runAfterInteractions(task: () => void): void {
  if (running.size) waiting.push(task);
  else setTimeout(task, 0);
}

/** Ends once nothing moves and, where the platform can tell, nothing else waits to be done. */
export const untilIdle = (): Promise<void> =>
  new Promise(resolve =>
    runAfterInteractions(() => {
      if (typeof requestIdleCallback === 'function') requestIdleCallback(() => resolve());
      else setTimeout(resolve, 50);
    }),
  );

/** Runs a task once people see what has just been drawn. Call what it returns to drop the task. */
export function runAfterNextFrame(task: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(task, 0);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}
