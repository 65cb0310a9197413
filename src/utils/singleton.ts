/** Makes a process-wide thing on its first use and hands out the same one ever after. */
export function lazy<T>(make: () => T): () => T {
  let made: { value: T } | undefined;
  return () => {
    made ??= { value: make() };
    return made.value;
  };
}

/** `lazy` for what takes a while. A failure isn't kept: the next caller tries again, as after `reset`. */
export function lazyPromise<T>(make: () => Promise<T>): { get(): Promise<T>; reset(): void } {
  let made: Promise<T> | undefined;
  const reset = () => {
    made = undefined;
  };
  const get = () => {
    made ??= make().catch(error => {
      reset();
      throw error;
    });
    return made;
  };
  return { get, reset };
}

export interface InitOnce<Args extends unknown[], T> {
  /** Starts the service. A later call changes nothing and answers the service that runs. */
  init(...args: Args): T;
  /** The running service. Throws `message` before `init`. */
  get(): T;
}

/** A process-wide service that needs values known only at start-up. */
export function initOnce<Args extends unknown[], T>(
  make: (...args: Args) => T,
  message: string,
): InitOnce<Args, T> {
  let made: { value: T } | undefined;
  return {
    init(...args) {
      made ??= { value: make(...args) };
      return made.value;
    },
    get() {
      if (!made) throw new Error(message);
      return made.value;
    },
  };
}
