/** Runs the first call at once, and then at most one per `interval` milliseconds: the latest. */
export function throttle<Args extends unknown[]>(callback: (...args: Args) => void, interval: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: Args | undefined;
  const open = () => {
    timer = undefined;
    if (!waiting) return;
    const args = waiting;
    waiting = undefined;
    pass(args);
  };
  const pass = (args: Args) => {
    timer = setTimeout(open, interval);
    callback(...args);
  };
  return (...args: Args) => {
    if (timer) waiting = args;
    else pass(args);
  };
}
