export type Listener = () => void;
export type Unsubscribe = () => void;
export type Subscribe = (listener: Listener) => Unsubscribe;

/** Combines several sources into one. */
export const anyOf =
  (...sources: Subscribe[]): Subscribe =>
  listener => {
    const ends = sources.map(subscribe => subscribe(listener));
    return () => {
      for (const end of ends) end();
    };
  };

export interface Listeners {
  subscribe: Subscribe;
  tell(): void;
}

/** A list of listeners. If one throws, the others are still called. */
export function createListeners(): Listeners {
  const listeners = new Set<Listener>();
  return {
    subscribe(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    tell() {
      for (const listener of [...listeners]) {
        try {
          listener();
        } catch (error) {
          console.error('Listeners >>> a listener failed:', error);
        }
      }
    },
  };
}
