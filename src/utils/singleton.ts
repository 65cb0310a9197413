/** Creates a value on first use and then always returns the same one. */
export function lazy<T>(make: () => T): () => T {
  let made: { value: T } | undefined;
  return () => {
    made ??= { value: make() };
    return made.value;
  };
}

/** `lazy` for asynchronous values. After a failure or `reset`, the next call creates the value again. */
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
  /** Starts the service. Later calls change nothing and return the running one. */
  init(...args: Args): T;
  /** Returns the running service. Throws `message` before `init`. */
  get(): T;
}

/** A global service that needs values from start-up. */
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
