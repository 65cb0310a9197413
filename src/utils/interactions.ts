/** Timeout for an animation that never reports its end. */
const LONGEST_MS = 1000;

const running = new Set<symbol>();
let waiting: (() => void)[] = [];

/** Marks the start of an animation that other work must not interrupt. Call the returned function when it ends. */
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

/** Runs a task as soon as no animation is running. */
export function runAfterInteractions(task: () => void): void {
  if (running.size) waiting.push(task);
  else setTimeout(task, 0);
}

/** Resolves when no animation is running and, if the platform can tell, JavaScript is idle. */
export const untilIdle = (): Promise<void> =>
  new Promise(resolve =>
    runAfterInteractions(() => {
      if (typeof requestIdleCallback === 'function') requestIdleCallback(() => resolve());
      else setTimeout(resolve, 50);
    }),
  );

/** Runs a task after the next frame has been painted. The returned function cancels it. */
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
