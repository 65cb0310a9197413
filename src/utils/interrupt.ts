/** A promise that never resolves. `reject` stops whatever is raced against it. */
export interface Interrupt {
  readonly promise: Promise<never>;
  reject(error: unknown): void;
}

export function createInterrupt(): Interrupt {
  let reject: Interrupt['reject'] = () => {};
  const promise = new Promise<never>((_, fail) => {
    reject = fail;
  });
  // Often nobody is waiting.
  promise.catch(() => {});
  return { promise, reject };
}
